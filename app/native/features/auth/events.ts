import {logAppsFlyerEvent} from '#/services/analytics/attribution';
import {eventLogger} from '#/services/analytics/eventLogger';
import {logPlotlineEvent} from '#/services/analytics/widgets';

const send = eventLogger();
const onLoad = {onLoad: send};
const onClick = {onClick: send};

/** Events of the login; callers name them. */
export const authEvents = {
  authenticationScreen: {...onLoad, ...onClick},
  loginWithGoogle: onClick,
  selectAccount: onLoad,
  loginWithPassword: onLoad,
  forgotPassword: onLoad,
  createNewPassword: onLoad,
  enableBiometrics: onLoad,
  enableNotifications: {...onLoad, ...onClick},
  login: {
    onLoad(eventName: string, properties?: Record<string, unknown>) {
      send(eventName, properties);
      logPlotlineEvent(eventName);
    },
  },
  leadCreated: {onSuccess: send},
};

/** Events of the screens that ask a new user what brought them here. */
export const routingEvents = {
  onLoad: {
    featureRoutingPV: () => send('Feature Routing PV'),
    loanUserPV() {
      send('Loan User PV');
      logAppsFlyerEvent('loan_user_pv');
    },
    routingChatPV: () => send('Routing Chat PV'),
  },
};
