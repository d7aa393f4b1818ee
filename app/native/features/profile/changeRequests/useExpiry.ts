import {useRef} from 'react';
import {quietly} from '#/services/quietly';
import {useOnMount} from '#/state/hooks';

/**
 * Ends an earlier request as a form opens. The function that it gives is awaited before the form files its own: what has failed
 * is tried once more. If that fails too, the service refuses the new request and says why.
 */
export function useExpiry(expire: () => Promise<unknown>) {
  const hasEnded = useRef<Promise<boolean>>(undefined);
  function begin() {
    hasEnded.current = quietly(expire).then(
      () => true,
      () => false,
    );
    return hasEnded.current;
  }
  useOnMount(() => void begin());
  return async () => {
    if (!(await hasEnded.current)) await begin();
  };
}
