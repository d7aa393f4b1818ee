import {useEffect, useEffectEvent, useState} from 'react';

type Ask = () => Promise<{meta: {requestStatus: 'fulfilled' | 'rejected'}}>;

/** Loads a list if it is missing. An empty answer isn't requested again, and a failed request only by `retry`. */
export function useAsked(isMissing: boolean, ask: Ask) {
  const [outcome, setOutcome] = useState<'fulfilled' | 'rejected'>();
  async function retry() {
    setOutcome(undefined);
    setOutcome((await ask()).meta.requestStatus);
  }
  const begin = useEffectEvent(retry);
  useEffect(() => {
    if (isMissing) begin();
  }, [isMissing]);
  return {isWaiting: isMissing && !outcome, hasFailed: isMissing && outcome === 'rejected', retry};
}
