import {header} from '#/components/header';
import {screen} from '#/components/screen';
import type {StackNavigator} from '#/state/routes';
import {memberStep} from './memberStep';
import {canAddBankAccount, canAddNominees, isMinorAccount} from './status';

const GPTPoweredRouting = screen(() => import('./screens/GPTPoweredRouting').then(m => m.GPTPoweredRouting));
const NoLoanPage = screen(() => import('./screens/NoLoanPage').then(m => m.NoLoanPage));
const CompleteRegistration = screen(() =>
  import('./screens/CompleteRegistration').then(m => m.CompleteRegistration),
);
const HypervergeEmptyState = screen(() =>
  import('./screens/HypervergeEmptyState').then(m => m.HypervergeEmptyState),
);
const EnterName = screen(() => import('./screens/EnterName').then(m => m.EnterName));
const EnterMobileNumber = screen(() => import('./screens/EnterMobileNumber').then(m => m.EnterMobileNumber));
const AddFamilyMember = screen(() => import('./screens/AddFamilyMember').then(m => m.AddFamilyMember));
const GetStarted = screen(() => import('./screens/GetStarted').then(m => m.GetStarted));

const SignupCompletionModal = memberStep(
  () => import('./screens/SignupCompletionModal').then(m => m.SignupCompletionModal),
  {isDue: () => true},
);
const MinorDetails = memberStep(() => import('./screens/MinorDetails').then(m => m.MinorDetails), {
  isDue: () => isMinorAccount(),
});

const OpenInvestAccount = memberStep(() =>
  import('./screens/OpenInvestAccount').then(m => m.OpenInvestAccount),
);
const ChooseContact = memberStep(() => import('./screens/ChooseContact').then(m => m.ChooseContact));
const KycDetails = memberStep(() => import('./screens/KycDetails').then(m => m.KycDetails));
const BasicDetails = memberStep(() => import('./screens/BasicDetails').then(m => m.BasicDetails));
const FatcaInfoForm = memberStep(() => import('./screens/FatcaInfoForm').then(m => m.FatcaInfoForm));
const AddNominee = memberStep(() => import('./screens/AddNominee').then(m => m.AddNominee), {
  canBegin: canAddNominees,
});
const PercentageAllocation = memberStep(
  () => import('./screens/PercentageAllocation').then(m => m.PercentageAllocation),
  {canBegin: canAddNominees},
);
const AddPioCard = memberStep(() => import('./screens/AddPioCard').then(m => m.AddPioCard));
const AddBankAccount = memberStep(() => import('./screens/AddBankAccount').then(m => m.AddBankAccount), {
  canBegin: canAddBankAccount,
});
const VerifyBankAccount = memberStep(() =>
  import('./screens/VerifyBankAccount').then(m => m.VerifyBankAccount),
);

export const SignupRoutes = (Stack: StackNavigator) => (
  <>
    <Stack.Screen
      name="gpt_powered_routing"
      component={GPTPoweredRouting}
      options={header({left: 'library'})}
    />
    <Stack.Screen name="no_loan_page" component={NoLoanPage} options={header({left: 'library'})} />
    <Stack.Screen
      name="complete_registration"
      component={CompleteRegistration}
      options={header({left: 'none'})}
    />
    <Stack.Screen
      name="hyperverge_zero_state"
      component={HypervergeEmptyState}
      options={header({left: 'none'})}
    />
    <Stack.Screen name="enter_name" component={EnterName} options={header()} />
    <Stack.Screen name="enter_mobile_number" component={EnterMobileNumber} options={header()} />
    <Stack.Screen
      name="signup_completion_modal"
      component={SignupCompletionModal}
      options={header({left: 'none'})}
    />
    <Stack.Screen
      name="add_family_member"
      component={AddFamilyMember}
      options={({navigation}) =>
        header({left: 'close', onLeft: () => navigation.navigate('home', {screen: 'accounts'})})
      }
    />
    <Stack.Screen name="minor_details" component={MinorDetails} options={header()} />
    <Stack.Screen name="get_started" component={GetStarted} options={header()} />
    <Stack.Screen name="open_invest_account" component={OpenInvestAccount} options={header()} />
    <Stack.Screen name="choose_contact" component={ChooseContact} options={header()} />
    <Stack.Screen name="kyc_details" component={KycDetails} options={header()} />
    <Stack.Screen name="basic_details" component={BasicDetails} options={header()} />
    <Stack.Screen name="fatca_info_form" component={FatcaInfoForm} options={header()} />
    <Stack.Screen name="add_nominee" component={AddNominee} options={header()} />
    <Stack.Screen name="add_percentage_allocation" component={PercentageAllocation} options={header()} />
    <Stack.Screen name="add_pio_card" component={AddPioCard} options={header()} />
    <Stack.Screen name="add_bank_account" component={AddBankAccount} options={header()} />
    <Stack.Screen name="verify_bank_account" component={VerifyBankAccount} options={header()} />
  </>
);
