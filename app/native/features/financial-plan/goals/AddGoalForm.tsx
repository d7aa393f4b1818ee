import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {AmountField} from '#/components/primary/vantile/inputs/AmountField';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';
import {inWordsNumber} from '#/domain/amounts';
import {CURRENT_YEAR, POSSIBILITY_HELPER_CASES} from '#/features/planner/constants';
import {getRecommendedSIPAmountCustomGoals} from '#/features/planner/financialVideoPlansSlice';
import {typedYears} from '#/features/planner/plan/ages';
import {mapPlaceHolderForCustomGoal, mapSuffixForCustomGoal} from '#/features/planner/plan/goalKinds';
import {getPossibilityPayloadAndUpdatedFormData} from '#/features/planner/plan/request';
import {type CustomGoalDetails, newGoalId} from '#/features/planner/plan/requestGoals';
import {useOnMount} from '#/state/hooks';
import {dispatch, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {financialPlanEvents} from '../events';
import {GoalSheet} from './GoalSheet';
import {
  customGoalFields,
  customGoalTitle,
  goalAmountError,
  goalNameError,
  goalYearsError,
  isName,
} from './rules';
import {useTrial} from './useTrial';

type Props = {
  showAddGoal: boolean;
  setShowAddGoal: (isShown: boolean) => void;
  /** Changes the selected goal instead of adding one. */
  isEdit?: boolean;
  /** The key of the goal's kind. */
  selectedGoal: string;
  handleSave: (goal: CustomGoalDetails) => Promise<unknown>;
  closeCustomGoal: (id?: number) => Promise<unknown>;
};

const BLANK = {name: '', amount: 0, years: ''};

/** Adds, changes or closes a goal that the investor has named. Created anew each time it opens. */
export function AddGoalForm({
  showAddGoal,
  setShowAddGoal,
  isEdit = false,
  selectedGoal,
  handleSave,
  closeCustomGoal,
}: Props) {
  const stored = useAppSelector(state => state.form.customGoalDetail);
  const result = useAppSelector(state =>
    state.financialVideoPlans.goalDetails.find(({id}) => id === stored.id),
  );
  const [newId] = useState(newGoalId);
  const [typed, setTyped] = useState<Partial<typeof BLANK>>(isEdit ? customGoalFields(stored) : {});
  const {name, amount, years} = {...BLANK, ...typed};
  const change = (fields: typeof typed) => setTyped({...typed, ...fields});
  useOnMount(() => void financialPlanEvents.onLoad.financialPlanAddCustomGoalPV());

  const nameError = goalNameError(name);
  // Show an error only after something was typed into the field.
  const amountError = 'amount' in typed ? goalAmountError(amount) : '';
  const yearsError = 'years' in typed ? goalYearsError(years) : '';
  const hasFigures = !goalAmountError(amount) && !goalYearsError(years);
  const goalEndDate = CURRENT_YEAR + Number(years);
  const figures = {isEditFlow: isEdit, id: stored.id, newId, customGoalAmount: amount, goalEndDate};

  const trial = useTrial(
    'customGoalSIP',
    showAddGoal && isEdit && hasFigures ? `${amount} ${years}` : '',
    () => {
      const {api_payload} = getPossibilityPayloadAndUpdatedFormData({
        type: POSSIBILITY_HELPER_CASES.ADD_CUSTOM_GOALS,
        otherFilters: {isCustomGoalFlow: true, customGoalDetails: {...figures, title: stored.title}},
      });
      return dispatch(getRecommendedSIPAmountCustomGoals(api_payload));
    },
  );

  const [save, isSaving] = useOnePress(() => {
    financialPlanEvents.onClick.playgroundPlanSave({financial_plan_goal: selectedGoal});
    return handleSave({...figures, title: customGoalTitle(name, selectedGoal)});
  });
  const [close, isClosing] = useOnePress(() => closeCustomGoal(stored.id));

  const askToClose = () =>
    KvAlert({
      title: '',
      message: `This will delete "${stored.title.trim()}" goal. Confirm changes?`,
      rejectText: 'Back',
      acceptText: 'Confirm',
      handleAccept: close,
    });

  return (
    <GoalSheet
      open={showAddGoal}
      onDismiss={() => setShowAddGoal(false)}
      title={isEdit ? `${stored.title} ` : 'Add new goal'}
      titleTestID="add-custom-goal-heading"
      goal={isEdit ? result : undefined}
      trial={isEdit ? trial : undefined}
      save={{
        testID: 'button-custom-goal-save',
        disabled: !!nameError || !name.trim() || !hasFigures || isClosing,
        isLoading: isSaving,
        onPress: () => save(),
      }}
    >
      <KvInputBox
        label="Plan for"
        testID="textinput-planfor"
        showContainerBorder
        value={name}
        onChangeValue={text => isName(text) && change({name: text})}
        placeholder={mapPlaceHolderForCustomGoal(selectedGoal)}
        suffix={mapSuffixForCustomGoal(selectedGoal)}
        isError={!!nameError}
        suggestMsg={!!nameError && <InputInfo message={nameError} />}
      />
      <AmountField
        label="Goal amount"
        testID="textinput-custom-goal-amount"
        showContainerBorder
        placeholder="Enter goal amount"
        value={amount}
        onChangeValue={digits => change({amount: Number(digits)})}
        error={amountError}
        hint={amount > 0 && <InWords amount={amount} />}
      />
      <KvInputBox
        label="I would like to achieve my goal in"
        testID="textinput-goalYear"
        showContainerBorder
        placeholder="Enter number of years"
        suffix="years"
        keyboardType="numeric"
        maxLength={3}
        value={years}
        onChangeValue={text => change({years: typedYears(text, years)})}
        isError={!!yearsError}
        suggestMsg={
          <>
            {!!yearsError && <InputInfo message={yearsError} />}
            <InputInfo hideIcon message={`By the year ${goalEndDate}`} />
          </>
        }
      />
      {isEdit && (
        <KvButton
          variant="dangerLight"
          testID="button-custom-close-goal"
          additionalStyles={a.mb8}
          disabled={isSaving}
          isLoading={isClosing}
          onPress={askToClose}
        >
          Close Goal
        </KvButton>
      )}
    </GoalSheet>
  );
}

function InWords({amount}: {amount: number}) {
  const words = inWordsNumber(amount) ?? '';
  return (
    <View testID="goal-amount-in-words">
      <InputInfo hideIcon message={words.charAt(0).toUpperCase() + words.slice(1)} />
    </View>
  );
}
