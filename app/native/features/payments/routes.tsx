import {header} from '#/components/header';
import {screen} from '#/components/screen';
import type {StackNavigator} from '#/state/routes';

const PaymentWizard = screen(() => import('./screens/PaymentWizard').then(m => m.PaymentWizard));
const MandateWizard = screen(() => import('./screens/MandateWizard').then(m => m.MandateWizard));
const RetryTransaction = screen(() => import('./screens/RetryTransaction').then(m => m.RetryTransaction));

export const PaymentRoutes = (Stack: StackNavigator) => (
  <>
    <Stack.Screen name="payment_wizard" component={PaymentWizard} options={header()} />
    <Stack.Screen name="mandate_registration" component={MandateWizard} options={header()} />
    <Stack.Screen name="retry" component={RetryTransaction} options={header()} />
  </>
);
