import {NavigationContext} from '@react-navigation/native';
import {use, useEffect} from 'react';
import {announce, tellsNewScreens} from '#/platform/announce';

/** The title that each open screen showed last. */
const lastTitles = new WeakMap<object, string>();

/** Has the screen reader tell the title of a wizard's next step, and of a new screen where nothing else does. */
export function useNextTitle(title = '') {
  const navigation = use(NavigationContext);
  useEffect(() => {
    if (!navigation || !title) return;
    const last = lastTitles.get(navigation);
    lastTitles.set(navigation, title);
    const isNew = last ? last !== title : !tellsNewScreens;
    if (isNew && navigation.isFocused()) announce(title);
  }, [navigation, title]);
}
