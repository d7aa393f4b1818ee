import {commonTrackEventApp} from '#/features/engagement/analytics/events';
import {openUrl} from '#/platform/links';
import {CUSTOMER_CARE_PHONE_NUMBER, SUPPORT_EMAIL} from '#/services/config';
import {useAppSelector} from '#/state/store';
import {QuestionSheet} from '../components/QuestionSheet';

/** Advisory customers have their details changed by the support team. */
export function SupportSheet(sheet: {open: boolean; onDismiss: () => void}) {
  const channel_context = useAppSelector(({contactUs}) => contactUs.channelContext);
  const reach = (channel: string, address: string) => () => {
    commonTrackEventApp('Contact Us Channel Click', {channel, channel_context});
    // A tablet may have no dialler.
    openUrl(address).catch(() => {});
  };
  return (
    <QuestionSheet
      {...sheet}
      title="Need to Update Your Details?"
      text="Updating your details is easy! Our support team is here to help. Get in touch with us to make the changes you need."
      answers={[
        {
          label: 'Call Us',
          variant: 'tertiary',
          testID: 'button-contact-support-phone',
          onPress: reach('call', `tel:${CUSTOMER_CARE_PHONE_NUMBER}`),
        },
        {
          label: 'Email Us',
          testID: 'button-contact-support-email',
          onPress: reach('email', `mailto:${SUPPORT_EMAIL}`),
        },
      ]}
    />
  );
}
