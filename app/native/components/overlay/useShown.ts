import {useEffect, useEffectEvent, useRef, useState} from 'react';

/**
 * A sheet follows `open`, and may also be closed by a finger or a key. `onDismiss` is called after every closing, whoever
 * caused it.
 */
export function useShown(open: boolean, onDismiss: () => void) {
  const [isClosed, setClosed] = useState(false);
  if (!open && isClosed) setClosed(false);

  const isShown = open && !isClosed;
  const wasShown = useRef(isShown);
  const report = useEffectEvent(onDismiss);
  useEffect(() => {
    if (wasShown.current && !isShown) report();
    wasShown.current = isShown;
  }, [isShown]);
  return {isShown, close: () => setClosed(true)};
}
