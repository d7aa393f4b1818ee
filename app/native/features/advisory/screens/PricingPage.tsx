import {useStepBack} from '#/components/useStepBack';
import {DIRECT_INTENT_DIRECT, DIRECT_INTENT_WEBINAR} from '#/domain/accountConstants';
import {useOnFocus, useOnMount} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {DirectSetup} from '../components/DirectSetup';
import {PlanChoice} from '../components/PlanChoice';
import {advisoryEvents, getDirectIntent, getSubscriptionSource, setPlanUserProperties} from '../events';
import {useSteps} from '../hooks/useSteps';
import {useSubscriber} from '../hooks/useSubscriber';
import {getStepToResume} from '../steps';

export function PricingPage({route: {params}}: ScreenProps<'pricing_page'>) {
  const {memberId} = useSubscriber(params?.member_id);
  const intent = getDirectIntent(params?.direct_intent);
  useStepBack({left: 'close'});
  useOnMount(() => {
    setPlanUserProperties();
    advisoryEvents.onLoad.riaSubscriptionSelectionPV(getSubscriptionSource(intent));
  });
  const hasChosen = intent === DIRECT_INTENT_DIRECT || intent === DIRECT_INTENT_WEBINAR;
  return hasChosen ? <ToNextStep memberId={memberId} /> : <PlanChoice memberId={memberId} />;
}

/** Somebody who has already chosen the direct plan continues with the next step. */
function ToNextStep({memberId}: {memberId: string}) {
  const {openStep} = useSteps();
  const {member, subscription} = useSubscriber(memberId);
  useOnFocus(() => openStep(getStepToResume(member, subscription), memberId));
  return <DirectSetup memberId={memberId} testID="continue-to-next-incomplete-step" />;
}
