import {useOnFocus, useStackNavigation} from '#/state/hooks';

/**
 * Stands in for a screen that lacks what it needs, as after a link. One that is covered or closing leaves the screen in front
 * alone.
 */
export function GoHome() {
  const navigation = useStackNavigation();
  useOnFocus(() => navigation.reset({index: 0, routes: [{name: 'home'}]}));
  return null;
}
