import {useLayoutEffect} from 'react';
import {useStackNavigation} from '#/state/hooks';
import {SkipButton} from '../components/SkipButton';

/** Shows "Skip" in the header as long as `onSkip` is given. */
export function useSkip(onSkip: (() => void) | undefined) {
  const navigation = useStackNavigation();
  useLayoutEffect(() => {
    navigation.setOptions({headerRight: () => onSkip && <SkipButton handleSkipClick={onSkip} />});
  }, [navigation, onSkip]);
}
