import {useNavigation, useRoute} from '@react-navigation/native';
import type {StackNavigationProp} from '@react-navigation/stack';
import type {Routes} from '#/state/routes';
import {registrationStepper} from './steps';

/** Opens the step that is due after this screen, once the service has what was filled in here. */
export function useNextStep() {
  const currentNavigation = useNavigation<StackNavigationProp<Routes>>();
  const {name} = useRoute();
  return () => {
    registrationStepper.init({currentRoute: name, currentNavigation});
    registrationStepper.nextRoute();
  };
}
