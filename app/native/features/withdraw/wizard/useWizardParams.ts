import {type RouteProp, useRoute} from '@react-navigation/native';
import type {Routes} from '#/state/routes';
import {isForOneFund} from '../params';

/** The investment for which the wizard was opened, if it was opened for one. */
export function useWizardParams() {
  const {params} = useRoute<RouteProp<Routes, 'withdraw_mf'>>();
  return {...params, isFromFundDetailsPage: isForOneFund(params)};
}
