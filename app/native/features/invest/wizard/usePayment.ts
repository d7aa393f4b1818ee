import {useEffect, useRef, useState} from 'react';
import type {FundEntry} from '#/domain/instructionForm';
import {getMemberDetailById} from '#/domain/members';
import {shouldRedirectToNomineePageHelper} from '#/features/offerings/gates';
import type {Schedule} from '#/features/offerings/investmentDates';
import type {PaymentParams} from '#/features/payments/params';
import {lacksNominees, nomineeFormParams, prepareNomineeForm} from '#/features/profile/nominee/gate';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {getState} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {useFailureToast} from '../components/toasts';
import {askFundStatus, preparePayment, registerExchangeMandate} from './handOver';
import {useNewDay} from './useNewDay';

/** From the last step to the payment, past the question about the nominees. */
export function usePayment(funds: FundEntry[]) {
  const navigation = useStackNavigation();
  const showFailure = useFailureToast();
  const renewDates = useNewDay();
  const [gate, setGate] = useState<{payment: PaymentParams; canSkipNominee: boolean}>();
  const status = useRef<Promise<boolean>>(undefined);
  useEffect(() => {
    if (funds.length) status.current = askFundStatus();
  }, [funds]);
  // The steps before may have been left open for days.
  useOnMount(() => void renewDates());

  const [navigateToPayment, isBusy] = useOnePress(async (isCurrent, schedule: Schedule) => {
    if (renewDates()) return;
    // Until that is answered, the store holds the answer about another investment's funds.
    const isKnown = await status.current;
    if (!isKnown) status.current = askFundStatus();
    const isAnswered = await status.current;
    if (!isCurrent()) return;
    if (!isAnswered) return showFailure('check your funds');
    const payment = preparePayment(schedule);
    if (!payment) return;
    const member = getMemberDetailById(getState(), payment.investorId);
    // Undefined if that can't be told.
    const mustWait =
      !!member && (await lacksNominees(member.id, payment.productAccountId).catch(() => undefined));
    if (!isCurrent()) return;
    const {canSkipNominee} = shouldRedirectToNomineePageHelper(payment.productAccountId);
    if (mustWait === undefined && !canSkipNominee) return showFailure('check your nominees');
    if (mustWait) {
      prepareNomineeForm(member);
      setGate({payment, canSkipNominee});
    } else navigation.navigate('payment_wizard', payment);
    registerExchangeMandate();
  });

  const onDismiss = () => setGate(undefined);

  function goToNFT() {
    if (!gate) return;
    onDismiss();
    navigation.navigate('nft_change', {
      ...nomineeFormParams(gate.payment.productAccountId ?? '', gate.payment.investorId),
      nextRoute: 'payment_wizard',
      nextParams: encodeURIComponent(JSON.stringify(gate.payment)),
    });
  }

  function skip() {
    onDismiss();
    if (gate) navigation.navigate('payment_wizard', gate.payment);
  }

  const footer = [
    {label: 'Update Nominee Details', testID: 'button-set-nominee-details', onPress: goToNFT},
    {
      label: 'Skip',
      testID: 'button-skip-nominee-details',
      variant: 'tertiary' as const,
      hide: !gate?.canSkipNominee,
      onPress: skip,
    },
  ];
  return {navigateToPayment, isBusy, nomineeSheet: {open: !!gate, onDismiss, footer}};
}
