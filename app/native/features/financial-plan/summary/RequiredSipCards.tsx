import {LinearGradient} from 'expo-linear-gradient';
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {VoiceRecommended} from '#/components/icons/VoiceRecommended';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {amountWithComma} from '#/domain/amounts';
import {OFF_TRACK} from '#/features/planner/constants';
import {getCurrentSIP} from '#/features/planner/plan/savings';
import {useAppSelector} from '#/state/store';
import {financialPlanEvents} from '../events';

type Props = {
  requiredSip: number;
  /** With 0 its card is left out. */
  minimumSIP: number;
  onNavigateToInvestWithAmount: (amount: number) => void;
};

const {white, high_contrast, weak} = TypographyColors;

export function RequiredSipCards({requiredSip, minimumSIP, onNavigateToInvestWithAmount}: Props) {
  const currentSIP = useAppSelector(getCurrentSIP);
  function invest(action_required_type: string, amount: number) {
    financialPlanEvents.onClick.actionRequiredClick({goal_status: OFF_TRACK, action_required_type});
    onNavigateToInvestWithAmount(amount);
  }
  return (
    <View style={a.gap12}>
      <View style={[a.flexRow, a.flexWrap, a.gap8]}>
        <KvPressable
          role="button"
          style={styles.card}
          onPress={() => invest('Financial Plan Recommended SIP', requiredSip)}
        >
          <LinearGradient
            colors={[baseColors.header_gradient_1, baseColors.gradient_color_start]}
            start={{x: 0, y: 0}}
            end={{x: 1, y: 1}}
            style={StyleSheet.absoluteFill}
          />
          <Sip
            title="Required SIP"
            icon={<VoiceRecommended width={15} height={15} fill={white} />}
            amount={requiredSip}
            color={white}
            testID="dashboard-required-sip-amount"
          />
        </KvPressable>
        {minimumSIP > 0 && (
          <KvPressable
            role="button"
            style={[styles.card, a.bgGray100]}
            onPress={() => invest('Financial Plan Minimum SIP', minimumSIP)}
          >
            <Sip
              title="Start Small"
              amount={minimumSIP}
              color={high_contrast}
              testID="dashboard-start-small-amount"
            />
          </KvPressable>
        )}
      </View>
      {currentSIP !== 0 && (
        <KvSize15Weight440 isParagraph textAlign="center" color={weak}>
          In addition to your current SIP of {amountWithComma(currentSIP, {withSymbol: true, precision: 0})}
        </KvSize15Weight440>
      )}
    </View>
  );
}

type SipProps = {title: string; icon?: ReactNode; amount: number; color: string; testID: string};

const Sip = ({title, icon, amount, color, testID}: SipProps) => (
  <View style={a.gap14}>
    <View style={[a.flexRowVerticalCenter, a.gap6]}>
      {icon}
      <KvSize16Weight520 color={color}>{title}</KvSize16Weight520>
    </View>
    <View style={[a.flexRowVerticalCenter, a.justifyContentSpaceBetween, a.gap4]}>
      <KvSize20Weight600 color={color}>
        <SAmount testID={testID}>{amount}</SAmount>
      </KvSize20Weight600>
      <ChevronRight fill={color} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  // Each card is as wide as its amount. If two don't fit beside each other, the second goes below.
  card: {flexGrow: 1, borderRadius: 12, overflow: 'hidden', paddingVertical: 16, paddingHorizontal: 12},
});
