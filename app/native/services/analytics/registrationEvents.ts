/*
 * Offers one shared sender under the names of registration steps. The key adds nothing to an
 * event: the caller passes the full event name, and the entries merely limit which of `onLoad` and
 * `onClick` a step has.
 */
import {eventLogger} from './eventLogger';
import {commonTrackEvent} from './events';

/** Events of registration go to product analytics alone. */
const send = eventLogger(commonTrackEvent);
const onLoad = {onLoad: send};
const onClick = {onClick: send};
const both = {...onLoad, ...onClick};

export const registrationEvents = {
  introScreen: both,
  enterOtp: onLoad,
  resendOtp: onClick,
  openInvestAccount: both,
  kycDetails: onLoad,
  basicDetails: onLoad,
  fatca: both,
  addBank: onLoad,
  addNominee: both,
  verifyBank: both,
  enterMobile: onLoad,
  enterName: onLoad,
  profileCompleted: onLoad,
  unSupportedEvent: onLoad,
  unsuccessfulFetchEvent: both,
  enterHyperVergeSdk: onLoad,
  exitHyperVergeSdk: onLoad,
  chooseContact: both,
  mergeAccount: both,
};
