import {useOnMount, useStackNavigation} from '#/state/hooks';

/** A step of the wizard that is opened by its own name has no investment to show. */
export function LoneStep() {
  const navigation = useStackNavigation();
  useOnMount(() => navigation.reset({index: 0, routes: [{name: 'home'}]}));
  return null;
}
