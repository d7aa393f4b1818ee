import type {PlanChange} from '#/features/planner/savePlan';
import {useSavePlan} from '#/features/planner/useSavePlan';
import {useOnePress} from '#/state/useGuard';

/** Saves an editor's changes. The editor stays open until the plan is stored, so that nothing typed is lost if that fails. */
export function useEditorSave(logSave: () => void, onSaved: () => void) {
  const {save} = useSavePlan();
  return useOnePress(async (_, change: PlanChange) => {
    logSave();
    if (await save(change)) onSaved();
  });
}
