import {eventLogger} from '#/features/engagement/analytics/eventLogger';
import {getTimeToLoad} from '#/features/engagement/analytics/loadTimer';
import {logPlotlineEvent} from '#/features/engagement/widgets';
import {appState} from '#/platform/appState';

const send = eventLogger();

const MUTUAL_FUNDS = 'Mutual Funds PV';

/** Events of the home and advisory tabs. */
export const tabEvents = {
  onLoad: {
    mutualFundsTab() {
      send(MUTUAL_FUNDS, {app_state: appState(), time_to_load: getTimeToLoad()});
      logPlotlineEvent(MUTUAL_FUNDS);
    },
    advisoryTab: () => send('Advisory PV', {time_to_load: getTimeToLoad()}),
  },
  onClick: {
    assessRiskProfile: () => send('Risk Profiler Click'),
    assessInsuranceClick: () => send('Health Insurance Click'),
  },
};
