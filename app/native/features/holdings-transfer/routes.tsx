import {header} from '#/components/header';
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

export const MoveToKovantraStack = (Stack: StackNavigator) => (
  <>
    <Stack.Screen
      name="learn_more_move_to_kovantra"
      component={LearnMoreMoveToKovantra}
      options={header({right: 'help'})}
    />
    <Stack.Screen
      name="steps_move_to_kovantra"
      component={StepsMoveToKovantra}
      options={header({left: 'close', right: 'help'})}
    />
    <Stack.Screen
      name="select_external_account"
      component={SelectExternalAccount}
      options={header({right: 'help'})}
    />
    <Stack.Screen
      name="confirm_funds_to_move"
      component={ConfirmFundsToMove}
      options={header({right: 'help'})}
    />
    <Stack.Screen
      name="upload_transfer_documents"
      component={UploadTransferDocuments}
      options={header({right: 'help'})}
    />
  </>
);
