import {QuestionSheet} from '../components/QuestionSheet';
import {useReachSupport} from './useReachSupport';

/** Advisory customers have their details changed by the support team. */
export function SupportSheet(sheet: {open: boolean; onDismiss: () => void}) {
  const {call, email} = useReachSupport();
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
          onPress: call,
        },
        {
          label: 'Email Us',
          testID: 'button-contact-support-email',
          onPress: email,
        },
      ]}
    />
  );
}
