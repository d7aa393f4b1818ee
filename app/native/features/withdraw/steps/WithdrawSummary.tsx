import {type ReactNode, useEffect, useEffectEvent, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {CollapsibleComponent} from '#/components/primary/vantile/accordions/CollapsibleComponent';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  KvSize34Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {withdrawStyles} from '#/components/primary/vantile/withdrawStyles';
import {WITHDRAW_INTENT_TYPE} from '#/domain/accountConstants';
import {getMemberDetailById} from '#/domain/members';
import {NomineeRequiredModal} from '#/features/profile/components/NomineeRequiredModal';
import {lacksNominees, nomineeFormParams, prepareNomineeForm} from '#/features/profile/nominee/gate';
import {PlotlineWidget} from '#/services/analytics/widgets';
import {isImpersonated} from '#/services/impersonation';
import {useStackNavigation} from '#/state/hooks';
import {getState, useAppDispatch, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {rupees} from '../amounts';
import {MF_WITHDRAWAL_STEPS} from '../constants';
import {planProperties, withdrawEvents} from '../events';
import {isWithdrawalOtpEnabled} from '../password';
import {withdrawActions} from '../slice';
import {isTransfer} from '../switchRules';
import {TRY_LATER} from '../wizard/order';
import type {StepProps} from '../wizard/stepProps';
import {getSummary} from '../wizard/summaryRows';
import {askForContacts} from '../wizard/useOpenSummary';

const contacts = () => getState().withdrawMf.communicationDetailsResponse;

/** What the order will cost and bring, before it is confirmed. */
export function WithdrawSummary({title, onContinue}: StepProps) {
  const dispatch = useAppDispatch();
  const navigation = useStackNavigation();
  const showToast = useToast();
  const wizard = useAppSelector(state => state.withdrawMf);
  const [isNomineeSheetOpen, setNomineeSheetOpen] = useState(false);
  const {chosenAccount: account, intent, selectedOffering, taxOnWithdrawJsonResponse: tax} = wizard;
  const isWithdrawal = intent === WITHDRAW_INTENT_TYPE.WITHDRAW;
  const {TAX_GAINS_GROUP, SUMMARY, charges} = getSummary(wizard);

  const logPageView = useEffectEvent(() => {
    const properties = {...planProperties(selectedOffering), ...charges};
    if (isWithdrawal) withdrawEvents.onLoad.withdrawalSummaryPV(properties);
    else withdrawEvents.onLoad.summaryPV({...properties, transact_intent: intent.toLowerCase()});
  });
  useEffect(() => {
    if (tax) logPageView();
  }, [tax]);

  const tell = (message: string) => showToast({message, offset: 100});

  const [handleFooterAction, isConfirming] = useOnePress(async isCurrent => {
    // Undefined if that can't be told.
    const mustWait =
      isTransfer(intent) && (await lacksNominees(account?.member_id, account?.id).catch(() => undefined));
    if (!isCurrent()) return;
    if (mustWait === undefined) return tell('Couldn’t check your nominees. Try again.');
    if (mustWait) {
      prepareNomineeForm(getMemberDetailById(getState(), account?.member_id));
      return setNomineeSheetOpen(true);
    }
    // Only the service can say that no password is needed.
    if (!isImpersonated() && !contacts()) {
      await dispatch(askForContacts(wizard.finalisedWithdrawFundSplit ?? []));
      if (!isCurrent()) return;
      if (!contacts()) return tell(TRY_LATER);
    }
    if (!isWithdrawalOtpEnabled(contacts())) return onContinue('', {onRefused: tell});
    if (getState().withdrawMf.withdrawStep === MF_WITHDRAWAL_STEPS.WITHDRAW_SUMMARY)
      dispatch(withdrawActions.setStep(MF_WITHDRAWAL_STEPS.OTP_SCREEN));
  });

  function goToNFT() {
    setNomineeSheetOpen(false);
    if (!account?.member_id) return;
    navigation.navigate('nft_change', {
      ...nomineeFormParams(account.id, account.member_id),
      shouldGoToPreviousScreen: true,
    });
  }

  const confirm = {
    label: `Confirm ${isWithdrawal ? 'Withdrawal' : title}`,
    testID: 'button-withdraw-place-order',
    isLoading: isConfirming,
    onPress: () => handleFooterAction(),
  };
  return (
    <AppLayout
      screenHeading={title}
      title="Summary"
      contentContainerStyle={atomicStyles.pt16}
      footerSection={<KvFooterButton buttonActions={[confirm]} />}
    >
      <RowsCard>
        <View testID="withdraw-summary-amount" style={styles.amount}>
          <KvSize15Weight520
            color={isTransfer(intent) ? TypographyColors.yellow_base : TypographyColors.withdraw}
          >
            {isWithdrawal ? 'Withdrawing' : title}
          </KvSize15Weight520>
          <KvSize34Weight600 keepsSize isParagraph>
            {rupees(wizard.withdrawAmount)}
          </KvSize34Weight600>
          <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
            from {selectedOffering?.title}
          </KvSize15Weight440>
        </View>
        <KvDividerHorizontal />
        <CollapsibleComponent collapsibleOptions={TAX_GAINS_GROUP} />
      </RowsCard>
      {isWithdrawal && (
        <RowsCard>
          <CollapsibleComponent collapsibleOptions={SUMMARY} />
        </RowsCard>
      )}
      {!tax && !wizard.isLoading && <InputInfo message="We couldn’t load the exit load and tax." />}
      <PlotlineWidget id="withdraw_summary_widget_1" />
      <NomineeRequiredModal
        open={isNomineeSheetOpen}
        onDismiss={() => setNomineeSheetOpen(false)}
        footer={[{label: 'Update Nominee Details', testID: 'button-set-nominee-details', onPress: goToNFT}]}
      />
    </AppLayout>
  );
}

/** Hides the line under its last row. */
const RowsCard = ({children}: {children: ReactNode}) => (
  <View style={[withdrawStyles.cardContainer, styles.card]}>
    <View style={styles.rows}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  card: {overflow: 'hidden'},
  rows: {marginBottom: -1},
  amount: {paddingHorizontal: 16, paddingTop: 20, paddingBottom: 16, gap: 6},
});
