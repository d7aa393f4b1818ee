import {StyleSheet, View} from 'react-native';
import {MoveAssetSmall} from '#/components/icons/MoveAssetSmall';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {ActionButton} from '#/components/primary/vantile/buttons/ActionButton';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {Divider} from '#/components/primary/vantile/layout/Divider';
import {type TimelineStep, TimelineSteps} from '#/components/primary/vantile/timeline/TimelineSteps';
import {
  KvSize14Weight440,
  KvSize14Weight520,
  KvSize15Weight440,
  KvSize18Weight600,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {amountWithComma} from '#/domain/amounts';
import {roundOffDecimal} from '#/domain/utilities';
import {useRemoteValue} from '#/services/remoteConfig';
import {setContactUsModalOpen} from '#/state/contactUsSlice';
import {useOnFocus} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch} from '#/state/store';
import {Faq} from '../components/Faq';
import {TransferFormEmailSection} from '../components/TransferFormEmailSection';
import {arnTransferEvents} from '../events';
import {useMemberName} from '../hooks/useMemberName';
import {
  calculateWorkingDaysFromToday,
  countDoneSteps,
  setMoveToKovantraData,
  TRANSFER_WORKING_DAYS,
  useMoveToKovantraData,
} from '../progress';
import {faqData, uploadDocumentsDescription} from '../texts';

/** Shows the progress of the transfer, and leads to the next step. */
export function StepsMoveToKovantra({navigation}: ScreenProps<'steps_move_to_kovantra'>) {
  const dispatch = useAppDispatch();
  const record = useMoveToKovantraData();
  const memberName = useMemberName(record.memberId);
  const mayCancel = useRemoteValue('arn_cancel_button', 'boolean');
  useOnFocus(() => void arnTransferEvents.onLoad.stepsSummary());

  const done = countDoneSteps(record);
  const total = amountWithComma(roundOffDecimal(record.totalAmount ?? 0), {
    withSymbol: true,
    withSpace: true,
  });
  const steps: TimelineStep[] = [
    {
      title: 'Confirm funds to move',
      description: "Choose the funds you'd like to move from an external investment account.",
      completedDescription: `Moving ${total} in ${record.numberOfFunds ?? 0} funds for ${memberName}.`,
      onButtonPress: () => navigation.navigate('select_external_account'),
    },
    {
      title: 'Upload required document',
      description: uploadDocumentsDescription,
      completedDescription: 'Transfer form(s) and PAN card submitted successfully.',
      onButtonPress: () => navigation.navigate('upload_transfer_documents'),
    },
    {
      title: 'Order confirmation',
      description: 'Your transfer request is being processed by the AMC companies.',
    },
  ];

  function cancel() {
    navigation.navigate('home');
    setMoveToKovantraData({});
  }

  function learnMore() {
    arnTransferEvents.onLoad.learnMore();
    navigation.navigate('learn_more_move_to_kovantra');
  }

  return (
    <AppLayout title="Move to Kovantra" hideScreenTitle>
      <View testID="steps-move-to-kovantra" style={a.pb16}>
        <View style={[a.px8, a.mt12, a.mb24, a.gap8]}>
          <MoveAssetSmall />
          <View accessible role="heading" style={a.mt8}>
            <KvSize25Weight600 isParagraph>Move to Kovantra</KvSize25Weight600>
          </View>
          <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
            Complete the following steps to move your external investments to Kovantra.
          </KvSize15Weight440>
        </View>
        <View style={a.gap12}>
          <View style={[a.bgWhite, a.br14, a.pa16]}>
            <TimelineSteps
              steps={steps}
              currentStepIndex={done}
              completedSteps={[0, 1].slice(0, done)}
              showCompletedStepsCollapsed={done > 0}
              showLastStepCompletedDescription={done === 2}
              lastStepCompletedDescription={<ExpectedCompletion />}
            />
          </View>
          {mayCancel && record.hasConfirmedFundsToMove ? (
            <View style={a.flexRow}>
              <ActionButton
                label="Cancel Transfer"
                labelColor={TypographyColors.loss}
                testID="cancel-transfer"
                onPress={cancel}
              />
            </View>
          ) : null}
          <KvButton variant="tertiaryWhite" onPress={learnMore}>
            Learn More
          </KvButton>
        </View>
        <Divider marginVertical={48} />
        <Faq faqData={faqData} />
        <View accessible role="heading" style={styles.help}>
          <KvSize18Weight600>Need help?</KvSize18Weight600>
        </View>
        <KvButton variant="tertiaryWhite" onPress={() => dispatch(setContactUsModalOpen(true))}>
          Talk to us
        </KvButton>
      </View>
      <TransferFormEmailSection />
    </AppLayout>
  );
}

function ExpectedCompletion() {
  'use no memo'; // The date is counted from today, so it must be computed at each render.
  return (
    <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
      Expected completion by{' '}
      <KvSize14Weight520 color={TypographyColors.bold}>
        {calculateWorkingDaysFromToday(TRANSFER_WORKING_DAYS)}.
      </KvSize14Weight520>
    </KvSize14Weight440>
  );
}

const styles = StyleSheet.create({help: {paddingHorizontal: 8, marginTop: 48, marginBottom: 16}});
