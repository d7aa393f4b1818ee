import {useNavigation} from '@react-navigation/native';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {shortAmount, unbroken} from '#/domain/amounts';
import type {PendingAction} from '../selectors';
import {AccountRows} from './AccountRows';
import {useStartActions} from './hooks';
import {InvestorLine} from './InvestorLine';

export function InvestorInvestmentCard({investorDetails}: {investorDetails: PendingAction}) {
  const {investorId, investorName, profileImage, exitAmount, accounts} = investorDetails;
  const navigation = useNavigation();
  const startActions = useStartActions();

  function takeAction() {
    const [first, second] = accounts;
    if (second) navigation.navigate('audit_fund_type_selection', {selectedInvestorId: investorId});
    else if (first) startActions(investorId, first.type);
  }

  return (
    <View
      testID={`card card--${investorName.replaceAll(' ', '')}`}
      style={[a.cardContainer, a.bgWhite, a.gap16]}
    >
      <InvestorLine
        name={investorName}
        image={profileImage}
        memberId={investorId}
        nameTestID="text-invest-card-investor-name"
      >
        {`Action required for ${unbroken(shortAmount(exitAmount))}`}
      </InvestorLine>
      <AccountRows accounts={accounts} />
      <KvButton variant="tertiaryLight" testID="button button--take-action" onPress={takeAction}>
        Take Action
      </KvButton>
    </View>
  );
}
