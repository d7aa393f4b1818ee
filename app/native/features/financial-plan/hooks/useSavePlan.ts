import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {PLAN_NOT_SAVED, savePlan, savePlanWithoutGoal} from '#/features/planner/savePlan';
import {guardPerson} from '#/state/guard';

/** The plan's saves for a screen: a failed one is told by a toast, also when its sheet has closed meanwhile. */
export function useSavePlan() {
  const showToast = useToast();
  const told = async (save: Promise<boolean>) => {
    const isSamePerson = guardPerson();
    const isSaved = await save;
    if (!isSaved && isSamePerson()) showToast({message: PLAN_NOT_SAVED});
    return isSaved;
  };
  return {
    save: (...change: Parameters<typeof savePlan>) => told(savePlan(...change)),
    closeGoal: (id: number) => told(savePlanWithoutGoal(id)),
  };
}
