import {useState} from 'react';
import {GoHome} from '#/components/GoHome';
import type {Member} from '#/features/portfolio/user/userRecords';
import {useOnMount} from '#/state/hooks';
import {isSet} from '#/state/linkTexts';
import type {ScreenProps} from '#/state/routes';
import {AdviserNote} from '../components/AdviserNote';
import {CloneFailure} from '../components/CloneFailure';
import {SignatureStep} from '../components/SignatureStep';
import {SipMigrationOtp} from '../components/SipMigrationOtp';
import {advisoryEvents, getSubscriptionSource, setPlanUserProperties} from '../events';
import {useMoveToDirect} from '../hooks/useMoveToDirect';
import {useSteps} from '../hooks/useSteps';
import {useSubscriber} from '../hooks/useSubscriber';
import {getPlanType} from '../plans';
import {getNextStepForRIA, isPaid} from '../steps';

type Params = NonNullable<ScreenProps<'signature_capture'>['route']['params']>;

// If a link names another member while the screen is open, start again, so that nobody's signature is used for somebody else.
export const SignatureCapturePage = ({route: {params}}: ScreenProps<'signature_capture'>) => (
  <Entry key={params?.member_id} {...params} />
);

function Entry({member_id, plan, isModal}: Params) {
  const {openStep} = useSteps();
  // Keeps the values from the start: moving the member archives the old one, so the new profile may lack them
  // before the screen is done.
  const [{member, members, subscription}] = useState(useSubscriber(member_id));
  const isDue = isPaid(subscription);
  useOnMount(() => {
    if (member && !isDue) openStep(getNextStepForRIA(member, subscription), member.id);
  });
  if (!member) return <GoHome />;
  return isDue ? (
    <Move member={member} planType={getPlanType(plan, members)} hasNote={isSet(isModal)} />
  ) : null;
}

function Move({member, planType, hasNote}: {member: Member; planType: string; hasNote: boolean}) {
  const {stage, submit, isSubmitting, confirm, clearErrors, canRetry} = useMoveToDirect(member, planType);
  useOnMount(() => {
    if (hasNote) advisoryEvents.onLoad.riaExplainerPV();
    setPlanUserProperties(planType);
    advisoryEvents.onLoad.riaSignatureCapturePV(getSubscriptionSource());
  });
  if (stage === 'error') return <CloneFailure onRetry={canRetry ? () => confirm() : undefined} />;
  if (stage === 'otp')
    return <SipMigrationOtp member={member} onConfirm={confirm} clearErrors={clearErrors} />;
  return (
    <>
      <SignatureStep member={member} planType={planType} isBusy={isSubmitting} onSubmit={submit} />
      {hasNote && <AdviserNote />}
    </>
  );
}
