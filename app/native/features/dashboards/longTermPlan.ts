import {useNavigation} from '@react-navigation/native';
import {ProductAccountRegistrationStatus} from '#/domain/accountConstants';
import {useInvest} from '#/features/offerings/hooks/useInvest';
import {usePrimaryAccount} from './hooks/usePrimaryAccount';

const {activated, in_progress} = ProductAccountRegistrationStatus;

/**
 * The way into the long-term plan from a card of the home tab: open to whose registration has come far enough, while the others
 * go on with it. `flow` names the card.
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
