import {useNavigation} from '@react-navigation/native';
import {getAllMemberDetails} from '#/domain/members';
import {isSameData} from '#/domain/utilities';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {BROKER_TYPES, type Broker, PROCESS_STATE} from '../constants';
import {getIneligibleMembers} from '../eligibility';
import {toggleStatusOfExternalInvestment, toggleStatusOfInternalInvestment} from '../slice';

export const useIneligibleMembers = () =>
  useAppSelector(state => getIneligibleMembers(getAllMemberDetails(state)), isSameData);

/** Makes an investor's account the one that is acted on, and opens its exits. */
export function useStartActions() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  return (selectedInvestorId: string, side: Broker) => {
    const toggle =
      side === BROKER_TYPES.EXTERNAL ? toggleStatusOfExternalInvestment : toggleStatusOfInternalInvestment;
    dispatch(toggle({selectedInvestorId, status: PROCESS_STATE.IN_PROGRESS}));
    navigation.navigate('audit_recommended_exit');
  };
}
