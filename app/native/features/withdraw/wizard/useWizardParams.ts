import {type RouteProp, useRoute} from '@react-navigation/native';
import type {Routes} from '#/state/routes';
import {intentOf, isForOneFund} from '../params';

/** What the wizard was opened for, and for which investment, if for one. */
export function useWizardParams() {
  const {params} = useRoute<RouteProp<Routes, 'withdraw_mf'>>();
  return {...params, intent: intentOf(params), isFromFundDetailsPage: isForOneFund(params)};
}
