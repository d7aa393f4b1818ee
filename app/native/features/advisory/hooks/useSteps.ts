import {CommonActions} from '@react-navigation/native';
import {useStackNavigation} from '#/state/hooks';
import type {RouteName} from '#/state/routes';
import type {SubscriptionStep} from '../steps';

/** Steps that are removed from the history. Going back to a checkout, for example, could lead to a second payment. */
const PASSED: RouteName[] = [
  'direct_account',
  'advisory_agreement',
  'landing_page',
  'advisory_agreement_status',
  'pricing_payment_page',
  'direct_payment_page',
  'pricing_payment_status',
  'signature_capture',
];

type Destination = SubscriptionStep | 'pricing_payment_status' | 'signature_capture_status';

/** The ways to leave a step of the subscription. */
export function useSteps() {
  const navigation = useStackNavigation();
  return {
    /** Replaces this screen, and the steps before it. */
    openStep(name: Destination, member_id?: string) {
      const state = navigation.getState();
      const below = state.routes.slice(0, -1).filter(route => !PASSED.includes(route.name));
      const step = {name, key: `${name}-${Date.now()}`, params: member_id ? {member_id} : undefined};
      const routes = [...(below.length ? below : [{name: 'home', key: `home-${Date.now()}`}]), step];
      navigation.dispatch(CommonActions.reset({...state, index: routes.length - 1, routes}));
    },
    goHome() {
      if (navigation.getState().routes.some(({name}) => name === 'home')) navigation.navigate('home');
      else navigation.reset({index: 0, routes: [{name: 'home'}]});
    },
  };
}
