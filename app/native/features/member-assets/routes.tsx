import {header} from '#/components/header';
import {screen} from '#/components/screen';
import {profiled} from '#/platform/vendors/crashReports';
import type {StackNavigator} from '#/state/routes';

const ProductGroupMiddlewareScreen = screen(() =>
  import('./screens/ProductGroupMiddlewareScreen').then(m => m.ProductGroupMiddlewareScreen),
);
const ExternalInvestment = screen(() =>
  import('#/features/external-assets/screens/ExternalInvestment').then(m => profiled(m.ExternalInvestment)),
);
const MfCentral = screen(() => import('#/features/external-assets/screens/MfCentral').then(m => m.MfCentral));
const GenerateCAS = screen(() =>
  import('#/features/external-assets/screens/GenerateCAS').then(m => profiled(m.GenerateCAS)),
);
const UploadCAS = screen(() =>
  import('#/features/external-assets/screens/UploadCAS').then(m => profiled(m.UploadCAS)),
);
const UploadNSDLDetails = screen(() =>
  import('#/features/external-assets/screens/UploadNSDLDetails').then(m => profiled(m.UploadNSDLDetails)),
);
const LoginWebView = screen(() =>
  import('#/features/external-assets/screens/LoginWebView').then(m => m.LoginWebView),
);
const AddRealEstate = screen(() => import('./screens/AddRealEstate').then(m => profiled(m.AddRealEstate)));
const FixedDepositForm = screen(() => import('./screens/FixedDepositForm').then(m => m.FixedDepositForm));
const AddLiability = screen(() => import('./screens/AddLiability').then(m => m.AddLiability));
const SelectGovtScheme = screen(() => import('./screens/SelectGovtScheme').then(m => m.SelectGovtScheme));
const ChooseInsurance = screen(() => import('./screens/ChooseInsurance').then(m => m.ChooseInsurance));
const AddEPFInsurance = screen(() => import('./screens/AddEPFInsurance').then(m => m.AddEPFInsurance));
const AddLifeInsurance = screen(() => import('./screens/AddLifeInsurance').then(m => m.AddLifeInsurance));
const NftForm = screen(() => import('#/features/profile/screens/NftForm').then(m => m.NftForm));
const NftAccountSelection = screen(() =>
  import('#/features/profile/screens/NftAccountSelection').then(m => m.NftAccountSelection),
);
const UpdateBankAccountForm = screen(() =>
  import('#/features/profile/screens/UpdateBankAccountForm').then(m => m.UpdateBankAccountForm),
);
const UpdateAddressForm = screen(() =>
  import('#/features/profile/screens/UpdateAddressForm').then(m => m.UpdateAddressForm),
);
const UpdateNftForm = screen(() =>
  import('#/features/profile/screens/UpdateNftForm').then(m => m.UpdateNftForm),
);
const NFTChange = screen(() => import('#/features/profile/screens/NFTChange').then(m => m.NFTChange));
const Calculators = screen(() => import('#/features/goals/screens/Calculators').then(m => m.Calculators));
const SetUpProfile = screen(() =>
  import('#/features/external-assets/screens/SetUpProfile').then(m => profiled(m.SetUpProfile)),
);
const AddSavingsAccount = screen(() => import('./screens/AddSavingsAccount').then(m => m.AddSavingsAccount));
const SavingsBankSection = screen(() =>
  import('./screens/SavingsBankSection').then(m => m.SavingsBankSection),
);
const SelectBankAccount = screen(() => import('./screens/SelectBankAccount').then(m => m.SelectBankAccount));

export const TrackWealthStack = (Stack: StackNavigator) => (
  <>
    <Stack.Screen
      name="product_middleware_screen"
      component={ProductGroupMiddlewareScreen}
      options={header()}
    />
    <Stack.Screen name="select_investment" component={ExternalInvestment} options={header({left: 'close'})} />
    <Stack.Screen name="add_mf" component={MfCentral} options={header()} />
    <Stack.Screen name="generate_cas" component={GenerateCAS} options={header()} />
    <Stack.Screen name="upload_cas" component={UploadCAS} options={header()} />
    <Stack.Screen name="add_stocks" component={ExternalInvestment} options={header()} />
    <Stack.Screen name="upload_nsdl" component={UploadNSDLDetails} options={header()} />
    <Stack.Screen name="zerodha_login_view" component={LoginWebView} options={header()} />
    <Stack.Screen name="real_estate" component={AddRealEstate} options={header()} />
    <Stack.Screen name="fixed_deposit_form" component={FixedDepositForm} options={header({right: 'help'})} />
    <Stack.Screen name="liability" component={AddLiability} options={header()} />
    <Stack.Screen name="select_govt_scheme" component={SelectGovtScheme} options={header({right: 'help'})} />
    <Stack.Screen name="add_insurance" component={ChooseInsurance} options={header({right: 'help'})} />
    <Stack.Screen name="epf_linked_insurance" component={AddEPFInsurance} options={header({right: 'help'})} />
    <Stack.Screen name="life_insurance" component={AddLifeInsurance} options={header()} />
    <Stack.Screen name="nft_form" component={NftForm} options={header()} />
    <Stack.Screen name="nft_account_selection" component={NftAccountSelection} options={header()} />
    <Stack.Screen name="update_bank_nft" component={UpdateBankAccountForm} options={header()} />
    <Stack.Screen name="update_address_nft" component={UpdateAddressForm} options={header()} />
    <Stack.Screen name="update_nft" component={UpdateNftForm} options={header()} />
    <Stack.Screen name="nft_change" component={NFTChange} options={header()} />
    <Stack.Screen name="calculators" component={Calculators} options={header()} />
    <Stack.Screen name="setup_profile" component={SetUpProfile} options={header({left: 'close'})} />
    <Stack.Screen
      name="add_savings_account"
      component={AddSavingsAccount}
      options={header({left: 'close'})}
    />
    <Stack.Screen
      name="savings_bank_section"
      component={SavingsBankSection}
      options={header({left: 'close'})}
    />
    <Stack.Screen name="select_bank_accounts" component={SelectBankAccount} options={header()} />
  </>
);
