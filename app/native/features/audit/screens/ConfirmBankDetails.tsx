import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {Remark} from '#/components/primary/vantile/layout/Remark';
import {KvSize15Weight520} from '#/components/primary/vantile/typography';
import {getProductBankAccountDetails} from '#/domain/members';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {useAppSelector} from '#/state/store';
import {productAccountOf} from '../account';
import {OpenAccount} from '../components/OpenAccount';
import type {ActiveAuditAccount} from '../selectors';

export const ConfirmBankDetails = () => <OpenAccount>{account => <Bank account={account} />}</OpenAccount>;

/** Shows the bank account. Outside funds may be paid out to another account than the one that pays for the purchase. */
function Bank({account}: {account: ActiveAuditAccount}) {
  const navigation = useStackNavigation();
  const bank = useAppSelector(state =>
    getProductBankAccountDetails(state, productAccountOf(state, account)?.id ?? ''),
  );
  // If the account is blocked, go straight to the summary, which explains why.
  const [isSkipped] = useState(!account.eligibility.eligible);
  useOnMount(() => {
    if (isSkipped) navigation.replace('audit_summary');
  });
  if (isSkipped) return null;

  const rows = bank
    ? {Name: bank.bank_name, 'Account Number': bank.masked_account_number, 'IFSC Code': bank.ifsc_code}
    : {};
  const button = {
    label: 'Confirm and Continue',
    testID: 'confirm-and-continue-summary-button',
    onPress: () => navigation.navigate('audit_summary'),
  };
  return (
    <AppLayout title="Confirm your bank details" footerSection={<KvFooterButton buttonActions={[button]} />}>
      <View style={[atomicStyles.px8, atomicStyles.pb28]}>
        <Remark>
          Please ensure that the money withdrawn from the exit funds is available in the bank account
          mentioned below. If the withdrawn funds are credited to a different bank account, kindly transfer
          them immediately to the account mentioned below.
        </Remark>
      </View>
      <View style={[atomicStyles.bgWhite, atomicStyles.cardRadius]}>
        {Object.entries(rows).map(([label, value], place) => (
          <View
            key={label}
            testID="text-confirm-bank-name"
            style={[
              atomicStyles.flexRowVerticalCenter,
              atomicStyles.justifyContentSpaceBetween,
              atomicStyles.pa16,
              atomicStyles.gap16,
              place > 0 && atomicStyles.borderTopGray,
            ]}
          >
            <Remark>{label}</Remark>
            <KvSize15Weight520 isParagraph textAlign="right">
              {value}
            </KvSize15Weight520>
          </View>
        ))}
      </View>
    </AppLayout>
  );
}
