import {useLayoutEffect} from 'react';
import {useStackNavigation} from '#/state/hooks';
import {SkipButton} from '../components/SkipButton';

/** Puts "Skip" into the header for as long as there is a handler. */
export function useSkip(onSkip: (() => void) | undefined) {
  const navigation = useStackNavigation();
  useLayoutEffect(() => {
    navigation.setOptions({headerRight: () => onSkip && <SkipButton handleSkipClick={onSkip} />});
  }, [navigation, onSkip]);
}
