/*
 * Opens an alert with two answers at a press, passing only texts and no handlers.
 */
import {KvAlert} from '#/components/primary/vantile/KvAlert';
import {KvButton} from '#/components/primary/vantile/KvButton';

export const KvAlertDemo = () => (
  <KvButton
    onPress={() =>
      KvAlert({title: 'Alert', message: 'Some alert message', rejectText: 'No', acceptText: 'Yes'})
    }
  >
    Click for Alert
  </KvButton>
);
