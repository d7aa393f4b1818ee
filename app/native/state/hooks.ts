import {useFocusEffect, useNavigation} from '@react-navigation/native';
import type {StackNavigationProp} from '@react-navigation/stack';
import {type EffectCallback, useCallback, useEffect, useEffectEvent} from 'react';
import type {Routes} from './routes';

/** Runs once, when the component mounts. The function it returns runs on unmount. */
export function useOnMount(effect: EffectCallback) {
  const run = useEffectEvent(effect);
  useEffect(() => run(), []);
}

/** Runs each time the screen comes to the front, with that moment's values. What it returns runs when the screen loses focus. */
export function useOnFocus(effect: EffectCallback) {
  'use no memo'; // The compiler would treat the effect event as a value that changes.
  const run = useEffectEvent(effect);
  useFocusEffect(useCallback(() => run(), []));
}

export const useStackNavigation = () => useNavigation<StackNavigationProp<Routes>>();
