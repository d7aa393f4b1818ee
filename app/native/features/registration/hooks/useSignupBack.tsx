import {useFocusEffect, useNavigation} from '@react-navigation/native';
import type {StackNavigationProp} from '@react-navigation/stack';
import {useLayoutEffect} from 'react';
import {InputClose} from '#/components/icons/InputClose';
import {OverRiddenBackButton} from '#/components/primary/vantile/buttons/OverRiddenBackButton';
import type {Routes} from '#/state/routes';
import {signupBackNavigation, useDeviceBackHandler} from '../backNavigation';

type Options = {
  /** In place of leaving the screen. */
  onBack?: () => void;
  /** Only for the phone's back key, where it does something else than the header. */
  onDeviceBack?: () => void;
  /** A cross in place of the arrow. */
  isClose?: boolean;
};

/** The way back from a registration screen, in its header and on the phone's back key. */
export function useSignupBack({onBack, onDeviceBack = onBack, isClose = false}: Options = {}) {
  const navigation = useNavigation<StackNavigationProp<Routes>>();

  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: () => (
        <OverRiddenBackButton
          {...(isClose && {label: 'Close', icon: <InputClose />})}
          isCustomBackEnabled
          navigateToCustomBack={() => (onBack ? onBack() : signupBackNavigation(navigation))}
        />
      ),
    });
  }, [navigation, onBack, isClose]);

  useFocusEffect(
    useDeviceBackHandler(() => (onDeviceBack ? onDeviceBack() : signupBackNavigation(navigation))),
  );
}
