import {useNavigation} from '@react-navigation/native';
import {getAllMemberDetails} from '#/domain/members';
import {isSameData} from '#/domain/utilities';
import {getState, useAppDispatch, useAppSelector} from '#/state/store';
import {BROKER_TYPES, type Broker, PROCESS_STATE} from '../constants';
import {getIneligibleMembers} from '../eligibility';
import {getActiveAuditAccount} from '../selectors';
import {toggleStatusOfExternalInvestment, toggleStatusOfInternalInvestment} from '../slice';

export const useIneligibleMembers = () =>
  useAppSelector(state => getIneligibleMembers(getAllMemberDetails(state)), isSameData);

/** Selects the account to act on, and opens its exits, or the missing step of an unfinished switch. */
export function useStartActions() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  return (selectedInvestorId: string, side: Broker) => {
    const toggle =
      side === BROKER_TYPES.EXTERNAL ? toggleStatusOfExternalInvestment : toggleStatusOfInternalInvestment;
    dispatch(toggle({selectedInvestorId, status: PROCESS_STATE.IN_PROGRESS}));
    const isSwitched = !!getActiveAuditAccount(getState())?.acceptedSwitch;
    navigation.navigate(isSwitched ? 'audit_external_order' : 'audit_recommended_exit');
  };
}
