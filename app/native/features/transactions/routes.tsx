import {header} from '#/components/header';
import {screen} from '#/components/screen';
import type {StackNavigator} from '#/state/routes';

const Transactions = screen(() => import('./screens/Transactions').then(m => m.Transactions));
const TransactionDetailsScreen = screen(() =>
  import('./screens/TransactionDetailsScreen').then(m => m.TransactionDetailsScreen),
);
const Statements = screen(() => import('./screens/Statements').then(m => m.Statements));
const CaptureCancelReason = screen(() =>
  import('./screens/CaptureCancelReason').then(m => m.CaptureCancelReason),
);

export const TransactionRoutes = (Stack: StackNavigator) => (
  <>
    <Stack.Screen name="transactions_screen" component={Transactions} options={header()} />
    <Stack.Screen name="transaction_details_screen" component={TransactionDetailsScreen} options={header()} />
    <Stack.Screen name="summary_screen" component={Statements} options={header({right: 'help'})} />
    <Stack.Screen
      name="capture_cancel_reason"
      component={CaptureCancelReason}
      options={header({left: 'close'})}
    />
  </>
);
