import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {FieldHeading} from '#/components/primary/vantile/inputs/FieldHeading';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {KvStepSlider} from '#/components/primary/vantile/sliders/KvStepSlider';
import {sliderNumber} from '#/components/primary/vantile/sliders/SliderContainer';
import {firstMember} from '#/domain/members';
import {
  DEFAULT_EXPENSE_AFTER_RETIRE,
  DEFAULT_PLAN_RETIRE_UNTIL,
  DEFAULT_RETIRE_AGE,
  EXPENSE_HINTS,
  PLAN_RETIRE_UNTIL,
  POSSIBILITY_HELPER_CASES,
  TRACK_EXPENSES,
} from '#/features/planner/constants';
import {getRecommendedSIPAmountPlayGround} from '#/features/planner/financialVideoPlansSlice';
import {calculateCurrentAge, retirementAgeError, typedYears} from '#/features/planner/plan/ages';
import {getStoredAnswers} from '#/features/planner/plan/answers';
import {getGoalType} from '#/features/planner/plan/goalKinds';
import {getPossibilityPayloadAndUpdatedFormData} from '#/features/planner/plan/request';
import type {PlanAnswers} from '#/features/planner/records';
import {dismissKeyboard} from '#/platform/keyboard';
import {dispatch, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {financialPlanEvents} from '../events';
import {useSavePlan} from '../hooks/useSavePlan';
import {Assumptions} from './Assumptions';
import {GoalSheet} from './GoalSheet';
import {useTrial} from './useTrial';

type Props = {showGoalModal: boolean; setShowGoalModal: (isShown: boolean) => void};

const hints: Record<number, string> = {50: EXPENSE_HINTS.value50, 100: EXPENSE_HINTS.value100};

/** Tries out other values for the retirement, and saves them. Created anew each time it opens. */
export function RetirementPlayGround({showGoalModal, setShowGoalModal}: Props) {
  const stored = useAppSelector(getStoredAnswers);
  const birth = useAppSelector(state => firstMember(state)?.date_of_birth);
  const goal = useAppSelector(state =>
    state.financialVideoPlans.goalDetails.find(({title}) => getGoalType(title) === 'retirement'),
  );
  const plannedAge = String(stored?.retirement?.key || DEFAULT_RETIRE_AGE);
  const [opened] = useState({
    age: plannedAge,
    until: Number(stored?.planRetireUntil ?? DEFAULT_PLAN_RETIRE_UNTIL),
    expenses: Number(stored?.expenseAfterRetire ?? DEFAULT_EXPENSE_AFTER_RETIRE),
  });
  const [changed, setChanged] = useState<Partial<typeof opened>>({});
  const change = (fields: typeof changed) => setChanged(before => ({...before, ...fields}));
  const {age, until, expenses} = {...opened, ...changed};
  const [hint, setHint] = useState('');
  const plan = useSavePlan();

  // The planned age is always valid: somebody who has reached it can still change everything else.
  const error = age === plannedAge ? '' : retirementAgeError(age, calculateCurrentAge(birth) ?? 0);
  const isValid = !!age && !error;
  const years = String(Number(age));
  // Only what was changed here: the rest may have been changed on another phone.
  const newFormData: PlanAnswers = {
    ...('age' in changed && {retirement: {key: years, label: years, subLabel: ''}}),
    ...('until' in changed && {planRetireUntil: until}),
    ...('expenses' in changed && {expenseAfterRetire: expenses}),
  };

  const inputs = showGoalModal && isValid ? `${age} ${until} ${expenses}` : '';
  const trial = useTrial('retirementPlayGroundSIP', inputs, () => {
    const type = POSSIBILITY_HELPER_CASES.PLAYGROUNDS;
    const {api_payload} = getPossibilityPayloadAndUpdatedFormData({type, newFormData});
    return dispatch(getRecommendedSIPAmountPlayGround(api_payload));
  });

  const [save, isSaving] = useOnePress(async isCurrent => {
    dismissKeyboard();
    financialPlanEvents.onClick.playgroundPlanSave({financial_plan_goal: 'retirement'});
    if ((await plan.save({newFormData})) && isCurrent()) setShowGoalModal(false);
  });

  // The sliders also report their value when they are first shown.
  const moveEnd = (age: number) => age !== until && change({until: age});
  function moveExpenses(share: number) {
    if (share === expenses) return;
    change({expenses: share});
    setHint(hints[share] ?? EXPENSE_HINTS.value75);
  }

  return (
    <GoalSheet
      open={showGoalModal}
      onDismiss={() => setShowGoalModal(false)}
      title="My Retirement"
      goal={goal}
      trial={trial}
      save={{
        testID: 'button-save-retirement-plan',
        disabled: !isValid || (trial.isLoading && !isSaving),
        isLoading: isSaving,
        onPress: () => save(),
      }}
    >
      <KvInputBox
        label="I would like to retire at"
        testID="retire-at-input"
        showContainerBorder
        keyboardType="number-pad"
        maxLength={3}
        value={age}
        onChangeValue={text => change({age: typedYears(text, age)})}
        isError={!!error}
        suggestMsg={
          <>
            {!!error && <InputInfo message={error} />}
            <InputInfo hideIcon message="Most people retire at 60" />
          </>
        }
      />
      <View style={a.mb20}>
        <FieldHeading>I need to support myself till</FieldHeading>
        <KvStepSlider
          label="I need to support myself till"
          testID="slider-retirement-support-duration"
          borderColor={a.borderGray200}
          minimumValue={75}
          maximumValue={100}
          step={5}
          trackMarks={PLAN_RETIRE_UNTIL}
          suffix=" Y"
          sliderValue={until}
          setSliderValue={value => moveEnd(sliderNumber(value))}
        />
        <InputInfo hideIcon message="90 is a safe bet. To be more conservative increase it to 100" />
      </View>
      <View style={a.mb16}>
        <FieldHeading>My expenses after retirement</FieldHeading>
        <View style={[a.mtn16, a.mb12]}>
          <InputInfo hideIcon message="Your estimated expenses post retirement as compared to today" />
        </View>
        <KvStepSlider
          label="My expenses after retirement"
          testID="slider-retirement-expense-duration"
          borderColor={a.borderGray200}
          minimumValue={50}
          maximumValue={100}
          step={25}
          trackMarks={TRACK_EXPENSES}
          suffix=" %"
          sliderValue={expenses}
          setSliderValue={value => moveExpenses(sliderNumber(value))}
        />
        {!!hint && <InputInfo hideIcon message={hint} />}
      </View>
      <Assumptions />
    </GoalSheet>
  );
}
