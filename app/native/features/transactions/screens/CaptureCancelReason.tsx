import {useRef, useState} from 'react';
import {type ScrollView, View} from 'react-native';
import {GoHome} from '#/components/GoHome';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {TextAreaInput} from '#/components/primary/vantile/inputs/TextAreaInput';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {FEE_MODE_DISTRIBUTION} from '#/domain/accountConstants';
import {LIMIT_TO_PITCH_ADVISORY} from '#/domain/numbers';
import {useWealthData} from '#/features/portfolio/hooks';
import type {ScreenProps} from '#/state/routes';
import {INSTRUCTION_CANCEL_REASONS, OTHERS, PITCH_DIRECT} from '../cancelReasons';
import {DirectPlanPitch} from '../components/DirectPlanPitch';
import {useCancelOrSkip} from '../hooks/useCancelOrSkip';

type Reason = (typeof INSTRUCTION_CANCEL_REASONS)[number];

/** Asks why a SIP is to end, and cancels it. */
export function CaptureCancelReason({navigation, route}: ScreenProps<'capture_cancel_reason'>) {
  const {offering, transactionId, instructionId, investorId, fee_mode} = route.params ?? {};
  const {internalMF} = useWealthData();
  const [cancel, isCancelling] = useCancelOrSkip();
  const [reason, setReason] = useState<Reason>();
  const [text, setText] = useState('');
  const [isPitchOpen, setPitchOpen] = useState(false);
  const page = useRef<ScrollView>(null);
  if (!offering || !transactionId || !instructionId || !investorId) return <GoHome />;

  const isOther = reason?.label === OTHERS;
  const cancelReason = (isOther ? text : reason?.label) ?? '';
  const mayGoDirect =
    fee_mode === FEE_MODE_DISTRIBUTION && internalMF.current_value >= LIMIT_TO_PITCH_ADVISORY;

  function choose(chosen: Reason) {
    if (chosen.key === reason?.key) return;
    setReason(chosen);
    setText('');
    setPitchOpen(mayGoDirect && PITCH_DIRECT.includes(chosen.label));
  }

  function exploreDirect() {
    setPitchOpen(false);
    navigation.navigate('pricing_page', {member_id: investorId, plan: fee_mode});
  }

  const confirmCancelReason = () =>
    cancel({offering, transactionId, instructionId, investorId, cancelAll: true, cancelReason});

  return (
    <AppLayout
      title="Why are you cancelling?"
      keyboardAvoidingView
      contentTopOffsetRef={page}
      // The text box appears below the last reason.
      onContentSizeChange={() => isOther && page.current?.scrollToEnd()}
      footerSection={
        <KvFooterButton
          buttonActions={[
            {
              label: 'Confirm Cancel',
              variant: 'danger',
              testID: 'button-capture-cancel-reason',
              disabled: !cancelReason.trim(),
              isLoading: isCancelling,
              onPress: confirmCancelReason,
            },
          ]}
        />
      }
    >
      <View style={[atomicStyles.px8, atomicStyles.pb24]}>
        <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
          We would love to understand why you are cancelling the SIP
        </KvSize15Weight440>
      </View>
      <KvRadioGroup options={INSTRUCTION_CANCEL_REASONS} selectedOption={reason} onClickHandler={choose} />
      {isOther && !isPitchOpen && (
        <View style={atomicStyles.mt12}>
          <View style={[atomicStyles.mx8, atomicStyles.mb12]}>
            <KvSize15Weight520 color={TypographyColors.base}>Please tell us more</KvSize15Weight520>
          </View>
          <TextAreaInput
            testID="other-cancel-reason"
            placeholder="Enter your feedback"
            shouldAutoFocus
            value={text}
            onChangeText={setText}
          />
        </View>
      )}
      <DirectPlanPitch open={isPitchOpen} onDismiss={() => setPitchOpen(false)} onExplore={exploreDirect} />
    </AppLayout>
  );
}
