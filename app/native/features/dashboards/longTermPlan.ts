import {CommonActions, useNavigation} from '@react-navigation/native';
import {INVEST, ProductAccountRegistrationStatus} from '#/domain/accountConstants';
import {RECOMMENDED_PREFILL} from '#/domain/investConstants';
import {ALA_CARTE} from '#/domain/offeringConstants';
import {getNextRoutes} from '#/features/offerings/nextRoutes';
import {usePrimaryAccount} from './hooks/usePrimaryAccount';

const {activated, in_progress} = ProductAccountRegistrationStatus;

/**
 * The way into the long-term plan from a card of the home tab: open to whose registration has come far enough, while the others
 * go on with it. `flow` names the card.
 */
export function useLongTermPlan(flow: string) {
  const navigation = useNavigation();
  const {memberId, status} = usePrimaryAccount();
  return {
    isUnlocked: status === activated || status === in_progress,

    register: () =>
      navigation.navigate('complete_registration', {
        memberId,
        registrationStatus: status,
        flow,
      }),

    invest(amount: number) {
      const params = {
        flow: INVEST,
        title: 'Invest',
        skip_payment: false,
        skip_recommendation: true,
        amount,
        recommended: RECOMMENDED_PREFILL,
        offeringCode: ALA_CARTE,
        offeringTemplate: ALA_CARTE,
      };
      navigation.dispatch(CommonActions.navigate(getNextRoutes(params, INVEST), params));
    },
  };
}
