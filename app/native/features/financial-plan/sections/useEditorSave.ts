import type {PlanChange} from '#/features/planner/savePlan';
import {useSavePlan} from '#/features/planner/useSavePlan';
import {useOnePress} from '#/state/useGuard';

/** Every editor's save. The editor stays open until the plan is stored, so that a failure loses nothing that was typed. */
export function useEditorSave(logSave: () => void, onSaved: () => void) {
  const {save} = useSavePlan();
  return useOnePress(async (_, change: PlanChange) => {
    logSave();
    if (await save(change)) onSaved();
  });
}
