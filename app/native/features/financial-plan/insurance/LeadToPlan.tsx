import {useOnMount} from '#/state/hooks';
import {useOpenPlan} from '../hooks/useOpenPlan';

/** Stands in for a screen that a link has opened for somebody without a financial plan. */
export function LeadToPlan() {
  useOnMount(useOpenPlan());
  return null;
}
