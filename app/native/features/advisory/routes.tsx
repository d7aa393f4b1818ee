/*
 * Registers the screens of the subscription with the app's stack navigator. Each page is wrapped
 * by `screen` with a function that imports its module, and the two exported functions turn these
 * into `Stack.Screen` elements with their header options. The route names are the keys declared in
 * params.ts and the ones `useSteps` navigates to and filters by, so a name has to be changed in
 * all of these places.
 */
import {header} from '#/components/header';
import {screen} from '#/components/screen';
import type {StackNavigator} from '#/state/routes';

/**
 * `screen` receives a function rather than a started import, so loading the module is left to it.
 * The `then` picks the named export, as the promise would otherwise give the whole module.
 */
const PricingPage = screen(() => import('./screens/PricingPage').then(m => m.PricingPage));
const PricingPaymentPage = screen(() =>
  import('./screens/PricingPaymentPage').then(m => m.PricingPaymentPage),
);
const PaymentStatusPage = screen(() => import('./screens/PaymentStatusPage').then(m => m.PaymentStatusPage));
const SignatureCapturePage = screen(() =>
  import('./screens/SignatureCapturePage').then(m => m.SignatureCapturePage),
);
const SignatureCaptureStatus = screen(() =>
  import('./screens/SignatureCaptureStatus').then(m => m.SignatureCaptureStatus),
);
const AdvisoryAgreement = screen(() => import('./screens/AdvisoryAgreement').then(m => m.AdvisoryAgreement));
const AdvisoryAgreementStatus = screen(() =>
  import('./screens/AdvisoryAgreementStatus').then(m => m.AdvisoryAgreementStatus),
);
const SplashScreen = screen(() => import('./screens/SplashScreen').then(m => m.SplashScreen));
/**
 * This is the page behind `direct_account`; the route and the component have different names.
 */
const DirectForm = screen(() => import('./screens/DirectForm').then(m => m.DirectForm));
const MySubscription = screen(() => import('./screens/MySubscription').then(m => m.MySubscription));

/**
 * Call this as a function inside the navigator, not as a component: React Navigation accepts only
 * screens, groups and fragments as direct children, and this returns a fragment.
 */
export const RiaStack = (Stack: StackNavigator) => (
  <>
    <Stack.Screen name="pricing_page" component={PricingPage} options={header({right: 'help'})} />
    <Stack.Screen
      name="pricing_payment_page"
      component={PricingPaymentPage}
      options={header({right: 'help'})}
    />
    <Stack.Screen
      name="pricing_payment_status"
      component={PaymentStatusPage}
      options={header({left: 'close', right: 'help'})}
    />
    <Stack.Screen name="signature_capture" component={SignatureCapturePage} options={header()} />
    <Stack.Screen
      name="signature_capture_status"
      component={SignatureCaptureStatus}
      options={header({left: 'close', right: 'help'})}
    />
    <Stack.Screen
      name="advisory_agreement"
      component={AdvisoryAgreement}
      options={header({left: 'close', right: 'help'})}
    />
    <Stack.Screen
      name="advisory_agreement_status"
      component={AdvisoryAgreementStatus}
      options={header({left: 'close', right: 'help'})}
    />
    <Stack.Screen
      name="splash_screen"
      component={SplashScreen}
      options={header({left: 'close', right: 'help'})}
    />
    <Stack.Screen
      name="direct_account"
      component={DirectForm}
      options={header({left: 'close', right: 'help'})}
    />
  </>
);

/**
 * Separate from `RiaStack`, so it can be registered independently of the other steps.
 */
export const MySubscriptionRoute = (Stack: StackNavigator) => (
  <Stack.Screen name="my_subscription" component={MySubscription} options={header()} />
);
