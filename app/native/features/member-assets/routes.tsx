import {header} from '#/components/header';
import {screen} from '#/components/screen';
import {profiled} from '#/platform/vendors/crashReports';
import type {StackNavigator} from '#/state/routes';

const ProductGroupMiddlewareScreen = screen(() =>
  import('./screens/ProductGroupMiddlewareScreen').then(m => m.ProductGroupMiddlewareScreen),
);
const AddRealEstate = screen(() => import('./screens/AddRealEstate').then(m => profiled(m.AddRealEstate)));
const FixedDepositForm = screen(() => import('./screens/FixedDepositForm').then(m => m.FixedDepositForm));
const AddLiability = screen(() => import('./screens/AddLiability').then(m => m.AddLiability));
const SelectGovtScheme = screen(() => import('./screens/SelectGovtScheme').then(m => m.SelectGovtScheme));
const ChooseInsurance = screen(() => import('./screens/ChooseInsurance').then(m => m.ChooseInsurance));
const AddEPFInsurance = screen(() => import('./screens/AddEPFInsurance').then(m => m.AddEPFInsurance));
const AddLifeInsurance = screen(() => import('./screens/AddLifeInsurance').then(m => m.AddLifeInsurance));
const AddSavingsAccount = screen(() => import('./screens/AddSavingsAccount').then(m => m.AddSavingsAccount));
const SavingsBankSection = screen(() =>
  import('./screens/SavingsBankSection').then(m => m.SavingsBankSection),
);
const SelectBankAccount = screen(() => import('./screens/SelectBankAccount').then(m => m.SelectBankAccount));
const MemberDetails = screen(() => import('./screens/MemberDetails').then(m => profiled(m.MemberDetails)));

export const MemberAssetRoutes = (Stack: StackNavigator) => (
  <>
    <Stack.Screen
      name="product_middleware_screen"
      component={ProductGroupMiddlewareScreen}
      options={header()}
    />
    <Stack.Screen name="real_estate" component={AddRealEstate} options={header()} />
    <Stack.Screen name="fixed_deposit_form" component={FixedDepositForm} options={header({right: 'help'})} />
    <Stack.Screen name="liability" component={AddLiability} options={header()} />
    <Stack.Screen name="select_govt_scheme" component={SelectGovtScheme} options={header({right: 'help'})} />
    <Stack.Screen name="add_insurance" component={ChooseInsurance} options={header({right: 'help'})} />
    <Stack.Screen name="epf_linked_insurance" component={AddEPFInsurance} options={header({right: 'help'})} />
    <Stack.Screen name="life_insurance" component={AddLifeInsurance} options={header()} />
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

export const MemberRoute = (Stack: StackNavigator) => (
  <Stack.Screen name="member_screen" component={MemberDetails} options={header()} />
);
