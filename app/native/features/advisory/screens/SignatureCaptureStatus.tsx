import {useState} from 'react';
import {FailedLoad} from '#/components/FailedLoad';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {quietly} from '#/services/quietly';
import {useOnMount} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {useGuard} from '#/state/useGuard';
import {useLoaderText} from '../hooks/useLoaderTexts';
import {useSteps} from '../hooks/useSteps';
import {readSubscriber} from '../hooks/useSubscriber';
import {reloadAfterMove} from '../reload';
import {getNextStepForRIA} from '../steps';

/** Reloads the profile after a member was moved, and goes on to their next step. */
export function SignatureCaptureStatus({route: {params}}: ScreenProps<'signature_capture_status'>) {
  const guard = useGuard();
  const {openStep, goHome} = useSteps();
  const [isBusy, setIsBusy] = useState(true);
  useLoaderText(isBusy);

  async function goOn() {
    const isCurrent = guard.begin();
    setIsBusy(true);
    const isLoaded = await quietly(() => reloadAfterMove(params?.member_id));
    setIsBusy(false);
    if (!isLoaded || !isCurrent()) return;
    const {member, subscription} = readSubscriber(params?.member_id);
    if (member)
      openStep(getNextStepForRIA(member, subscription, {shouldSkipPaymentCheck: true}), params?.member_id);
    else goHome();
  }
  useOnMount(() => void goOn());

  return <AppLayout>{!isBusy && <FailedLoad what="your new account" onRetry={goOn} />}</AppLayout>;
}
