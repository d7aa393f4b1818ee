import {useLayoutEffect} from 'react';
import {FailedLoad} from '#/components/FailedLoad';
import {GoHome} from '#/components/GoHome';
import {header} from '#/components/header';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {useStepBack} from '#/components/useStepBack';
import {useStackNavigation} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {dispatch} from '#/state/store';
import {TransactionDetails} from '../components/TransactionDetails';
import {isStatusMode, useTransaction} from '../hooks/useTransaction';
import type {DetailsParams} from '../params';
import {getTransactions} from '../transactionsSlice';

/** One transaction; also where every order ends. */
export function TransactionDetailsScreen({route: {params}}: ScreenProps<'transaction_details_screen'>) {
  const transactionId = params?.transactionId;
  if (!params || !transactionId) return <GoHome />;
  // A link may give the open screen another transaction, which then begins anew.
  return <Loaded key={`${transactionId} ${params.flow}`} transactionId={transactionId} params={params} />;
}

function Loaded({transactionId, params}: {transactionId: string; params: DetailsParams}) {
  const {record, hasFailed, load} = useTransaction(transactionId, params);
  useWayOut(params);
  if (record) return <TransactionDetails record={record} params={params} />;
  return hasFailed ? (
    <AppLayout title="Transaction Status" contentContainerStyle={atomicStyles.pt16}>
      <FailedLoad what="the status of your order" onRetry={load} />
    </AppLayout>
  ) : (
    <AppLayout />
  );
}

/** After an order there is nothing to go back to: the screen is closed. */
function useWayOut(params: DetailsParams) {
  const navigation = useStackNavigation();
  const isAdvice = !!params.sipHealthAdvisory;
  const isClosed = isStatusMode(params) || isAdvice;
  const goHome = () => navigation.navigate('home');

  function close() {
    dispatch(getTransactions({isHandledErrorStatusCodes: true}));
    if (!params.updateRecommendation || isAdvice) return goHome();
    const list = {refreshTransaction: true, doNotInitializeAllTransaction: false};
    navigation.reset({index: 1, routes: [{name: 'home'}, {name: 'transactions_screen', params: list}]});
  }

  useStepBack(
    isClosed
      ? {left: 'close', onBack: close, onDeviceBack: isAdvice ? goHome : 'leave', canSwipe: !isAdvice}
      : {},
  );
  useLayoutEffect(() => {
    navigation.setOptions({headerRight: header({right: isClosed ? 'help' : 'none'}).headerRight});
  }, [navigation, isClosed]);
}
