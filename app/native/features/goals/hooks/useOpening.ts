import {useState} from 'react';
import type {IsCurrent} from '#/state/guard';
import {useOnMount} from '#/state/hooks';
import {useGuard} from '#/state/useGuard';

/** Loads the data that a screen needs at the start. `retry` loads it again. */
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
