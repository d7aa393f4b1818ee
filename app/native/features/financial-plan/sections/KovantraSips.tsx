import {View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {FieldHeading} from '#/components/primary/vantile/inputs/FieldHeading';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {
  KvSize15Weight440,
  KvSize15Weight460,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {currencyFormatter} from '#/domain/amounts';
import {isSameData} from '#/domain/utilities';
import {OFF_TRACK, ON_TRACK} from '#/features/planner/constants';
import {investRoute} from '#/features/planner/investRoute';
import {useStackNavigation} from '#/state/hooks';
import {useAppSelector} from '#/state/store';
import {financialPlanEvents} from '../events';
import {sipsByInvestor} from './sips';

/** The investor's SIPs with Kovantra, and a button for another one. */
export function KovantraSips({total, onLeave}: {total: number; onLeave: () => void}) {
  const navigation = useStackNavigation();
  const requiredSIP = useAppSelector(state => state.financialVideoPlans.requiredSIP);
  const investors = useAppSelector(sipsByInvestor, isSameData);
  const hasSip = total > 0;

  function investMore() {
    onLeave();
    financialPlanEvents.onClick.actionRequiredClick({
      goal_status: requiredSIP ? OFF_TRACK : ON_TRACK,
      action_required_type: 'Financial Plan Recommended SIP',
    });
    const {name, params} = investRoute(requiredSIP);
    navigation.navigate(name, params);
  }
  function openTransactions() {
    onLeave();
    navigation.navigate('transactions_screen', {
      refreshTransaction: true,
      doNotInitializeAllTransaction: true,
      sipHealthAdvisory: false,
    });
  }

  return (
    <View style={[a.px16, a.pt12, a.gap24]}>
      <View style={a.gap12}>
        <KvSize25Weight600 textAlign="center">
          {hasSip ? `₹ ${currencyFormatter(total)}` : 'No SIP'}
        </KvSize25Weight600>
        <KvSize15Weight440 isParagraph textAlign="center" color={TypographyColors.weak}>
          {hasSip ? 'Current SIP in Kovantra' : 'We noticed you haven’t made any SIP investments with us.'}
        </KvSize15Weight440>
      </View>
      {hasSip && investors.length > 0 && (
        <View>
          <FieldHeading>Investors with SIP</FieldHeading>
          <View testID="kovantra-sip-value" style={[a.borderGray200, a.cardRadius, a.px16]}>
            {investors.map(({id, name, value}, place) => (
              <KvPressable
                key={id}
                role="button"
                style={[a.flexRowVerticalCenter, a.gap8, a.py16, place > 0 && a.borderTopGray]}
                onPress={openTransactions}
              >
                <View style={a.flexOne}>
                  <KvSize15Weight460 truncate={1}>{name}</KvSize15Weight460>
                </View>
                <KvSize15Weight440 color={TypographyColors.weak}>
                  <SAmount>{value}</SAmount>
                </KvSize15Weight440>
                <ChevronRight />
              </KvPressable>
            ))}
          </View>
        </View>
      )}
      <KvButton
        testID={hasSip ? 'button-invest-more-kovantra' : 'button-invest-more-no-sip'}
        onPress={investMore}
      >
        Invest More
      </KvButton>
    </View>
  );
}
