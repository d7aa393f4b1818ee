import {useRoute} from '@react-navigation/native';
import {useEffect, useEffectEvent, useState} from 'react';
import {useStackNavigation} from '#/state/hooks';
import {getMemberId} from '../readers';
import {registrationStepper} from '../steps';
import {forgetTyped, ownerOfForms} from './useTyped';

/** Opens the step that is due after this screen, once the service has what was filled in here. */
export function useNextStep() {
  const currentNavigation = useStackNavigation();
  const {name} = useRoute();
  const [owner] = useState(ownerOfForms);
  const begin = () => registrationStepper.init({currentRoute: name, currentNavigation});

  const open = useEffectEvent(begin);
  useEffect(() => open(), []);

  return () => {
    forgetTyped(name, owner);
    // Whoever has gone elsewhere in the meantime isn't brought back.
    if (!currentNavigation.isFocused()) return;
    // A link has opened this screen: the registration is still to begin, for the investor themselves.
    if (!getMemberId()) return currentNavigation.replace('complete_registration');
    begin();
    registrationStepper.nextRoute();
  };
}
