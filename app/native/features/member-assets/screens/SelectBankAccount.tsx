import {View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {BaseStackCard} from '#/components/primary/vantile/cards/BaseStackCard';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import type {ScreenProps} from '#/state/routes';

const BankAccountTypeList = {
  headerText: 'Bank Account',
  subHeaderText: 'Select bank account type',
  itemsList: [
    {
      item: {text: 'Savings Account', description: 'Link your savings account to track your balance'},
      route: 'savings_bank_section',
    },
    {
      item: {text: 'Fixed Deposit Account', description: 'Manually track your fixed deposits'},
      route: 'fixed_deposit_form',
    },
  ],
} as const;

export const SelectBankAccount = ({navigation}: ScreenProps<'select_bank_accounts'>) => (
  <AppLayout screenHeading={BankAccountTypeList.headerText} title={BankAccountTypeList.subHeaderText}>
    <View style={[atomicStyles.mt24, atomicStyles.gap12]}>
      {BankAccountTypeList.itemsList.map(({item, route}) => (
        <BaseStackCard
          key={route}
          testID={`card-${route}`}
          item={{...item, endIcon: <ChevronRight />}}
          onClick={() => navigation.navigate(route)}
        />
      ))}
    </View>
  </AppLayout>
);
