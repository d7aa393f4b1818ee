import dayjs from 'dayjs';
import {useState} from 'react';
import {View} from 'react-native';
import {withLoader} from '#/components/overlay/useLoader';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvMultiSelectCard} from '#/components/primary/vantile/choices/KvMultiSelectCard';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {TextAreaInput} from '#/components/primary/vantile/inputs/TextAreaInput';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {Divider} from '#/components/primary/vantile/layout/Divider';
import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {KvSize16Weight520} from '#/components/primary/vantile/typography';
import {useOnFocus} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {getState} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {submitAuditFeedbackApi} from '../api';
import {auditEvents} from '../events';
import {getFeedbackType} from '../feedback';
import {saveAuditProperties} from '../properties';

const reasons = (...names: string[]) =>
  names.map((name, index) => ({key: `option-${index + 1}`, name, value: name, isChecked: false}));

const RATINGS = [
  {
    key: 'good',
    label: 'Good',
    heading: "That's great! Please help us understand what worked for you.",
    reasons: reasons(
      'Agree with the recommendations',
      'User experience is great',
      'Personalisation of my portfolio',
      'Easy to understand',
    ),
  },
  {
    key: 'average',
    label: 'Average',
    heading: 'Please help us understand your feedback better',
    reasons: reasons(
      'Want detailed explanation of exit recommendations',
      'Provide options to customise',
      'User experience can be improved',
      'Tedious execution',
    ),
  },
  {
    key: 'bad',
    label: 'Bad',
    heading: "Oops, that doesn't sound right. Please help us understand your concerns better.",
    reasons: reasons(
      'Frequent changes to my portfolio',
      'Complicated to understand',
      "Don't agree with the recommendations",
      'Inconvenient execution',
    ),
  },
];

/** Resolves with whether the feedback was saved. A failure opens the error page by itself. */
function sendFeedback(comments: string) {
  const today = dayjs();
  const feedback = {
    leadId: getState().user.leadID,
    comments,
    year: today.year(),
    date: today.format('DD-MMM-YYYY'),
  };
  return submitAuditFeedbackApi(feedback).then(
    () => true,
    () => false,
  );
}

export function AuditFeedback({navigation}: ScreenProps<'audit_feedback'>) {
  const showToast = useToast();
  // Also holds which of its reasons are ticked.
  const [rating, setRating] = useState<(typeof RATINGS)[number]>();
  const [comment, setComment] = useState('');
  const ticked = rating?.reasons.filter(({isChecked}) => isChecked).map(({name}) => name) ?? [];
  useOnFocus(() =>
    auditEvents.auditFeedback.onLoad('Feedback Requested PV', {
      feedback_type: getFeedbackType(navigation.getState()),
    }),
  );

  const [send, isSending] = useOnePress(async () => {
    const isSent = await withLoader(
      sendFeedback([rating?.key, ticked.join('|'), comment].join(';')),
      'Submitting Feedback',
    );
    if (!isSent) return;
    return () => {
      saveAuditProperties({last_feedback_on: dayjs().format('YYYY-MM-DD')});
      auditEvents.auditFeedback.onsubmit('Feedback Submitted Click');
      showToast({message: 'Feedback submitted'});
      navigation.goBack();
    };
  });

  const button = {
    label: 'Send Feedback',
    testID: 'audit-send-feedback',
    disabled: !rating || !(ticked.length || comment),
    isLoading: isSending,
    onPress: send,
  };
  return (
    <AppLayout
      title="How was your experience reviewing your portfolio?"
      keyboardAwareScrollView
      isBrookling
      contentContainerStyle={a.pt16}
      footerSection={<KvFooterButton buttonActions={[button]} />}
    >
      <KvRadioGroup options={RATINGS} selectedOption={rating} onClickHandler={setRating} />
      {rating && (
        <>
          <View style={[a.px8, a.py16]}>
            <KvSize16Weight520 isParagraph>{rating.heading}</KvSize16Weight520>
          </View>
          <KvMultiSelectCard
            multiData={rating.reasons}
            clickCard={marked => setRating({...rating, reasons: marked})}
          />
          <Divider marginVertical={24} />
          <TextAreaInput
            testID="feedback-optional-input"
            placeholder="Enter your feedback (Optional)"
            value={comment}
            onChangeText={setComment}
          />
        </>
      )}
    </AppLayout>
  );
}
