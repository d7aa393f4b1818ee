import {NavigationContext} from '@react-navigation/native';
import {use, useEffect} from 'react';
import {announce} from '#/platform/announce';

/** The title that each open screen showed last. */
const lastTitles = new WeakMap<object, string>();

/** Has the screen reader tell the title of a wizard's next step: unlike a new screen, nothing else tells of it. */
export function useNextTitle(title = '') {
  const navigation = use(NavigationContext);
  useEffect(() => {
    if (!navigation || !title) return;
    const last = lastTitles.get(navigation);
    lastTitles.set(navigation, title);
    if (last && last !== title && navigation.isFocused()) announce(title);
  }, [navigation, title]);
}
