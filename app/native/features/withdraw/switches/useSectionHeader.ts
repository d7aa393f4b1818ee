import {useLayoutEffect} from 'react';
import {header} from '#/components/header';
import {useStepBack} from '#/components/useStepBack';
import {useIsAssisted} from '#/services/experiments';
import {useStackNavigation} from '#/state/hooks';

/** Sets the header of the set-up's sections. Returns what keeps its title there, for `customNavigationOptions`. */
export function useSectionHeader(title: string, onBack: () => void) {
  const navigation = useStackNavigation();
  useLayoutEffect(
    () => navigation.setOptions(header({right: 'help', headerBackground: undefined})),
    [navigation],
  );
  // The assisted channel's plan step leads straight back here: a phone without a back key needs the swipe.
  useStepBack({onBack, onDeviceBack: 'leave', canSwipe: useIsAssisted()});
  return {headerTitle: title};
}
