import {useLayoutEffect} from 'react';
import {header} from '#/components/header';
import {useStepBack} from '#/components/useStepBack';
import {useStackNavigation} from '#/state/hooks';

/** The header of the set-up's sections. Gives what keeps its title there, for `customNavigationOptions`. */
export function useSectionHeader(title: string, onBack: () => void) {
  const navigation = useStackNavigation();
  useLayoutEffect(
    () => navigation.setOptions(header({right: 'help', headerBackground: undefined})),
    [navigation],
  );
  useStepBack({onBack, onDeviceBack: 'leave'});
  return {headerTitle: title};
}
