import {useIsFocused, useNavigation} from '@react-navigation/native';
import {useEffect, useEffectEvent, useState} from 'react';
import {View} from 'react-native';
import {FailedLoad} from '#/components/FailedLoad';
import {useLoader} from '#/components/overlay/useLoader';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {Remark} from '#/components/primary/vantile/layout/Remark';
import {getProductBankAccountDetails, getUserLeadId} from '#/domain/members';
import {getAlternateAccountForMember} from '#/features/offerings/alternateAccount';
import {userActions} from '#/features/portfolio/user/userSlice';
import {HTTP_ERROR_STATUS_CODE} from '#/services/client';
import {useOnFocus, useOnMount, useStackNavigation} from '#/state/hooks';
import {getState, useAppDispatch, useAppSelector, useRead} from '#/state/store';
import {brokerOf, hasSplit, investorLabelOf, isBlocked, productAccountOf} from '../account';
import {isBseMember} from '../blocks';
import {AuditSummaryCard} from '../components/AuditSummaryCard';
import {BlockInfoModal} from '../components/BlockInfoModal';
import {OpenAccount} from '../components/OpenAccount';
import {SummaryNotes} from '../components/SummaryNotes';
import {DATA_STATE} from '../constants';
import {auditEvents} from '../events';
import {setFeedbackOptions} from '../feedback';
import {exitFundsOf, plansOf} from '../figures';
import {type ActiveAuditAccount, getExitLoadFetchStatus, getPendingActionSummary} from '../selectors';
import {
  formattedDetailsForExitingSummaryCard,
  formattedDetailsForReinvestingSummaryCard,
  formattedDetailsForSwitchingSummaryCard,
  totalExitLoadOf,
} from '../summaryFigures';
import {fetchExternalExitLoad, fetchInternalExitLoad, getAuditEligibilityStatus} from '../thunks';

const handleApiErrors = HTTP_ERROR_STATUS_CODE.ALL;

export const AuditSummary = () => (
  <OpenAccount>
    {account => (hasSplit(account) ? <Summary account={account} /> : <BackToExits />)}
  </OpenAccount>
);

/** The exits have changed since the funds to buy were computed, so go back to them. */
function BackToExits() {
  const navigation = useStackNavigation();
  useOnFocus(() => navigation.popTo('audit_recommended_exit'));
  return null;
}

const exitLinesOf = (account: ActiveAuditAccount) =>
  plansOf(account).flatMap(({offering, exitFunds}) =>
    exitFunds.map(fund => ({
      fund_scheme_code: fund.fundCode,
      folio_number: fund.folioNumber,
      withdraw_by: fund.withdrawType,
      value: fund.exitAmount,
      offering,
      fund_uuid: fund.fundUUID,
    })),
  );

function Summary({account}: {account: ActiveAuditAccount}) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const {investorId, external, eligibility, totalAmountForReview} = account;
  const isFocused = useIsFocused();
  const {dataReady, isError} = useAppSelector(getExitLoadFetchStatus);
  const entry = useAppSelector(state =>
    getPendingActionSummary(state).find(one => one.investorId === investorId),
  );
  const productAccount = useAppSelector(state => productAccountOf(state, account));
  const bank = useAppSelector(state => getProductBankAccountDetails(state, productAccount?.id ?? ''));
  const investor = useRead(() => investorLabelOf(investorId));
  const buyer = useRead(() => getAlternateAccountForMember(investorId).memberId);
  const switchInFunds = useRead(() => (isBseMember(investorId) ? undefined : external?.switchInFunds));
  const [isChecking, setIsChecking] = useState(false);
  const [isBlockOpen, setIsBlockOpen] = useState(false);
  const isLoading = account.isExitLoadFetched === DATA_STATE.FETCHING;
  useLoader(isFocused && (isLoading || isChecking), isLoading ? 'Fetching Audit Summary Details' : '');

  function loadExitLoads() {
    if (external)
      dispatch(fetchExternalExitLoad({leadId: getUserLeadId() ?? '', investorId, handleApiErrors}));
    else dispatch(fetchInternalExitLoad({funds: exitLinesOf(account), investorId, handleApiErrors}));
  }
  useOnMount(loadExitLoads);

  const check = useEffectEvent(() => {
    if (productAccount) dispatch(userActions.setSelectedProductAccount(productAccount));
    const productAccountId = entry?.id || productAccount?.id;
    if (!productAccountId) return;
    setIsChecking(true);
    dispatch(getAuditEligibilityStatus({memberId: investorId, productAccountId})).then(() =>
      setIsChecking(false),
    );
  });
  // Check again on coming back from removing a block, and again when the account has been reloaded.
  const isLoaded = useAppSelector(({user}) => !!user.productAccountDetailsResponse[productAccount?.id ?? '']);
  useEffect(() => {
    if (isFocused) check();
  }, [isFocused, isLoaded]);

  const exiting = formattedDetailsForExitingSummaryCard(account, isError);
  const reinvesting = formattedDetailsForReinvestingSummaryCard(account);

  const logView = useEffectEvent(() => {
    // Figures from an earlier visit are still being replaced.
    if (!getExitLoadFetchStatus(getState()).dataReady) return;
    auditEvents.auditSummary.onLoad('Portfolio Health Summary PV', {
      gains: exiting.gains?.figure ?? 0,
      exit_load: totalExitLoadOf(account),
      exit_load_switch: external ? totalExitLoadOf(account) : 0,
      stamp_duty: reinvesting.reinvestCardDetails.stampDuty.figure,
      tax_implication: exiting.tax?.figure ?? 0,
      tax_implication_switch: 0,
      managed_by: brokerOf(account),
    });
  });
  useEffect(() => {
    if (isFocused && dataReady) logView();
  }, [isFocused, dataReady]);

  function confirm() {
    setFeedbackOptions(false);
    if (isBlocked(account)) setIsBlockOpen(true);
    else navigation.navigate(external ? 'audit_external_order' : 'audit_internal_order');
  }

  // Without the data, exit loads and tax would show as ₹ 0.
  if (!dataReady && !isError) return <AppLayout title="Summary" />;

  const exitFunds = exitFundsOf(account);
  const card = {investorId, totalAmount: totalAmountForReview};
  const button = {
    label: 'Confirm Recommended Actions',
    testID: 'button button--place-instruction',
    onPress: confirm,
  };
  return (
    <AppLayout
      title="Summary"
      footerSection={<KvFooterButton buttonActions={[button]} />}
      contentContainerStyle={atomicStyles.gap12}
    >
      <View testID="text-audit-summary-investor-name" style={[atomicStyles.px8, atomicStyles.pb12]}>
        <Remark>{`All actions for ${investor} under ${external ? 'External' : 'Kovantra'} investments. `}</Remark>
      </View>
      {isError && (
        <FailedLoad what={external ? 'the exit load' : 'the exit load and tax'} onRetry={loadExitLoads} />
      )}
      {switchInFunds && (
        <AuditSummaryCard
          {...card}
          title="switching"
          funds={exitFunds}
          switchInFunds={switchInFunds}
          detailsForSummaryCard={Object.values(
            formattedDetailsForSwitchingSummaryCard(account, dataReady, isError),
          )}
        />
      )}
      <AuditSummaryCard
        {...card}
        title="exiting"
        // After a switch, the liquid funds are what is sold.
        funds={exitFunds.map(fund => {
          const {fundName, fundId, fundUUID} = switchInFunds?.[fund.amcCode] ?? fund;
          return {amcImage: fund.amcImage, fundName, fundId, fundUUID, amount: fund.exitAmount};
        })}
        detailsForSummaryCard={Object.values(exiting)}
        bank={external ? undefined : {name: entry?.bankName, number: entry?.bankAccountNumber}}
      />
      <AuditSummaryCard
        title="reinvesting"
        investorId={buyer}
        totalAmount={reinvesting.totalReinvestAmount}
        funds={plansOf(account).flatMap(plan =>
          plan.reinvestFunds.map(fund => ({...fund, amount: fund.recommendedReinvestAmount})),
        )}
        detailsForSummaryCard={Object.values(reinvesting.reinvestCardDetails)}
        bank={{
          name: entry?.bankName || bank?.bank_name,
          number: entry?.bankAccountNumber || bank?.masked_account_number?.slice(-4),
        }}
      />
      <SummaryNotes asksConsent={!!external} />
      {!eligibility.eligible && (
        <BlockInfoModal
          block={eligibility}
          isOpen={isBlockOpen}
          handleModalClose={() => setIsBlockOpen(false)}
        />
      )}
    </AppLayout>
  );
}
