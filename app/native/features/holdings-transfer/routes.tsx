import {header} from '#/components/header';
import {FaqButton} from '#/components/primary/vantile/buttons/FaqButton';
import {screen} from '#/components/screen';
import type {StackNavigator} from '#/state/routes';

const LearnMoreMoveToKovantra = screen(() =>
  import('./screens/LearnMoreMoveToKovantra').then(m => m.LearnMoreMoveToKovantra),
);
const StepsMoveToKovantra = screen(() =>
  import('./screens/StepsMoveToKovantra').then(m => m.StepsMoveToKovantra),
);
const SelectExternalAccount = screen(() =>
  import('./screens/SelectExternalAccount').then(m => m.SelectExternalAccount),
);
const ConfirmFundsToMove = screen(() =>
  import('./screens/ConfirmFundsToMove').then(m => m.ConfirmFundsToMove),
);
const UploadTransferDocuments = screen(() =>
  import('./screens/UploadTransferDocuments').then(m => m.UploadTransferDocuments),
);

const headerRight = () => <FaqButton testID="icon-profile-tab" />;
const MigrateToKovantra = screen(() => import('./screens/MigrateToKovantra').then(m => m.MigrateToKovantra));

export const MoveToKovantraStack = (Stack: StackNavigator) => (
  <>
    <Stack.Screen
      name="learn_more_move_to_kovantra"
      component={LearnMoreMoveToKovantra}
      options={header({headerRight})}
    />
    <Stack.Screen
      name="steps_move_to_kovantra"
      component={StepsMoveToKovantra}
      options={header({left: 'close', headerRight})}
    />
    <Stack.Screen
      name="select_external_account"
      component={SelectExternalAccount}
      options={header({headerRight})}
    />
    <Stack.Screen
      name="confirm_funds_to_move"
      component={ConfirmFundsToMove}
      options={header({headerRight})}
    />
    <Stack.Screen
      name="upload_transfer_documents"
      component={UploadTransferDocuments}
      options={header({headerRight})}
    />
  </>
);

export const MigrateRoute = (Stack: StackNavigator) => (
  <Stack.Screen name="migrate_to_kovantra" component={MigrateToKovantra} options={header()} />
);
