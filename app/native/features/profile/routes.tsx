import {header} from '#/components/header';
import {ChevronLeft} from '#/components/icons/ChevronLeft';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {OverRiddenBackButton} from '#/components/primary/vantile/buttons/OverRiddenBackButton';
import {screen} from '#/components/screen';
import type {StackNavigator} from '#/state/routes';

const PersonalInfo = screen(() => import('./screens/PersonalInfo').then(m => m.PersonalInfo));
const ChangeName = screen(() => import('./screens/ChangeName').then(m => m.ChangeName));
const AboutKovantra = screen(() => import('./screens/AboutKovantra').then(m => m.AboutKovantra));
const Referral = screen(() => import('./screens/Referral').then(m => m.Referral));
const UpdateUserEmail = screen(() => import('./screens/UpdateUserEmail').then(m => m.UpdateUserEmail));
const UpdateUserNumber = screen(() => import('./screens/UpdateUserNumber').then(m => m.UpdateUserNumber));
const DeleteAccount = screen(() => import('./screens/DeleteAccount').then(m => m.DeleteAccount));
const NotificationPreferences = screen(() =>
  import('./screens/NotificationPreferences').then(m => m.NotificationPreferences),
);
const Labs = screen(() => import('./screens/Labs').then(m => m.Labs));

const whiteBack = () => <OverRiddenBackButton icon={<ChevronLeft fill={baseColors.white} />} />;
const NftForm = screen(() => import('./screens/NftForm').then(m => m.NftForm));
const NftAccountSelection = screen(() =>
  import('./screens/NftAccountSelection').then(m => m.NftAccountSelection),
);
const UpdateBankAccountForm = screen(() =>
  import('./screens/UpdateBankAccountForm').then(m => m.UpdateBankAccountForm),
);
const UpdateAddressForm = screen(() => import('./screens/UpdateAddressForm').then(m => m.UpdateAddressForm));
const UpdateNftForm = screen(() => import('./screens/UpdateNftForm').then(m => m.UpdateNftForm));
const NFTChange = screen(() => import('./screens/NFTChange').then(m => m.NFTChange));

export const ProfileRoutes = (Stack: StackNavigator) => (
  <>
    <Stack.Screen name="personal_info" component={PersonalInfo} options={header()} />
    <Stack.Screen name="change_name" component={ChangeName} options={header()} />
    <Stack.Screen name="about_kovantra" component={AboutKovantra} options={header({headerLeft: whiteBack})} />
    <Stack.Screen name="refer_a_friend" component={Referral} options={header()} />
    <Stack.Screen name="update_user_email" component={UpdateUserEmail} options={header()} />
    <Stack.Screen name="update_user_number" component={UpdateUserNumber} options={header()} />
    <Stack.Screen name="delete_account" component={DeleteAccount} options={header()} />
    <Stack.Screen name="notification_preferences" component={NotificationPreferences} options={header()} />
    <Stack.Screen name="labs" component={Labs} options={header()} />
  </>
);

/** Changes of the contacts, address, bank account and nominees that a fund house knows. */
export const ChangeRequestRoutes = (Stack: StackNavigator) => (
  <>
    <Stack.Screen name="nft_form" component={NftForm} options={header()} />
    <Stack.Screen name="nft_account_selection" component={NftAccountSelection} options={header()} />
    <Stack.Screen name="update_bank_nft" component={UpdateBankAccountForm} options={header()} />
    <Stack.Screen name="update_address_nft" component={UpdateAddressForm} options={header()} />
    <Stack.Screen name="update_nft" component={UpdateNftForm} options={header()} />
    <Stack.Screen name="nft_change" component={NFTChange} options={header()} />
  </>
);
