import {useState} from 'react';
import type {IsCurrent} from '#/state/guard';
import {useOnMount} from '#/state/hooks';
import {useGuard} from '#/state/useGuard';

/** Loads what a screen opens with; `retry` loads it again. */
export function useOpening<Result>(load: (isCurrent: IsCurrent) => Promise<Result>) {
  const guard = useGuard({inBackground: true});
  const [outcome, setOutcome] = useState<{result: Result}>();

  async function run() {
    const isCurrent = guard.begin();
    const result = await load(isCurrent);
    if (isCurrent()) setOutcome({result});
  }
  useOnMount(() => void run());

  return {
    result: outcome?.result,
    isLoading: !outcome,
    retry() {
      setOutcome(undefined);
      run();
    },
  };
}
