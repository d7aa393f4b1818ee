import {useState} from 'react';
import {CUSTOM_GOAL_OPTIONS} from '#/features/planner/constants';
import {financialPlanActions} from '#/features/planner/financialVideoPlansSlice';
import {dispatch, useAppSelector} from '#/state/store';

/** `kind` is "retirement", or the key of another kind of goal; `title` is the goal to change. */
export type Opening = {kind: string; title?: string};
export type GoalSheetState = ReturnType<typeof useGoalSheet>;

/** Which of the goals' sheets is open. The page holds this, because its list of goals disappears while the plan is computed. */
export function useGoalSheet() {
  // After closing, the sheet's content is kept until it has slid away. Each new `turn` starts from the saved plan.
  const [sheet, setSheet] = useState<Opening & {turn: number; isOpen: boolean}>({
    kind: '',
    turn: 0,
    isOpen: false,
  });
  const {turn} = sheet;
  const open = (opening: Opening) => setSheet({...opening, turn: turn + 1, isOpen: true});

  // Another card on the page may ask to add a goal of this kind.
  const requested = useAppSelector(state => state.financialVideoPlans.addGoalSelectedOption);
  const [followed, setFollowed] = useState('');
  if (requested !== followed) {
    setFollowed(requested);
    const option = CUSTOM_GOAL_OPTIONS.find(({key}) => key.toLowerCase() === requested);
    if (option) open({kind: option.key});
  }

  return {
    sheet,
    open,
    close() {
      setSheet(shown => (shown.turn === turn ? {...shown, isOpen: false} : shown));
      dispatch(financialPlanActions.setCustomGoalOption(''));
    },
  };
}
