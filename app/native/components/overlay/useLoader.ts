import {useEffect, useEffectEvent} from 'react';
import {loadingActions} from '#/state/loaderSlice';
import {useAppDispatch} from '#/state/store';

type Message = Exclude<Parameters<typeof loadingActions.showLoader>[0], string>['message'];

/** Covers the screen while `isLoading`; what the cover says is settled as it shows. */
export function useLoader(isLoading: boolean, message: Message = '', timer = 0, showTimer = false) {
  const dispatch = useAppDispatch();
  const follow = useEffectEvent((loading: boolean) => {
    dispatch(loading ? loadingActions.showLoader({message, timer, showTimer}) : loadingActions.hideLoader());
  });
  useEffect(() => follow(isLoading), [isLoading]);
}
