import {useState} from 'react';
import {CUSTOM_GOAL_OPTIONS} from '#/features/planner/constants';
import {financialPlanActions} from '#/features/planner/financialVideoPlansSlice';
import {dispatch, useAppSelector} from '#/state/store';

/** `kind` is "retirement" or the key of a kind that can be added; `title` is that of the goal under edit. */
export type Opening = {kind: string; title?: string};
export type GoalSheetState = ReturnType<typeof useGoalSheet>;

/** Which sheet of the goals is open. It is kept by the page, whose list of goals goes while the plan is computed anew. */
export function useGoalSheet() {
  // A closed sheet stays until the next one, to slide away; each turn starts from the stored plan.
  const [sheet, setSheet] = useState<Opening & {turn: number; isOpen: boolean}>({
    kind: '',
    turn: 0,
    isOpen: false,
  });
  const {turn} = sheet;
  const open = (opening: Opening) => setSheet({...opening, turn: turn + 1, isOpen: true});

  // Another card of the page asks for a goal of some kind.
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
