import {NavigationContext} from '@react-navigation/native';
import {useContext, useEffect, useRef, useState} from 'react';
import {createAttempts, type IsCurrent} from './guard';

/** Tells whether the component's screen is in front. Outside the navigators it always is. */
function useIsInFront() {
  const navigation = useContext(NavigationContext);
  return () => navigation?.isFocused() ?? true;
}

/**
 * `const isCurrent = guard.begin()` holds for the same person and the latest attempt, while the component is there and
 * its screen in front. `inBackground` is for loads, whose answer is still wanted under another screen.
 */
export function useGuard({inBackground = false} = {}) {
  const isInFront = useIsInFront();
  const [attempts] = useState(() => createAttempts());
  const isGone = useRef(false);
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
    };
  }, []);
  return {
    begin: (): IsCurrent => {
      const isLatest = attempts.begin();
      return () => isLatest() && !isGone.current && (inBackground || isInFront());
    },
    cancel: attempts.cancel,
  };
}

/**
 * For a press that creates, changes or pays: `const [pay, isPaying] = useOnePress(async isCurrent => …)`. It is busy
 * from the press on. Further presses do nothing until the work has ended, nor on a screen that is already leaving.
 */
export function useOnePress<Values extends unknown[]>(
  work: (isCurrent: IsCurrent, ...values: Values) => Promise<unknown>,
) {
  const guard = useGuard();
  const isInFront = useIsInFront();
  // `isBusy` changes only with the next drawing, too late to stop a second press in the same frame.
  const isRunning = useRef(false);
  const [isBusy, setIsBusy] = useState(false);
  const press = async (...values: Values) => {
    if (isRunning.current || !isInFront()) return;
    isRunning.current = true;
    setIsBusy(true);
    const run = async () => work(guard.begin(), ...values);
    await run().finally(() => {
      isRunning.current = false;
      setIsBusy(false);
    });
  };
  return [press, isBusy] as const;
}
