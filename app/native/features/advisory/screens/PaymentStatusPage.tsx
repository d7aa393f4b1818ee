import {useState} from 'react';
import {GoHome} from '#/components/GoHome';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {useStepBack} from '#/components/useStepBack';
import {callUserDetails} from '#/features/portfolio/user/userActions';
import {quietly} from '#/services/quietly';
import {useOnMount} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch} from '#/state/store';
import {useGuard} from '#/state/useGuard';
import {DirectSetup} from '../components/DirectSetup';
import {SETTLING_MS} from '../constants';
import {advisoryEvents, getSubscriptionSource} from '../events';
import {useLoaderText} from '../hooks/useLoaderTexts';
import {useSteps} from '../hooks/useSteps';
import {readSubscriber, useSubscriber} from '../hooks/useSubscriber';
import {getPlanType} from '../plans';
import {reloadSubscription} from '../reload';
import {isPaid} from '../steps';

const RECEIVED =
  "Payment received! 🎉\n\nWe're setting up your subscription now.\nSit back while we get things ready for you.";
const CHECKING = "We're confirming your payment...";
const NOT_RECEIVED =
  "We haven't received your payment yet. If you have just paid, please check back in a few minutes before you pay again.";
const UNKNOWN =
  'We couldn’t confirm your payment. It may have gone through: please check back in a few minutes before you pay again.';

/** The checkout leads here by a link, but anybody could open that. So only the profile decides whether the plan is paid. */
export function PaymentStatusPage({route: {params}}: ScreenProps<'pricing_payment_status'>) {
  const dispatch = useAppDispatch();
  const guard = useGuard({inBackground: true});
  const {goHome} = useSteps();
  const {member, memberId, subscription} = useSubscriber(params?.member_id);
  const [isWaiting, setIsWaiting] = useState(true);
  const [isKnown, setIsKnown] = useState(true);
  useStepBack({left: 'close', onBack: goHome});
  useLoaderText(isWaiting && !!member, isPaid(subscription) ? RECEIVED : CHECKING);

  useOnMount(() => {
    const isCurrent = guard.begin();
    quietly(() => dispatch(callUserDetails()));
    const timer = setTimeout(async () => {
      if (!isCurrent()) return;
      const isLoaded = await quietly(() => reloadSubscription());
      if (!isCurrent()) return;
      setIsKnown(isLoaded);
      setIsWaiting(false);
      advisoryEvents.onLoad.riaPaymentStatusPV({
        subscription_code: getPlanType('', readSubscriber().members).toLowerCase(),
        subscription_source: getSubscriptionSource(),
      });
    }, SETTLING_MS);
    return () => clearTimeout(timer);
  });

  if (!member) return <GoHome />;
  if (isWaiting) return <AppLayout />;
  return (
    <DirectSetup
      memberId={memberId}
      testID="label-price-confirm-and-continue"
      // Whoever pays first signs the agreement at the end, when the new account exists.
      shouldSkipAgreement
      note={isPaid(subscription) ? undefined : isKnown ? NOT_RECEIVED : UNKNOWN}
    />
  );
}
