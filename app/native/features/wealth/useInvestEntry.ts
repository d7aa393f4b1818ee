import {CommonActions, useNavigation} from '@react-navigation/native';
import {INVEST_FLOWS, PRODUCTS} from '#/domain/investConstants';
import {getAllMembersSelector, getProductAccounts} from '#/domain/members';
import {getNextRoutes, type InvestParams} from '#/features/offerings/nextRoutes';
import {useAppSelector} from '#/state/store';

/** Gives the function that opens investing at the first thing that its parameters leave open. */
export function useInvestEntry() {
  const navigation = useNavigation();
  return (params: InvestParams) =>
    navigation.dispatch(CommonActions.navigate(getNextRoutes(params, INVEST_FLOWS.INVEST), params));
}

/** A member's first account for mutual funds. */
export const useFundAccount = (memberId: string | undefined) =>
  useAppSelector(state =>
    getProductAccounts(PRODUCTS.MF, getAllMembersSelector(state)).find(
      ({member_id}) => member_id === memberId,
    ),
  );
