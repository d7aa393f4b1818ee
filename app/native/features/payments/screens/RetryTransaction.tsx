import {useRoute} from '@react-navigation/native';
import {useState} from 'react';
import {GoHome} from '#/components/GoHome';
import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {useStepBack} from '#/components/useStepBack';
import {OTP_SCOPE} from '#/domain/accountConstants';
import type {TransactionRecord} from '#/features/portfolio/transactionRecords';
import {loadAfterOrder} from '#/features/transactions/loadAfterOrder';
import type {DetailsParams} from '#/features/transactions/params';
import {constructRetryData, getSplitData} from '#/features/transactions/retryData';
import {refusalOf, retry, transactionActions} from '#/features/transactions/transactionsSlice';
import {guardPerson} from '#/state/guard';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {getHomeStack, getNavigationRef, replaceRoute} from '#/state/navigationRef';
import type {ScreenProps} from '#/state/routes';
import {dispatch, getState, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {OtpScreen} from '../components/OtpScreen';
import {callFundStatus, callNomineeInstructionsOtp, orderPasswordOf} from '../otpSlice';
import {isNri} from '../rules';

const SCOPE = OTP_SCOPE.INVEST_OTP_WITH_NOMINEE;

/** Places a transaction's failed orders again, once the investor has confirmed that by a one-time password. */
export function RetryTransaction({route: {params}}: ScreenProps<'retry'>) {
  const transaction = params?.transaction;
  const investorId = params?.investorId;
  if (!Array.isArray(transaction?.instruction?.user_orders) || !investorId) return <GoHome />;
  return <Retry {...params} key={transaction.id} transaction={transaction} investorId={investorId} />;
}

type Props = {
  transaction: TransactionRecord;
  investorId: string;
  fundType?: string;
  productAccountId?: string;
};

function Retry({transaction, investorId, fundType = '', productAccountId = ''}: Props) {
  const navigation = useStackNavigation();
  const route = useRoute();
  const showToast = useToast();
  const {mobileContact, emailContact, productAccountDetailsResponse} = useAppSelector(state => state.user);
  const contact = useAppSelector(state => state.otp.emailOrPhoneForOtp);
  const {errors, isRetryStatusLoading} = useAppSelector(state => state.transactions);
  const [otp, setOtp] = useState('');

  const clearErrors = () => dispatch(transactionActions.invalidateInstructionErrors());

  // No way back while the orders are being placed: the transaction's details would still offer to place them again.
  useStepBack(isRetryStatusLoading ? {onBack: () => {}} : {});
  useOnMount(() => {
    clearErrors();
    dispatch(callFundStatus({investorId, offeringCode: fundType, fundIds: getSplitData(transaction)}));
  });

  function send() {
    const {otpChannel, emailOrPhoneForOtp} = getState().otp;
    setOtp('');
    clearErrors();
    return dispatch(
      callNomineeInstructionsOtp({otp_scope: SCOPE, value: emailOrPhoneForOtp, otp_channel: otpChannel}),
    );
  }

  /**
   * Replaces this screen, even under one that a link has opened: otherwise the orders could be placed again. If the link led
   * back to the failed transaction, it replaces that.
   */
  function showTransaction(transactionId: string) {
    // Of the app that runs: for a larger text Android begins it anew, and the ended one still knows this screen.
    const stack = getHomeStack();
    const left =
      stack?.routes.find(({key}) => key === route.key) ??
      stack?.routes.find(
        ({name, params}) =>
          name === 'transaction_details_screen' &&
          (params as DetailsParams | undefined)?.transactionId === transaction.id,
      );
    if (!stack || !left) return loadAfterOrder();
    const status = {investorId, transactionId, flow: 'invest', action: 'retry-status'};
    getNavigationRef()?.dispatch(replaceRoute(left, stack, 'transaction_details_screen', status));
  }

  const [confirm, isConfirming] = useOnePress(async isCurrent => {
    const password = orderPasswordOf(getState().otp, otp, SCOPE);
    const isSamePerson = guardPerson();
    const result = await dispatch(retry(constructRetryData(transaction, investorId, password)));
    if (!isSamePerson()) return;
    if (retry.fulfilled.match(result)) return showTransaction(result.payload.data.transaction_id);
    const {isRetryFailure, path, response, isProdEnv} = getState().transactions.errors;
    const refusal = isRetryFailure && refusalOf(result.payload, 'Your last order wasn’t placed.');
    if (refusal) showToast({message: refusal});
    if (isRetryFailure && isCurrent())
      navigation.navigate('server_error', isProdEnv ? undefined : {path, response, isProdEnv});
  });

  return (
    <OtpScreen
      heading="Invest"
      showOtpChannel
      subTitleForChannel="You’ll be receiving an OTP to place the order"
      titleForVerification="OTP Verification"
      subtitleForVerification={`We have sent an OTP to ${contact}`}
      numberForOtp={mobileContact?.communication_id}
      emailForOtp={emailContact?.communication_id}
      emailOrPhone={contact}
      blockNumberOTP={isNri(productAccountDetailsResponse[productAccountId])}
      otp={otp}
      setOTP={setOtp}
      error={errors.otpError}
      clearErrors={clearErrors}
      isLoading={isRetryStatusLoading || isConfirming}
      sendOtpCall={send}
      onContinue={confirm}
    />
  );
}
