import {useRef} from 'react';
import {guardPerson} from '#/state/guard';
import {dispatch} from '#/state/store';

export type DelayedDispatch = (action: (send: typeof dispatch) => unknown) => void;

/** Of actions that follow each other within the delay only the last is sent, also when the screen has closed by then. */
export function useDelayedDispatch(delay: number): DelayedDispatch {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  return action => {
    const isSamePerson = guardPerson();
    clearTimeout(timer.current);
    timer.current = setTimeout(() => isSamePerson() && action(dispatch), delay);
  };
}
