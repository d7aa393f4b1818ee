import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {AmountField, leadingDigits} from '#/components/primary/vantile/inputs/AmountField';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {Remark} from '#/components/primary/vantile/layout/Remark';
import {KvStepSlider} from '#/components/primary/vantile/sliders/KvStepSlider';
import {sliderNumber} from '#/components/primary/vantile/sliders/SliderContainer';
import {KvSize15Weight520, TypographyColors} from '#/components/primary/vantile/typography';
import {MAX_TENURE_FOR_GOALS, trackMarksValue} from '#/features/planner/goalConstants';
import {goalActions} from '#/features/planner/goalSlice';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {upperFirst} from '../texts';
import {getSuggestMsg, judgeSavings, yearAfter} from './rules';

type Props = {templateCode: string; isReplan: boolean; isBusy: boolean; onContinue: () => void};

const MARKS = trackMarksValue.filter(year => year <= MAX_TENURE_FOR_GOALS);

/** Asks who the goal is for, its amount, when it is due, and how much money exists already. */
export function Planning({templateCode, isReplan, isBusy, onContinue}: Props) {
  const dispatch = useAppDispatch();
  const {
    goalDetails,
    plannerLabels: labels,
    name,
    amount,
    duration,
    existingSavings,
  } = useAppSelector(state => state.goal);
  const goal = getSuggestMsg(templateCode, amount);
  const savings = judgeSavings(existingSavings);
  const next = {
    label: 'Continue',
    testID: 'goal-planning-continue',
    disabled: !name?.trim() || !amount || !!goal.error || !!savings.error,
    isLoading: isBusy,
    onPress: onContinue,
  };
  return (
    <AppLayout
      screenHeading={goalDetails.title}
      title="Tell us about your goal"
      keyboardAwareScrollView
      contentContainerStyle={a.pt16}
      footerSection={<KvFooterButton buttonActions={[next]} />}
    >
      <KvInputBox
        testID="goal-name"
        label={labels.nameLabel}
        placeholder={labels.namePlaceHolder}
        prefix={!isReplan && labels.isPrefix ? labels.nameInputPrefix : undefined}
        suffix={!isReplan && labels.isSuffix ? labels.nameInputSuffix : undefined}
        isDisabled={isReplan}
        value={name ?? ''}
        onChangeValue={text => dispatch(goalActions.setGoalName(upperFirst(text)))}
      />
      <AmountField
        testID="goal-amount"
        label={labels.amountLabel}
        placeholder="Eg:1,00,00,000"
        value={amount}
        readDigits={leadingDigits}
        onChangeValue={digits => dispatch(goalActions.setGoalAmount(digits))}
        error={goal.error}
        hint={goal.words ? <InputInfo hideIcon message={goal.words} /> : null}
      />
      <View style={[a.mb20, a.gap8]}>
        <View style={a.px8}>
          <KvSize15Weight520 isParagraph color={TypographyColors.base}>
            {labels.stepUpLabel}
          </KvSize15Weight520>
        </View>
        <KvStepSlider
          testID="goal-years"
          label={labels.stepUpLabel}
          minimumValue={1}
          maximumValue={MAX_TENURE_FOR_GOALS}
          step={1}
          trackMarks={MARKS}
          suffix=" yrs"
          sliderValue={duration}
          setSliderValue={years => dispatch(goalActions.setGoalDuration(sliderNumber(years)))}
        />
        {duration > 1 && (
          <View style={a.px8}>
            <Remark>By the year {yearAfter(duration)}</Remark>
          </View>
        )}
      </View>
      <AmountField
        testID="goal-existing-savings"
        label={labels.existingSavingLabel}
        placeholder="Enter savings amount"
        value={existingSavings}
        readDigits={leadingDigits}
        onChangeValue={digits => dispatch(goalActions.setGoalExistingSavings(digits))}
        error={savings.error}
        hint={savings.words ? <InputInfo hideIcon message={savings.words} /> : null}
        bottomMargin={a.mb8}
      />
      <View style={a.px8}>
        <Remark>{labels.existingSavingDescription}</Remark>
      </View>
    </AppLayout>
  );
}
