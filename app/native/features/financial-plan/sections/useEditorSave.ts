import type {PlanChange} from '#/features/planner/savePlan';
import {useOnePress} from '#/state/useGuard';
import {useSavePlan} from '../hooks/useSavePlan';

/** Saves an editor's changes. The editor stays open until the plan is stored, so that nothing typed is lost if that fails. */
export function useEditorSave(logSave: () => void, onSaved: () => void) {
  const {save} = useSavePlan();
  return useOnePress(async (_, change: PlanChange) => {
    logSave();
    if (await save(change)) onSaved();
  });
}
