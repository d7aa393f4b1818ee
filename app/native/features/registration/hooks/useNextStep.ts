import {useNavigation, useRoute} from '@react-navigation/native';
import type {StackNavigationProp} from '@react-navigation/stack';
import {useEffect, useEffectEvent} from 'react';
import type {Routes} from '#/state/routes';
import {registrationStepper} from '../steps';
import {forgetTyped} from './useTyped';

/** Opens the step that is due after this screen, once the service has what was filled in here. */
export function useNextStep() {
  const currentNavigation = useNavigation<StackNavigationProp<Routes>>();
  const {name} = useRoute();
  const begin = () => registrationStepper.init({currentRoute: name, currentNavigation});

  const open = useEffectEvent(begin);
  useEffect(() => open(), []);

  return () => {
    forgetTyped(name);
    begin();
    registrationStepper.nextRoute();
  };
}
