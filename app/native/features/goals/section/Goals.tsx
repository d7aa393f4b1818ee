import {useState} from 'react';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {KvActionSheet} from '#/components/primary/vantile/sheets/KvActionSheet';
import {financialPlanEvents} from '#/features/financial-plan/events';
import {CHILD_EDUCATION, CUSTOM, CUSTOM_GOAL_OPTIONS, CUSTOM_GOALS} from '#/features/planner/constants';
import {financialPlanActions} from '#/features/planner/financialVideoPlansSlice';
import {formActions} from '#/features/planner/formSlice';
import {getStoredAnswers} from '#/features/planner/plan/answers';
import {isMissed} from '#/features/planner/plan/goalCover';
import {getGoalType} from '#/features/planner/plan/goalKinds';
import {constructCustomGoals} from '#/features/planner/plan/requestGoals';
import type {GoalResult} from '#/features/planner/records';
import {dispatch, getState, useAppSelector} from '#/state/store';
import {AddGoalForm} from './AddGoalForm';
import {GoalList} from './GoalList';
import {KidsEducationPlayGround} from './KidsEducationPlayGround';
import {RetirementPlayGround} from './RetirementPlayGround';
import {childOf, kindOfCustomGoal} from './rules';
import {handleRefreshRequiredSIP, useGoalChanges} from './useGoalChanges';

type Props = {
  /** 0 when no further SIP can help. */
  requiredSIPAmount: number;
  /** The page says so itself. */
  showOnlyFpSuccessCard: boolean;
};

/** `kind` is "retirement" or the key of a kind that can be added; `title` is that of the goal under edit. */
type Opening = {kind: string; title?: string};

const closeChoice = () => dispatch(financialPlanActions.setAddCustomGoalOption(false));

/** The plan's goals, and the sheets that add, change and close them. */
export function Goals({requiredSIPAmount, showOnlyFpSuccessCard}: Props) {
  const goals = useAppSelector(state => state.financialVideoPlans.goalDetails);
  const isChoosing = useAppSelector(state => state.financialVideoPlans.showCustomGoalOption);
  const requested = useAppSelector(state => state.financialVideoPlans.addGoalSelectedOption);
  const hasTwoKids = useAppSelector(state => getStoredAnswers(state)?.kidsCount?.key === '2');
  // A closed sheet stays until the next one, to slide away; each turn starts from the stored plan.
  const [sheet, setSheet] = useState<Opening & {turn: number; isOpen: boolean}>({
    kind: '',
    turn: 0,
    isOpen: false,
  });
  const {kind, title, turn, isOpen} = sheet;
  const open = (opening: Opening) => setSheet({...opening, turn: turn + 1, isOpen: true});

  function closeSheet() {
    setSheet(shown => (shown.turn === turn ? {...shown, isOpen: false} : shown));
    dispatch(financialPlanActions.setCustomGoalOption(''));
  }

  const changes = useGoalChanges(() => {
    closeSheet();
    closeChoice();
  });

  // Another card of the page asks for a goal of some kind.
  const [followed, setFollowed] = useState('');
  if (requested !== followed) {
    setFollowed(requested);
    const option = CUSTOM_GOAL_OPTIONS.find(({key}) => key.toLowerCase() === requested);
    if (option) open({kind: option.key});
  }

  function add() {
    dispatch(financialPlanActions.setAddCustomGoalOption(true));
    financialPlanEvents.onClick.financialPlanAddFPGoalClick({cta_location: 'In Page'});
  }

  function edit(goal: GoalResult) {
    const type = getGoalType(goal.title);
    financialPlanEvents.onClick.exploreGoalClick({financial_plan_goal: type});
    if (type !== CUSTOM) return open({kind: type, title: goal.title});
    const stored = constructCustomGoals(getState()).find(({id}) => id === goal.id);
    if (!stored) return;
    dispatch(formActions.setCustomGoalDetails(stored));
    open({kind: kindOfCustomGoal(goal.title), title: goal.title});
  }

  return (
    <>
      <GoalList
        goals={goals}
        areAllCovered={
          goals.length > 0 && requiredSIPAmount === 0 && !goals.some(isMissed) && !showOnlyFpSuccessCard
        }
        onAdd={add}
        onOpen={edit}
      />
      <KvActionSheet
        open={isChoosing}
        onClose={closeChoice}
        headerText="Choose a Goal"
        footer={{text: 'Cancel', buttonVariant: 'secondary', onPress: closeChoice}}
      >
        <KvRadioGroup
          options={CUSTOM_GOAL_OPTIONS.filter(({key}) => !(hasTwoKids && key === CHILD_EDUCATION))}
          selectedOption={isOpen ? {key: kind} : null}
          onClickHandler={({key}) => open({kind: key})}
        />
      </KvActionSheet>
      {kind === 'retirement' && (
        <RetirementPlayGround key={turn} showGoalModal={isOpen} setShowGoalModal={closeSheet} />
      )}
      {kind === CHILD_EDUCATION && (
        <KidsEducationPlayGround
          key={turn}
          showKidsGoalModal={isOpen}
          setShowKidsGoalModal={closeSheet}
          planningChild={childOf(title ?? '')}
          educationGoalTitle={title ?? ''}
          isNewChildGoal={!title}
          handleRefreshRequiredSIP={handleRefreshRequiredSIP}
          handleSave={child => changes.saveChild(child, !title)}
        />
      )}
      {CUSTOM_GOALS.includes(kind) && (
        <AddGoalForm
          key={turn}
          showAddGoal={isOpen}
          setShowAddGoal={closeSheet}
          isEdit={!!title}
          selectedGoal={kind}
          handleSave={changes.saveCustomGoal}
          closeCustomGoal={changes.closeCustomGoal}
        />
      )}
    </>
  );
}
