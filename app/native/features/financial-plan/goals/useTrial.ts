import {useEffect, useEffectEvent, useState} from 'react';
import {DEBOUNCE_DELAY} from '#/features/planner/constants';
import {asPress} from '#/state/presses';
import {useAppSelector} from '#/state/store';
import {useGuard} from '#/state/useGuard';

type Figure = 'retirementPlayGroundSIP' | 'childPlayGroundSIP' | 'customGoalSIP';
export type Asked = Promise<{meta: {requestStatus: 'fulfilled' | 'rejected'}}>;
export type Trial = ReturnType<typeof useTrial>;

/**
 * Computes what the plan would need with the values in a sheet, without saving anything. It waits until
 * nothing has changed for a moment. `inputs` is a text made of all values; it is empty while one of them is
 * invalid.
 */
export function useTrial(figure: Figure, inputs: string, ask: () => Asked | undefined) {
  const amount = useAppSelector(({financialVideoPlans: plan}) => plan[figure] ?? plan.requiredSIP);
  const isUnsettled = useAppSelector(state => state.financialVideoPlans.isSkeletonLoading);
  const [hasFailed, setFailed] = useState(false);
  const guard = useGuard({inBackground: true});

  async function request() {
    const isCurrent = guard.begin();
    setFailed(false);
    const result = await asPress(async () => ask());
    if (isCurrent()) setFailed(result?.meta.requestStatus === 'rejected');
  }

  const requestNow = useEffectEvent(request);
  useEffect(() => {
    if (!inputs) return;
    const timer = setTimeout(() => requestNow(), DEBOUNCE_DELAY);
    return () => clearTimeout(timer);
  }, [inputs]);

  return {amount, isLoading: isUnsettled && !hasFailed, hasFailed, retry: () => void (inputs && request())};
}
