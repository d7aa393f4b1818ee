import {header} from '#/components/header';
import {ChevronLeft} from '#/components/icons/ChevronLeft';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {OverRiddenBackButton} from '#/components/primary/vantile/buttons/OverRiddenBackButton';
import {screen} from '#/components/screen';
import {profiled} from '#/platform/vendors/crashReports';
import type {StackNavigator} from '#/state/routes';

const MemberDetails = screen(() =>
  import('#/features/member-assets/screens/MemberDetails').then(m => profiled(m.MemberDetails)),
);
const PersonalInfo = screen(() => import('./screens/PersonalInfo').then(m => m.PersonalInfo));
const MySubscription = screen(() =>
  import('#/features/advisory/screens/MySubscription').then(m => m.MySubscription),
);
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

export const ProfileStack = (Stack: StackNavigator) => (
  <>
    <Stack.Screen name="member_screen" component={MemberDetails} options={header()} />
    <Stack.Screen name="personal_info" component={PersonalInfo} options={header()} />
    <Stack.Screen name="my_subscription" component={MySubscription} options={header()} />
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
