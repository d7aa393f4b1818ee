import {useFocusEffect, useNavigation} from '@react-navigation/native';
import type {StackNavigationProp} from '@react-navigation/stack';
import {type EffectCallback, useCallback, useEffect, useEffectEvent} from 'react';
import type {Routes} from './routes';

/** Runs once, as the component appears; what it returns runs as it goes. */
export function useOnMount(effect: EffectCallback) {
  const run = useEffectEvent(effect);
  useEffect(() => run(), []);
}

/** Runs each time the screen comes to the front, with the values of that moment; what it returns runs as it leaves. */
export function useOnFocus(effect: EffectCallback) {
  'use no memo'; // The compiler takes an effect's event for a value that changes.
  const run = useEffectEvent(effect);
  useFocusEffect(useCallback(() => run(), []));
}

export const useStackNavigation = () => useNavigation<StackNavigationProp<Routes>>();
