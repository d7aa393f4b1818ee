import {openUrl} from '#/platform/links';
import {commonTrackEventApp} from '#/services/analytics/events';
import {CUSTOMER_CARE_PHONE_NUMBER, SUPPORT_EMAIL} from '#/services/config';
import {useAppSelector} from '#/state/store';

/** The presses that call the support team, and write to it. */
export function useReachSupport() {
  const channel_context = useAppSelector(({contactUs}) => contactUs.channelContext);
  const reach = (channel: 'call' | 'email', address: string) => () => {
    commonTrackEventApp('Contact Us Channel Click', {channel, channel_context});
    // A tablet may have no dialler.
    openUrl(address).catch(() => {});
  };
  return {
    call: reach('call', `tel:${CUSTOMER_CARE_PHONE_NUMBER}`),
    email: reach('email', `mailto:${SUPPORT_EMAIL}`),
  };
}
