import {eventLogger} from '#/services/analytics/eventLogger';
import {commonTrackEvent} from '#/services/analytics/events';

const send = eventLogger(commonTrackEvent);

/** Events around the opening of an account. Those of its steps are in `registrationEvents`. */
export const accountOpeningEvents = {
  onLoad: {
    getStarted: (
      signup_state: string,
      investor_type: string,
      primary_investor?: boolean | null,
      redirection_channel?: string,
    ) => send('Get Started PV', {signup_state, investor_type, primary_investor, redirection_channel}),
    investorAdded: () => send('Investor Added'),
    profileCompleted: () => send('Profile Completed'),
    signupCompleted: (properties: Record<string, unknown>) => send('Signup Complete PV', properties),
  },
  onClick: {
    skipSignup: () => send('Skip Account Opening PV'),
    investorDetails: (investor_type: string) => send('Investor Details PV', {investor_type}),
  },
};
