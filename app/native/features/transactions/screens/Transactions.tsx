import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent, useRef} from 'react';
import {Image} from 'react-native';
import {FailedLoad} from '#/components/FailedLoad';
import {imageAssets} from '#/components/imageAssets';
import {useLoader} from '#/components/overlay/useLoader';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {SContainerView} from '#/components/primary/vantile/layout/SContainerView';
import {useSuccessToast} from '#/components/primary/vantile/sheets/useSuccessToast';
import {engagementTriggers} from '#/services/analytics/engagementTriggers';
import {blitzllamaApp} from '#/services/analytics/surveys';
import {logPlotlineEvent} from '#/services/analytics/widgets';
import {useStackNavigation} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {dispatch, getState, useAppSelector} from '#/state/store';
import {EmptyState} from '../components/EmptyState';
import {TransactionsDisplayCards} from '../components/TransactionsDisplayCards';
import type {TransactionGroup} from '../groups';
import {loadNextPage, useTransactionLists} from '../hooks/useTransactionLists';
import {loadTransactionsAnew} from '../loadAfterOrder';
import {modifyParams} from '../modifyParams';
import type {ListParams} from '../params';
import {transactionStyles} from '../styles';
import {transactionActions} from '../transactionsSlice';
import {getTransactionDetails} from '../view';

const NO_PARAMS: ListParams = {};

/** The family's transactions: under way, to come and done. */
export function Transactions({route}: ScreenProps<'transactions_screen'>) {
  const params = route.params ?? NO_PARAMS;
  const isAdvice = !!params.sipHealthAdvisory;
  const isFocused = useIsFocused();
  const {groups, isLoading, isSettled} = useTransactionLists(params);
  useLoader(isLoading && isFocused);
  useOutcomeToast(params, isSettled && isFocused);

  return (
    <>
      <CancelSurvey isReady={!isLoading} />
      {groups ? (
        <Sections groups={groups} isAdvice={isAdvice} isSettled={isSettled} />
      ) : (
        <SContainerView notchAreabackground={baseColors.bg} />
      )}
    </>
  );
}

type SectionsProps = {groups: TransactionGroup[]; isAdvice: boolean; isSettled: boolean};

function Sections({groups, isAdvice, isSettled}: SectionsProps) {
  const items = groups.flatMap(({data}) => data);
  const hasFailed = useAppSelector(state => state.transactions.isTransactionsAPIfailed);
  useOnlyUnhealthySip(isAdvice && items.length === 1 ? items[0]?.id : undefined, isAdvice && isSettled);
  // The only SIP's next instalment takes the place of one that was skipped.
  if (!items.length) return hasFailed ? <Unknown /> : <ZeroStateTransactions />;
  return (
    <TransactionsDisplayCards
      transactions={groups}
      isSipHealthAdvisory={isAdvice}
      onEndReached={isAdvice ? undefined : loadNextPage}
    />
  );
}

/** With a single SIP there is nothing to choose: its change opens at once. Not over a list that somebody is reading already. */
function useOnlyUnhealthySip(transactionId: string | undefined, isSettled: boolean) {
  const navigation = useStackNavigation();
  const isFocused = useIsFocused();
  const isRead = useRef(false);
  useEffect(() => {
    if (isSettled && !transactionId) isRead.current = true;
    const state = getState();
    const sip = state.transactions.allTransactions?.transactions.find(({id}) => id === transactionId);
    if (sip && isFocused && !isRead.current)
      navigation.replace(
        'invest_mf',
        modifyParams(state, getTransactionDetails(sip), {updateRecommendation: true}),
      );
  }, [navigation, transactionId, isFocused, isSettled]);
}

/** Shows once what has just happened, as soon as the lists show it too. */
function useOutcomeToast({showMessage, showToast, toastMessage}: ListParams, isReady: boolean) {
  const navigation = useStackNavigation();
  const showSuccess = useSuccessToast();
  const outcome = useAppSelector(state => state.transactions.toastMessage);
  const message = (showMessage && outcome) || (showToast && toastMessage);
  const tell = useEffectEvent((text: string) => {
    showSuccess(text);
    navigation.setParams({showMessage: false, showToast: false});
  });
  useEffect(() => {
    if (isReady && message) tell(String(message));
  }, [isReady, message]);
}

function CancelSurvey({isReady}: {isReady: boolean}) {
  const isDue = useAppSelector(state => state.transactions.showCancelledSurvey);
  useEffect(() => {
    if (isDue) logPlotlineEvent(engagementTriggers.SIP_INSTRUCTION_CANCELLED);
  }, [isDue]);
  const {Blitzllama} = blitzllamaApp();
  return (
    <Blitzllama
      trigger={engagementTriggers.SIP_INSTRUCTION_CANCELLED}
      showSurvey={isDue && isReady}
      closeSurvey={() => dispatch(transactionActions.setCancelledSurvey(false))}
    />
  );
}

const Unknown = () => (
  <AppLayout title="Transactions" contentContainerStyle={atomicStyles.pt16}>
    <FailedLoad what="your transactions" onRetry={loadTransactionsAnew} />
  </AppLayout>
);

const ZeroStateTransactions = () => (
  <AppLayout title="Transactions">
    <EmptyState
      picture={
        <Image
          source={imageAssets.calendarImage}
          resizeMode="contain"
          style={transactionStyles.calendarImage}
        />
      }
      title="No Investments"
      description="Transactions will appear once you start investing with Kovantra."
    />
  </AppLayout>
);
