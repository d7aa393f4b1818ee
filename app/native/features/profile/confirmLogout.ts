import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';
import {logout} from '#/features/auth/logout';
import {freshChatApp} from '#/features/engagement/analytics/chat';
import {logoutMoEngage} from '#/features/engagement/analytics/marketing';
import {blitzllamaApp} from '#/features/engagement/survey/surveys';
import {plotlineApp} from '#/features/engagement/widgets';
import {profileEvents} from './events';

const farewells = [
  () => profileEvents.common.onClick('Logged Out'),
  () => blitzllamaApp().blitz?.logout(),
  () => plotlineApp()?.logout(),
  logoutMoEngage,
  freshChatApp.clearFreshChatUser,
];

function leave() {
  for (const farewell of farewells)
    try {
      farewell();
    } catch {
      // No outside service may keep the investor logged in.
    }
  logout('profile');
}

export function confirmLogout() {
  profileEvents.common.onLoad('Logout Confirmation PV');
  KvAlert({
    title: 'Log out from Kovantra?',
    message: 'Are you sure you want to log out?',
    rejectText: 'No',
    acceptText: 'Yes',
    handleAccept: leave,
  });
}
