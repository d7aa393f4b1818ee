import {header} from '#/components/header';
import {screen} from '#/components/screen';
import type {StackNavigator} from '#/state/routes';
import {MemberStep} from './components/MemberStep';
import {canFillIn, isMinorAccount} from './status';

const GPTPoweredRouting = screen(() => import('./screens/GPTPoweredRouting').then(m => m.GPTPoweredRouting));
const NoLoanPage = screen(() => import('./screens/NoLoanPage').then(m => m.NoLoanPage));
const CompleteRegistration = screen(() =>
  import('./screens/CompleteRegistration').then(m => m.CompleteRegistration),
);
const OpenInvestAccount = screen(() => import('./screens/OpenInvestAccount').then(m => m.OpenInvestAccount));
const ChooseContact = screen(() => import('./screens/ChooseContact').then(m => m.ChooseContact));
const HypervergeEmptyState = screen(() =>
  import('./screens/HypervergeEmptyState').then(m => m.HypervergeEmptyState),
);
const KycDetails = screen(() => import('./screens/KycDetails').then(m => m.KycDetails));
const BasicDetails = screen(() => import('./screens/BasicDetails').then(m => m.BasicDetails));
const FatcaInfoForm = screen(() => import('./screens/FatcaInfoForm').then(m => m.FatcaInfoForm));
const AddNominee = screen(() => import('./screens/AddNominee').then(m => m.AddNominee));
const PercentageAllocation = screen(() =>
  import('./screens/PercentageAllocation').then(m => m.PercentageAllocation),
);
const EnterName = screen(() => import('./screens/EnterName').then(m => m.EnterName));
const EnterMobileNumber = screen(() => import('./screens/EnterMobileNumber').then(m => m.EnterMobileNumber));
const AddPioCard = screen(() => import('./screens/AddPioCard').then(m => m.AddPioCard));
const AddBankAccount = screen(() => import('./screens/AddBankAccount').then(m => m.AddBankAccount));
const VerifyBankAccount = screen(() => import('./screens/VerifyBankAccount').then(m => m.VerifyBankAccount));
const SignupCompletionModal = screen(() =>
  import('./screens/SignupCompletionModal').then(m => m.SignupCompletionModal),
);
const AddFamilyMember = screen(() => import('./screens/AddFamilyMember').then(m => m.AddFamilyMember));
const MinorDetails = screen(() => import('./screens/MinorDetails').then(m => m.MinorDetails));
const GetStarted = screen(() => import('./screens/GetStarted').then(m => m.GetStarted));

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
      layout={({children}) => <MemberStep>{children}</MemberStep>}
      options={header({left: 'none'})}
    />
    <Stack.Screen
      name="add_family_member"
      component={AddFamilyMember}
      options={({navigation}) =>
        header({left: 'close', onLeft: () => navigation.navigate('home', {screen: 'accounts'})})
      }
    />
    <Stack.Screen
      name="minor_details"
      component={MinorDetails}
      layout={({children}) => <MemberStep isDue={() => isMinorAccount()}>{children}</MemberStep>}
      options={header()}
    />
    <Stack.Screen name="get_started" component={GetStarted} options={header()} />
    {/* These write a member's details, and lead home once the account is open. */}
    <Stack.Group screenLayout={({children}) => <MemberStep isDue={canFillIn}>{children}</MemberStep>}>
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
    </Stack.Group>
  </>
);
