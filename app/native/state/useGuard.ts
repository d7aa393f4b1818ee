import {NavigationContext} from '@react-navigation/native';
import {useContext, useEffect, useRef, useState} from 'react';
import {createAttempts, type IsCurrent} from './guard';
import {asPress} from './presses';

/** The component's screen. Outside the navigators it always is in front. */
function useOwnScreen() {
  const navigation = useContext(NavigationContext);
  const isInFront = () => navigation?.isFocused() ?? true;
  /** Resolves once the screen is in front: at once, or when the investor comes back to it. */
  const comesToFront = () =>
    new Promise<void>(resolve => {
      if (isInFront()) return resolve();
      const stop = navigation?.addListener('focus', () => {
        stop?.();
        resolve();
      });
    });
  return {isInFront, comesToFront};
}

/**
 * `const isCurrent = guard.begin()` holds for the same person and the latest attempt, while the component is there and
 * its screen in front. `inBackground` is for loads, whose answer is still wanted under another screen.
 */
export function useGuard({inBackground = false} = {}) {
  const {isInFront} = useOwnScreen();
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
 *
 * What the screen does once the work has succeeded, as to close, the work returns as a function: if a link has covered the
 * screen meanwhile, that waits for the investor to come back, and so does the next press. Not for a screen with
 * `useLoader(isBusy)`: the loader would lie over the page that covers it.
 */
export function useOnePress<Values extends unknown[]>(
  work: (isCurrent: IsCurrent, ...values: Values) => Promise<unknown>,
) {
  const guard = useGuard();
  const {isInFront, comesToFront} = useOwnScreen();
  // `isBusy` changes only with the next drawing, too late to stop a second press in the same frame.
  const isRunning = useRef(false);
  const [isBusy, setIsBusy] = useState(false);
  const press = async (...values: Values) => {
    if (isRunning.current || !isInFront()) return;
    isRunning.current = true;
    setIsBusy(true);
    const run = async () => {
      const isCurrent = guard.begin();
      const goOn = await asPress(async () => work(isCurrent, ...values));
      if (typeof goOn !== 'function') return;
      await comesToFront();
      if (isCurrent()) await goOn();
    };
    await run().finally(() => {
      isRunning.current = false;
      setIsBusy(false);
    });
  };
  return [press, isBusy] as const;
}
