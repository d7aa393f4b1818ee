import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';
import {logout} from '#/features/auth/logout';
import {profileEvents} from './events';

function leave() {
  try {
    profileEvents.common.onClick('Logged Out');
  } catch {
    // An event that fails must not keep the investor logged in.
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
