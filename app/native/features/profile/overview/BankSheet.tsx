import {View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {MenuStackCards} from '#/components/primary/vantile/cards/MenuStackCards';
import {KvActionSheet} from '#/components/primary/vantile/sheets/KvActionSheet';
import type {ProductAccountDetails} from '#/features/portfolio/user/userRecords';
import {composeMail} from '#/platform/mail';
import {commonTrackEventApp} from '#/services/analytics/events';
import {mandateCancellationMail} from '../mails';

type Props = {
  open: boolean;
  onClose: () => void;
  account: ProductAccountDetails;
  hasMandate: boolean;
  onChangeBank: () => void;
};

const row = (testID: string, text: string, description: string, onClick: () => void) => ({
  testID,
  item: {text, description, endIcon: <ChevronRight />},
  onClick,
});

export function BankSheet({open, onClose, account, hasMandate, onChangeBank}: Props) {
  function cancelMandate() {
    commonTrackEventApp('Cancel Bank Mandate Click');
    composeMail(mandateCancellationMail(account));
  }
  const change = row('change-bank', 'Change Bank', 'Update your bank account details', onChangeBank);
  const cancel = row(
    'cancel-bank-mandate',
    'Cancel Bank Mandate',
    'This will impact your SIPs',
    cancelMandate,
  );
  return (
    <KvActionSheet
      open={open}
      onClose={onClose}
      footer={{text: 'Cancel', buttonVariant: 'secondary', testID: 'cancel-action', onPress: onClose}}
    >
      <View style={a.fullWidth}>
        <MenuStackCards listArray={hasMandate ? [change, cancel] : [change]} />
      </View>
    </KvActionSheet>
  );
}
