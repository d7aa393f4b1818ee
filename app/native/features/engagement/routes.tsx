/*
 * Registers the engagement screens with a stack and gives each its header. The screens are brought
 * in by dynamic imports, each of which picks a named export out of its module.
 */
import {header} from '#/components/header';
import {screen} from '#/components/screen';
import type {StackNavigator} from '#/state/routes';

const SurveyWizard = screen(() => import('./screens/SurveyWizard').then(m => m.SurveyWizard));
const NotificationBell = screen(() => import('./screens/NotificationBell').then(m => m.NotificationBell));
const Notifications = screen(() => import('./screens/Notifications').then(m => m.Notifications));
const NotificationsMore = screen(() => import('./screens/NotificationsMore').then(m => m.NotificationsMore));

/**
 * Takes the stack as an argument and returns a fragment, which a navigator accepts among its
 * children; a component of one's own would be refused there.
 */
export const EngagementRoutes = (Stack: StackNavigator) => (
  <>
    <Stack.Screen name="survey" component={SurveyWizard} options={header({left: 'library', right: 'help'})} />
    <Stack.Screen name="bell_notification" component={NotificationBell} options={header({left: 'none'})} />
    <Stack.Screen name="notifications" component={Notifications} options={header()} />
    <Stack.Screen name="notifications_more" component={NotificationsMore} options={header()} />
  </>
);
