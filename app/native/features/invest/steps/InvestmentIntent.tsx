import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {AmountField, leadingDigits} from '#/components/primary/vantile/inputs/AmountField';
import {FieldHeading} from '#/components/primary/vantile/inputs/FieldHeading';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {
  KvSize15Weight440,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useStepBack} from '#/components/useStepBack';
import {GROWTH} from '#/domain/allocation';
import {INVESTMENT_TYPE_MAP, ONETIME, RECURRING} from '#/domain/investConstants';
import {MIN_INVESTMENT_AMOUNT_LENGTH} from '#/domain/numbers';
import {ALA_CARTE} from '#/domain/offeringConstants';
import {isPPG} from '#/features/offerings/principalProtection';
import {dismissKeyboard} from '#/platform/keyboard';
import {logPlotlineEvent, PlotlineWidget} from '#/services/analytics/widgets';
import {useRemoteValue} from '#/services/remoteConfig';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {getState, useAppDispatch, useAppSelector} from '#/state/store';
import {FutureValueOfInvestment} from '../components/FutureValueOfInvestment';
import {LabelWithIcon} from '../components/LabelWithIcon';
import {RiskProfileInto} from '../components/RiskProfileInto';
import {Suggestion} from '../components/Suggestion';
import {getErrorMessage} from '../formChecks';
import {investActions} from '../investMfSlice';
import {wizardEvents} from '../wizard/events';
import {confirmAmount} from '../wizard/moves';
import {SHOW_FUTURE_VALUE} from '../wizard/opening';
import {formOf, useForm, useWizardParams} from '../wizard/selectors';
import {isModification} from '../wizard/whatNext';

const investmentTypeList = ({disabled, fundType}: {disabled: boolean; fundType: string}) => [
  {key: RECURRING, label: 'SIP', value: 'SIP', testID: 'SIP', disabled: disabled || isPPG(fundType)},
  {key: ONETIME, label: 'One Time', value: 'One Time', testID: 'Lumpsum', disabled},
];

const logBackIntent = () => logPlotlineEvent('Back Intent Detected', {screen_name: 'invest_amount'});

/** The first step: monthly or once, and how much. */
export function InvestmentIntent() {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const params = useWizardParams();
  const fundType = useAppSelector(state => state.investMf.fundType);
  const isGoalCreation = useAppSelector(state => state.investMf.isGoalCreation);
  const type = useAppSelector(state => formOf(state)?.instructionType);
  const [error, setError] = useState('');
  const [isOfferOpen, setOfferOpen] = useState(false);
  // Only an emptied field differs from the form; it stays empty until the type changes.
  const [isEmptied, setEmptied] = useState(false);

  useStepBack({
    onBack() {
      logBackIntent();
      navigation.goBack();
    },
    canSwipe: !isGoalCreation,
  });
  useOnMount(() => {
    wizardEvents.amountShown();
    return navigation.addListener('beforeRemove', logBackIntent);
  });

  function chooseType({key, value}: {key: string; value: string}) {
    dispatch(investActions.setInstructionType({key, value}));
    if (key !== type) setEmptied(false);
    setError('');
  }

  function changeAmount(digits: string) {
    if (digits && !Number(digits)) return;
    dispatch(investActions.setInvestmentAmount(digits));
    setEmptied(!digits);
    setError('');
  }

  function goOn(amount: number) {
    dispatch(investActions.setInvestmentAmount(amount));
    const form = formOf(getState());
    const message = form && getErrorMessage(form, 'amount');
    setError(message ?? '');
    if (!form || message) return;
    dismissKeyboard();
    if (confirmAmount(amount) !== 'offerStrategy') return;
    wizardEvents.strategyOffered();
    setOfferOpen(true);
  }

  return (
    <AppLayout
      keyboardAvoidingView
      screenHeading="Invest"
      title="How much would you like to invest?"
      contentContainerStyle={[atomicStyles.pt20, atomicStyles.gap24]}
      footerSection={<Continue isEmptied={isEmptied} onPress={goOn} />}
    >
      <Banner />
      <View>
        <KvRadioGroup
          isHorizontal
          headerText="Investment Type"
          options={investmentTypeList({disabled: isModification(params), fundType})}
          selectedOption={{key: type}}
          onClickHandler={chooseType}
        />
        {isPPG(fundType) && <LabelWithIcon label="Only one time is supported in this plan" />}
      </View>
      <Amount isEmptied={isEmptied} error={error} onChange={changeAmount} />
      {isPPG(fundType) && (
        <View>
          <FieldHeading>Plan duration</FieldHeading>
          <View style={[atomicStyles.bgWhite, atomicStyles.cardContainer]}>
            <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
              STP will be set up for 5 years after the investment is confirmed.
            </KvSize15Weight440>
          </View>
        </View>
      )}
      {fundType === ALA_CARTE && !isModification(params) && !params.hide_future_value && (
        <Estimate isEmptied={isEmptied} />
      )}
      <PlotlineWidget id="invest_widget_1" />
      <RiskProfileInto open={isOfferOpen} onDismiss={() => setOfferOpen(false)} />
    </AppLayout>
  );
}

type Shown = {isEmptied: boolean};

/** The amount in the field. Only the parts below read it, so that a typed digit draws nothing else anew. */
const useShownAmount = (isEmptied: boolean) =>
  useAppSelector(({investMf: {newInvestmentInstructionForm: form, wizard}}) => {
    if (!form || isEmptied) return 0;
    const {amount: given} = form.instructionForm;
    return form.amount || Number(given) || (wizard.shouldPrefillInstructionType && form.suggestedAmount) || 0;
  });

function Amount({isEmptied, error, onChange}: Shown & {error: string; onChange: (digits: string) => void}) {
  const amount = useShownAmount(isEmptied);
  const type = useAppSelector(state => formOf(state)?.instructionType ?? '');
  const suggested = useAppSelector(state => formOf(state)?.suggestedAmount ?? 0);
  const isForGoal = useAppSelector(({investMf}) => investMf.isGoalCreation || investMf.isGoalFixOffTrack);
  const isRaised = useAppSelector(state => state.investMf.isAmountLessThanMinimumInvestmentAmount);
  // Judged when the typing has ended, so that the line doesn't come and go with every key.
  const [isBelowSuggestion, setBelowSuggestion] = useState(amount < suggested);
  const isSuggested = isForGoal ? isRaised && type === RECURRING : isBelowSuggestion;

  return (
    <AmountField
      testID="input-investment-type"
      label="Investment amount"
      placeholder="Enter investment amount"
      keyboardType="decimal-pad"
      readDigits={leadingDigits}
      value={amount}
      onChangeValue={onChange}
      onEndEdit={() => setBelowSuggestion(amount < suggested)}
      bottomMargin={atomicStyles.mb0}
      error={error}
      hint={
        isSuggested &&
        suggested > 0 && (
          <Suggestion
            amount={suggested}
            typeName={INVESTMENT_TYPE_MAP[type]?.value ?? ''}
            reason={isForGoal ? 'raised' : 'peers'}
          />
        )
      }
    />
  );
}

function Continue({isEmptied, onPress}: Shown & {onPress: (amount: number) => void}) {
  const amount = useShownAmount(isEmptied);
  const disabled = String(amount).length < MIN_INVESTMENT_AMOUNT_LENGTH;
  return (
    <KvFooterButton
      buttonActions={[
        {label: 'Continue', testID: 'button-continue', disabled, onPress: () => onPress(amount)},
      ]}
    />
  );
}

function Estimate({isEmptied}: Shown) {
  const amount = useShownAmount(isEmptied);
  const form = useForm();
  const isOn = useRemoteValue(SHOW_FUTURE_VALUE, 'boolean');
  const rate = useAppSelector(
    state => state.assetAllocation.assetAllocationStrategies.find(({code}) => code === GROWTH)?.return_rate,
  );
  if (!isOn || !form || !Number(rate) || getErrorMessage({...form, amount}, 'amount')) return null;
  return (
    <FutureValueOfInvestment
      returnRate={Number(rate)}
      investmentAmount={amount}
      instructionType={form.instructionType}
    />
  );
}

function Banner() {
  const amount = useAppSelector(
    state => state.investMf.showRecommendedBanner && formOf(state)?.suggestedAmount,
  );
  if (!amount) return null;
  return (
    <View style={[atomicStyles.bgGreen50, atomicStyles.cardContainer, atomicStyles.gap8]}>
      <KvSize15Weight440 color={TypographyColors.weak}>Recommended Investment</KvSize15Weight440>
      <KvSize20Weight600>
        <SAmount>{amount}</SAmount>
        <KvSize15Weight440 color={TypographyColors.weak}> / month</KvSize15Weight440>
      </KvSize20Weight600>
    </View>
  );
}
