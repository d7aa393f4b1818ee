import {useIsFocused, useNavigation} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {View} from 'react-native';
import {FailedLoad} from '#/components/FailedLoad';
import {withLoader} from '#/components/overlay/useLoader';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {Remark} from '#/components/primary/vantile/layout/Remark';
import {useSuccessToast} from '#/components/primary/vantile/sheets/useSuccessToast';
import {USER_PROPERTIES} from '#/domain/accountConstants';
import {fullAmount} from '#/domain/amounts';
import {getAlternateAccountForMember} from '#/features/offerings/alternateAccount';
import {getUserProperties} from '#/features/offerings/plans';
import {useWealthStatus} from '#/features/portfolio/hooks';
import {updateUserData} from '#/features/portfolio/user/userActions';
import {useOnFocus} from '#/state/hooks';
import {asPress} from '#/state/presses';
import {getState, useAppDispatch, useAppSelector, useRead} from '#/state/store';
import {useGuard} from '#/state/useGuard';
import {brokerOf, exitOf, hasSplit, investorLabelOf, reinvestmentOf} from '../account';
import {AdviceLayout} from '../components/AdviceLayout';
import {AmountCard, openFactsheet} from '../components/AmountCard';
import {LevellingSelection} from '../components/LevellingSelection';
import {NoteSheet} from '../components/NoteSheet';
import {OpenAccount} from '../components/OpenAccount';
import {PlanSection} from '../components/PlanSection';
import {TextLink} from '../components/TextLink';
import {BROKER_TYPES, DATA_STATE} from '../constants';
import {getAllAuditEventData} from '../eventData';
import {auditEvents} from '../events';
import {plansOf} from '../figures';
import type {AuditExitFund} from '../records';
import {type ActiveAuditAccount, shouldFetchReinvestRecommendations} from '../selectors';
import {fetchReinvestmentFunds} from '../thunks';

const WHY = 'Why are these funds recommended for me?';
const BECAUSE =
  'We recommend reinvestment funds based on the growth strategies for each plan. These recommendations ensure that your portfolio is adequately diversified and optimised by selecting the top-ranked funds within their categories. This approach helps to keep your portfolio organised and on track for growth.';

export const ReinvestRecommendation = () => (
  <OpenAccount>{account => <Reinvestment account={account} />}</OpenAccount>
);

function splitRequestOf(account: ActiveAuditAccount, enforceLevelling: boolean, isPlanEnabled: boolean) {
  // For an investor with plans, only the exits that belong to a plan count in the levelling.
  const counts = ({sourceOffering}: AuditExitFund) =>
    !(account.external && isPlanEnabled && sourceOffering === BROKER_TYPES.EXTERNAL);
  return {
    offeringsData: plansOf(account).map(plan => ({
      offeringCode: plan.offering,
      offeringTemplateCode: plan.offeringTemplateCode,
      amount: exitOf(plan),
      exitFunds: plan.exitFunds
        .filter(counts)
        .map(fund => ({fund_uuid: fund.fundUUID, amount: fund.exitAmount, fund_id: fund.fundId})),
      enforceLevelling,
      isPlanEnabled,
    })),
    investorId: account.investorId,
    productAccountId: account.productAccountId,
    broker: brokerOf(account),
  };
}

function logView() {
  const data = getAllAuditEventData();
  auditEvents.reinvestmentFunds.onLoad('Reinvestment Recommendations PV', {
    reinvestment_funds: data.reinvestFunds,
    plans_with_recommendations: data.activeOfferings,
    reinvestment_amount: data.reinvestAmount,
    managed_by: data.managedBy,
  });
}

function Reinvestment({account}: {account: ActiveAuditAccount}) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const guard = useGuard();
  const showToast = useSuccessToast();
  const isFocused = useIsFocused();
  const [, isPlanEnabled] = useWealthStatus();
  const isAdvisory = useAppSelector(state => state.user.isAdvisory);
  const {shouldFetch, dataReady} = useAppSelector(shouldFetchReinvestRecommendations);
  const investor = useRead(() => investorLabelOf(getAlternateAccountForMember(account.investorId).memberId));
  const [isLevelling, setIsLevelling] = useState(
    useAppSelector(state => !!getUserProperties(state).enforce_levelling),
  );
  const [isExplained, setIsExplained] = useState(false);
  const isReady = hasSplit(account);
  const hasFailed = account.isReinvestFundsFetched === DATA_STATE.ERROR || (dataReady && !isReady);

  const fetchSplit = (isOn = isLevelling) =>
    withLoader(
      dispatch(fetchReinvestmentFunds(splitRequestOf(account, isOn, isPlanEnabled))),
      'Fetching reinvest recommendations',
    );

  const fetchAnew = (isOn?: boolean) => asPress(async () => fetchSplit(isOn));

  useOnFocus(() => {
    if (shouldFetch) fetchSplit();
  });
  useEffect(() => {
    if (isFocused && isReady) logView();
  }, [isFocused, isReady]);

  async function level(isOn: boolean) {
    const isCurrent = guard.begin();
    setIsLevelling(isOn);
    dispatch(updateUserData({type: USER_PROPERTIES, data: {enforce_levelling: isOn}}));
    await fetchAnew(isOn);
    if (isCurrent() && shouldFetchReinvestRecommendations(getState()).dataReady)
      showToast('Funds Updated', {offset: 150});
  }

  const side = account.external && !isAdvisory ? 'External' : 'Kovantra';
  const button = {
    label: 'View Summary',
    testID: 'button button--continue-recommended-reinvest',
    disabled: !isReady,
    onPress: () => navigation.navigate(account.external ? 'audit_confirm_bank_details' : 'audit_summary'),
  };
  return (
    <AdviceLayout
      title="Recommended Reinvest"
      intro={
        <>
          <View testID="text-reinvest-recommend-name">
            <Remark>{`of ${fullAmount(account.totalAmountForReview)} for ${investor} under ${side} investments.`}</Remark>
          </View>
          <TextLink onPress={() => setIsExplained(true)}>{WHY}</TextLink>
          <LevellingSelection isLevellingEnabled={isLevelling} setIsLevellingEnabled={level} />
        </>
      }
      footer={<KvFooterButton alignment="column" buttonActions={[button]} />}
    >
      {hasFailed && (
        <View style={atomicStyles.mt24}>
          <FailedLoad what="the funds to reinvest in" onRetry={() => fetchAnew()} />
        </View>
      )}
      {isReady &&
        plansOf(account).map(plan => (
          <PlanSection
            key={plan.offering}
            name={plan.offeringName}
            sum={`Reinvest ${fullAmount(reinvestmentOf(plan))}`}
          >
            {plan.reinvestFunds.map(fund => (
              <View key={fund.fundCode} testID="recommended-reinvest-funds">
                <AmountCard
                  fund={fund}
                  action="Reinvesting"
                  amount={fund.recommendedReinvestAmount}
                  onCardPress={() => openFactsheet(fund)}
                />
              </View>
            ))}
          </PlanSection>
        ))}
      <NoteSheet open={isExplained} onDismiss={() => setIsExplained(false)} title={WHY} text={BECAUSE} />
    </AdviceLayout>
  );
}
