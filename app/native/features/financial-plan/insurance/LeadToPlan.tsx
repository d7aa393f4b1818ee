import {useOnMount} from '#/state/hooks';
import {useOpenPlan} from '../hooks/useOpenPlan';

/** Opens the plan's tab. Drawn instead of a screen that a link has opened for somebody without a financial plan. */
export function LeadToPlan() {
  useOnMount(useOpenPlan());
  return null;
}
