import {indianClock} from '#/domain/indianTime';
import {loadGeneralLabels} from '#/features/dashboards/hooks/useGeneralLabels';
import {loadTransactions} from '#/features/dashboards/hooks/useTransactions';
import {home} from '#/features/portfolio/user/loadUserData';
import {onAppState} from '#/platform/appState';
import {getState} from '#/state/store';

const today = () => indianClock().format('YYYY-MM-DD');

/** The day whose figures home shows. */
let loadedOn = today();

home.loadSections = () => {
  loadedOn = today();
  loadTransactions();
  loadGeneralLabels();
};

/** Phones keep an app open for days: when it comes back on a later one, home is told what has changed. */
export const watchDays = () =>
  onAppState(async state => {
    const [day, before] = [today(), loadedOn];
    if (state !== 'active' || day <= before || !getState().user.leadID) return;
    // Set before loading, so that returning to the app again doesn't start a second load.
    loadedOn = day;
    const {catchUpWithDay} = await import('./catchUp');
    if (!(await catchUpWithDay()) && loadedOn === day) loadedOn = before;
  });
