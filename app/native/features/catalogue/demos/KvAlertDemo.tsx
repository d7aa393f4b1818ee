import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';

export const KvAlertDemo = () => (
  <KvButton
    onPress={() =>
      KvAlert({title: 'Alert', message: 'Some alert message', rejectText: 'No', acceptText: 'Yes'})
    }
  >
    Click for Alert
  </KvButton>
);
