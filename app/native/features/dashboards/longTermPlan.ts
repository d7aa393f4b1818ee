import {useNavigation} from '@react-navigation/native';
import {ProductAccountRegistrationStatus} from '#/domain/accountConstants';
import {useInvest} from '#/features/offerings/hooks/useInvest';
import {usePrimaryAccount} from './hooks/usePrimaryAccount';

const {activated, in_progress} = ProductAccountRegistrationStatus;

/**
 * For cards on home that lead to the long-term plan. `isUnlocked` tells whether the registration is far
 * enough to `invest`; otherwise `register` continues it. `flow` names the card.
 */
export function useLongTermPlan(flow: string) {
  const navigation = useNavigation();
  const {investLongTerm} = useInvest();
  const {memberId, status} = usePrimaryAccount();
  return {
    isUnlocked: status === activated || status === in_progress,

    register: () =>
      navigation.navigate('complete_registration', {
        memberId,
        registrationStatus: status,
        flow,
      }),

    invest: (amount: number) => investLongTerm({amount, skip_recommendation: true}),
  };
}
