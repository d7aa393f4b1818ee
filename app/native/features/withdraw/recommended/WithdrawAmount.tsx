import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {FailedLoad} from '#/components/FailedLoad';
import {useKeyboard} from '#/components/overlay/useKeyboard';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {keepCaret} from '#/components/primary/vantile/inputs/keepCaret';
import {TextField} from '#/components/primary/vantile/inputs/TextField';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {useNextTitle} from '#/components/primary/vantile/layout/useNextTitle';
import {ConfettiAnimation} from '#/components/primary/vantile/sheets/ConfettiAnimation';
import {KvRulerPicker} from '#/components/primary/vantile/sliders/KvRulerPicker';
import {KvSize16Weight460, TypographyColors, textStyles} from '#/components/primary/vantile/typography';
import {NUMBER_1000} from '#/domain/numbers';
import {dismissKeyboard} from '#/platform/keyboard';
import {deviceOS} from '#/platform/os';
import {useOnMount} from '#/state/hooks';
import {getState, useAppDispatch, useAppSelector} from '#/state/store';
import {planProperties, withdrawEvents} from '../events';
import {withdrawActions} from '../slice';
import {amountErrorText, fieldText, rulerScale, standingVerdict, type Verdict} from './amountState';
import {useFundsValue, useLongTermTaken} from './hooks';
import {ImpactCards, ImpactSkeleton} from './ImpactCards';
import {PotentialLossModal} from './PotentialLossModal';
import {navigateToFundSplitScreen} from './split';
import {TaxOptimisedWithdrawalChart} from './TaxOptimisedWithdrawalChart';
import {TaxToBeOptimisedWithdrawalChart} from './TaxToBeOptimisedWithdrawalChart';
import {opportunityCostForm} from './taxCheck';
import {useAmount} from './useAmount';

const TITLE = 'Enter withdrawal amount';
const LEAST_FOR_RULER = 200;
const WITHDRAW = {transact_intent: 'withdraw'};

const statusOf = ({kind}: Verdict) => (kind === 'notOptimised' ? 'tax not optimised' : 'tax optimised');

/** The amount to withdraw, typed or picked on a ruler, and what taking it would cost. */
export function WithdrawAmount() {
  const dispatch = useAppDispatch();
  const plan = useAppSelector(({withdrawMf}) => withdrawMf.selectedOffering);
  const wealth = useFundsValue();
  const keyboard = useKeyboard();
  const [sheet, setSheet] = useState<'loss' | 'smallLoss' | 'noTax' | 'taxToBeOptimised'>();

  const lossFormOf = (amount: number) => opportunityCostForm(amount, wealth, plan?.template_code);
  const log = (properties: object) =>
    withdrawEvents.onLoad.withdrawAmountPV({plan_name: plan?.template?.name, ...WITHDRAW, ...properties});
  const shownFor = (amount: number, status: string) =>
    lossFormOf(amount) ? [status, 'opportunity cost'] : [status];

  const {state, send, limits, field} = useAmount((verdict, amount) =>
    log({recommendations_shown: shownFor(amount, statusOf(verdict)), am1: Math.ceil(amount / 1000)}),
  );
  const hasConfetti = useLongTermTaken({
    toastOffset: 100,
    confettiDelay: NUMBER_1000,
    onTaken: () => {
      const amount = getState().withdrawMf.withdrawAmount ?? 0;
      log({recommendations_taken: ['tax optimiser']});
      log({recommendations_shown: shownFor(amount, 'tax optimised')});
      send({type: 'longTermTaken', amount});
      dispatch(withdrawActions.setUserEnteredWithdrawAmount(amount));
    },
    onConfetti: () => send({type: 'cardsRevealed'}),
  });
  useOnMount(() => log(planProperties(plan)));
  useNextTitle(TITLE);

  const amount = Number(state.amount);
  const verdict = standingVerdict(state);
  const isChecking = state.check?.isWaiting === false;
  const lossForm = lossFormOf(amount);
  const closeSheet = () => setSheet(undefined);

  function openLossSheet() {
    withdrawEvents.onLoad.opportunitycostPV(WITHDRAW);
    field.current?.blur();
    setSheet(lossForm === 'small' ? 'smallLoss' : 'loss');
  }
  function openTaxSheet(shown: Verdict) {
    withdrawEvents.onLoad.taxOptimisationPV({...WITHDRAW, tax_optimisation_status: statusOf(shown)});
    field.current?.blur();
    setSheet(shown.kind === 'notOptimised' ? 'taxToBeOptimised' : 'noTax');
  }
  function closeLossSheet() {
    closeSheet();
    if (!getState().withdrawMf.isWithdrawalAmountReduced) return;
    log({recommendations_taken: ['opportunity cost']});
    send({type: 'reductionApplied'});
    dispatch(withdrawActions.setWithdrawAmountReduced(false));
  }

  const button = keyboard.isShown
    ? {
        label: 'Confirm',
        testID: 'button-confirm-amount',
        disabled: state.hasError || !amount,
        onPress: dismissKeyboard,
      }
    : {
        label: 'Withdraw',
        testID: 'button-withdraw-amount',
        disabled: !verdict,
        isLoading: isChecking,
        onPress: () => verdict && navigateToFundSplitScreen(amount, verdict),
      };

  return (
    <View style={atomicStyles.flexOne}>
      <AppLayout
        hideScreenTitle
        keyboardAvoidingView
        headerBackgroundColor={baseColors.white}
        footerSection={<KvFooterButton buttonActions={[button]} />}
      >
        <View style={styles.entry}>
          <View accessible role="heading">
            <KvSize16Weight460 textAlign="center" color={TypographyColors.weak}>
              {TITLE}
            </KvSize16Weight460>
          </View>
          <TextField
            ref={field}
            autoFocus
            testID="textinput-withdraw-amount"
            aria-label="Withdrawal amount"
            keyboardType="decimal-pad"
            returnKeyType="done"
            readOnly={isChecking}
            value={fieldText(state.amount)}
            selection={state.cursor === undefined ? undefined : {start: state.cursor, end: state.cursor}}
            onTouchStart={() => send({type: 'fieldTouched'})}
            onChange={amount ? keepCaret : undefined}
            onChangeText={text => send({type: 'typed', text, keepsCursor: deviceOS() === 'ios'})}
            onBlur={() => send({type: 'editingEnded'})}
            style={styles.field}
          />
          <View style={styles.errorLine}>
            {state.hasError && <InputInfo isCentred message={amountErrorText(amount, limits)} />}
          </View>
          {limits.total >= LEAST_FOR_RULER && (
            <View
              onTouchStart={() => send({type: 'rulerTouched'})}
              style={[atomicStyles.edgeToEdge, isChecking && styles.deaf]}
            >
              <KvRulerPicker
                {...rulerScale(limits.total)}
                testId="ruler-picker-component"
                aria-valuetext={fieldText(state.amount)}
                min={0}
                initialValue={0}
                fractionDigits={0}
                prefix="₹"
                height={110}
                indicatorHeight={56}
                indicatorColor={baseColors.green_600}
                totalPortfolioValue={limits.total}
                valueToBeScrolled={state.rulerTarget}
                onValueChange={report => send({type: 'rulerMoved', report})}
              />
            </View>
          )}
        </View>

        {isChecking && <ImpactSkeleton cards={lossForm ? 2 : 1} />}
        {verdict && !state.areCardsHidden && (
          <ImpactCards
            verdict={verdict}
            lossOf={lossForm && amount}
            onLossPress={openLossSheet}
            onTaxPress={() => openTaxSheet(verdict)}
          />
        )}
        {state.hasCheckFailed && (
          <View style={atomicStyles.pt16}>
            <FailedLoad what="the tax on this amount" onRetry={() => send({type: 'editingEnded'})} />
          </View>
        )}
      </AppLayout>

      {hasConfetti && <ConfettiAnimation />}
      {(sheet === 'loss' || sheet === 'smallLoss') && (
        <PotentialLossModal
          showPotentialLossModal
          setShowPotentialLossModal={closeLossSheet}
          showSmallAmountPotentialLossModal={sheet === 'smallLoss'}
          withdrawalAmount={state.amount}
          setWithdrawalAmount={reduced => send({type: 'reduced', amount: reduced})}
        />
      )}
      {sheet === 'noTax' && <TaxOptimisedWithdrawalChart showNoTaxModal setShowNoTaxModal={closeSheet} />}
      {sheet === 'taxToBeOptimised' && (
        <TaxToBeOptimisedWithdrawalChart
          showTaxToBeOptimisedModal
          setShowTaxToBeOptimisedModal={closeSheet}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  entry: {
    marginHorizontal: -12,
    paddingHorizontal: 12,
    paddingTop: 20,
    paddingBottom: 8,
    backgroundColor: baseColors.white,
  },
  field: {
    fontFamily: textStyles.KvSize38Weight600.fontFamily,
    fontSize: 38,
    height: 52,
    marginTop: 12,
    textAlign: 'center',
    color: TypographyColors.high_contrast,
  },
  // Keeps the ruler in its place when an error comes or goes.
  errorLine: {minHeight: 52, marginBottom: -18},
  deaf: {pointerEvents: 'none'},
});
