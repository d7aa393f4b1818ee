import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {KvActionSheet} from '#/components/primary/vantile/sheets/KvActionSheet';
import {CHILD_EDUCATION, CUSTOM_GOAL_OPTIONS, CUSTOM_GOALS} from '#/features/planner/constants';
import {financialPlanActions} from '#/features/planner/financialVideoPlansSlice';
import {getStoredAnswers} from '#/features/planner/plan/answers';
import {dispatch, useAppSelector} from '#/state/store';
import {AddGoalForm} from './AddGoalForm';
import {KidsEducationPlayGround} from './KidsEducationPlayGround';
import {RetirementPlayGround} from './RetirementPlayGround';
import {childOf} from './rules';
import {handleRefreshRequiredSIP, useGoalChanges} from './useGoalChanges';
import type {GoalSheetState} from './useGoalSheet';

const closeChoice = () => dispatch(financialPlanActions.setAddCustomGoalOption(false));

/** The sheets that add, change and close the plan's goals. */
export function GoalSheets({sheet, open, close}: GoalSheetState) {
  const isChoosing = useAppSelector(state => state.financialVideoPlans.showCustomGoalOption);
  const hasTwoKids = useAppSelector(state => getStoredAnswers(state)?.kidsCount?.key === '2');
  const {kind, title, turn, isOpen} = sheet;
  const changes = useGoalChanges(() => {
    close();
    closeChoice();
  });

  return (
    <>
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
        <RetirementPlayGround key={turn} showGoalModal={isOpen} setShowGoalModal={close} />
      )}
      {kind === CHILD_EDUCATION && (
        <KidsEducationPlayGround
          key={turn}
          showKidsGoalModal={isOpen}
          setShowKidsGoalModal={close}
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
          setShowAddGoal={close}
          isEdit={!!title}
          selectedGoal={kind}
          handleSave={changes.saveCustomGoal}
          closeCustomGoal={changes.closeCustomGoal}
        />
      )}
    </>
  );
}
