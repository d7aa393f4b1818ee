import {useOnMount, useStackNavigation} from '#/state/hooks';

/** Stands in for a screen that a link has opened without what it needs. */
export function GoHome() {
  const navigation = useStackNavigation();
  useOnMount(() => navigation.reset({index: 0, routes: [{name: 'home'}]}));
  return null;
}
