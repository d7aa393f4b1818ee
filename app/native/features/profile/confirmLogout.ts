import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';
import {logout} from '#/features/auth/logout';
import {freshChatApp} from '#/services/analytics/chat';
import {logoutMoEngage} from '#/services/analytics/marketing';
import {blitzllamaApp} from '#/services/analytics/surveys';
import {plotlineApp} from '#/services/analytics/widgets';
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
      // An outside service that fails must not keep the investor logged in.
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
