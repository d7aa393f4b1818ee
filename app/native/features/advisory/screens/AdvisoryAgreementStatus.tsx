import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent, useState} from 'react';
import {FailedLoad} from '#/components/FailedLoad';
import {GoHome} from '#/components/GoHome';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {useStepBack} from '#/components/useStepBack';
import {AgreementStatus} from '#/domain/accountConstants';
import {getAdvisoryAgreementStatus} from '#/features/portfolio/user/userActions';
import {getTransactions} from '#/features/transactions/transactionsSlice';
import {quietly} from '#/services/quietly';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {getState, useAppDispatch} from '#/state/store';
import {useGuard} from '#/state/useGuard';
import {agreementStatusOf} from '../agreements';
import {AgreementFailure} from '../components/AgreementFailure';
import {advisoryEvents, getSubscriptionSource, setPlanUserProperties} from '../events';
import {useLoaderText} from '../hooks/useLoaderTexts';
import {useSteps} from '../hooks/useSteps';
import {readSubscriber, useSubscriber} from '../hooks/useSubscriber';
import {getPlanLabel} from '../plans';
import {reloadSubscription} from '../reload';
import {getStepToResume} from '../steps';

type Params = NonNullable<ScreenProps<'advisory_agreement_status'>['route']['params']>;

export const AdvisoryAgreementStatus = ({route: {params}}: ScreenProps<'advisory_agreement_status'>) => (
  <Status key={params?.member_id} {...params} />
);

function Status({member_id, direct_intent}: Params) {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const guard = useGuard({inBackground: true});
  const {openStep} = useSteps();
  const {member, memberId, subscription} = useSubscriber(member_id);
  const [status, setStatus] = useState('');
  useStepBack({left: 'close', onBack: () => navigation.reset({index: 0, routes: [{name: 'home'}]})});
  useLoaderText(status === '' && !!member, 'Retrieving your agreement status. Please wait...');

  async function updateAgreementStatus() {
    const isCurrent = guard.begin();
    dispatch(getTransactions({isHandledErrorStatusCodes: true}));
    const id = getState().user.userDetailsResponse?.id ?? '';
    const result = await quietly(() => dispatch(getAdvisoryAgreementStatus({id})));
    if (!isCurrent()) return;
    await quietly(reloadSubscription);
    // Without an answer the profile may still tell.
    const isSigned = readSubscriber(memberId).member?.advisory_agreement_signed_at;
    const found = getAdvisoryAgreementStatus.fulfilled.match(result)
      ? agreementStatusOf(result.payload.data, memberId) || 'failed'
      : isSigned
        ? AgreementStatus.signed
        : 'unknown';
    advisoryEvents.onLoad.riaAdvisoryAgreementStatusPV(found, getSubscriptionSource(direct_intent));
    setStatus(found);
  }

  function askAgain() {
    setStatus('');
    updateAgreementStatus();
  }

  useOnMount(() => {
    if (member) updateAgreementStatus();
    setPlanUserProperties(getPlanLabel(subscription));
  });

  // Don't go on while another screen, opened by a link, covers this one.
  const canGoOn = useIsFocused() && status === AgreementStatus.signed;
  const navigateToNextStep = useEffectEvent(() =>
    openStep(getStepToResume(member, subscription, {shouldSkipAgreement: true}), memberId),
  );
  useEffect(() => {
    if (canGoOn) navigateToNextStep();
  }, [canGoOn]);

  if (!member) return <GoHome />;
  if (status === '' || status === AgreementStatus.signed) return <AppLayout />;
  if (status === 'unknown')
    return (
      <AppLayout>
        <FailedLoad what="your agreement’s status" onRetry={askAgain} />
      </AppLayout>
    );
  return (
    <AgreementFailure
      onRetry={() =>
        navigation.reset({index: 0, routes: [{name: 'advisory_agreement', params: {member_id: memberId}}]})
      }
    />
  );
}
