import {CommonActions, useNavigation} from '@react-navigation/native';
import type {ButtonAction} from '#/components/primary/vantile/buttons/KvFooterButton';
import {getMemberDetailById} from '#/domain/members';
import {clearAssetForm} from '#/features/member-assets/assetActions';
import {assetKindOf} from '#/features/member-assets/assetRows';
import {liabilityActions} from '#/features/member-assets/loans/slice';
import {useInvestEntry} from '#/features/offerings/hooks/useInvest';
import {usePlan} from '#/features/portfolio/hooks';
import {userActions} from '#/features/portfolio/user/userSlice';
import {INSTRUMENT_PRODUCT_GROUP} from '#/features/portfolio/wealth/aggregationKeys';
import {getIsAccountAggregatorEnabled, useIsAssisted} from '#/services/experiments';
import type {RouteName} from '#/state/routes';
import {useAppDispatch, useAppSelector, useRead} from '#/state/store';
import {isLoan} from '../holdings/rows';
import {useFundAccount} from '../useFundAccount';
import {addRouteOf, investMoreParams, type ProductView} from './productRules';

/** The button at the bottom: invests more in funds, or adds a holding of another group. Undefined if neither is possible. */
export function useProductAction(
  {product_group, offering, member_id}: ProductView,
  label: string,
): ButtonAction | undefined {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const invest = useInvestEntry();
  const isAssisted = useIsAssisted();
  const plan = usePlan(offering, {withStructuredPlan: true});
  const member = useAppSelector(state => getMemberDetailById(state, member_id));
  const account = useFundAccount(member_id);
  const isAdvisory = useAppSelector(state => state.user.isAdvisory);
  const hasAggregator = useRead(getIsAccountAggregatorEnabled);

  const navigateToNextRoute = () =>
    invest({
      ...investMoreParams(offering, plan?.template_code),
      ...(member_id && {investorId: member_id, productAccountId: account?.id}),
    });

  function navigateToAddDetails(nextStep: RouteName) {
    const kind = assetKindOf({product_group});
    if (kind && kind !== 'other') clearAssetForm(kind);
    if (isLoan(product_group)) dispatch(liabilityActions.setLiabilityType(product_group));
    if (!member)
      return navigation.navigate('select_product_account', {flow: 'track', nextStep, title: 'track'});
    dispatch(userActions.setActiveMember(member));
    navigation.dispatch(CommonActions.navigate(nextStep, {title: 'track'}));
  }

  if (product_group === INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS)
    return isAssisted
      ? undefined
      : {testID: 'button-invest-more', label: 'Invest More', onPress: navigateToNextRoute};
  const route = addRouteOf(product_group, hasAggregator && isAdvisory);
  return route && {testID: 'button-add', label: `Add ${label}`, onPress: () => navigateToAddDetails(route)};
}
