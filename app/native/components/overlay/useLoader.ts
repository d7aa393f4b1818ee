import {useEffect, useEffectEvent} from 'react';
import {loadingActions} from '#/state/loaderSlice';
import {dispatch, useAppDispatch} from '#/state/store';

type Cover = Exclude<Parameters<typeof loadingActions.showLoader>[0], string>;
type Message = Cover['message'];

let raised = 0;

function raise(send: typeof dispatch, cover: Cover) {
  raised += 1;
  const owner = raised;
  send(loadingActions.showLoader({...cover, owner}));
  return () => void send(loadingActions.releaseLoader(owner));
}

/**
 * Shows the loader, and gives the function that hides it again, unless somebody else has shown it since. For a wait that is
 * no promise.
 */
export const raiseLoader = (message: Message = '') => raise(dispatch, {message});

/** Covers the screen until the work has ended, well or badly. */
export const withLoader = <Result>(work: Promise<Result>, message: Message = '') =>
  work.finally(raiseLoader(message));

/** Covers the screen while `isLoading` and the component is there. The message is the one that it had when the cover appeared. */
export function useLoader(isLoading: boolean, message: Message = '', timer = 0, showTimer = false) {
  const send = useAppDispatch();
  const follow = useEffectEvent((loading: boolean) => {
    if (loading) return raise(send, {message, timer, showTimer});
    send(loadingActions.hideLoader());
  });
  useEffect(() => follow(isLoading), [isLoading]);
}
