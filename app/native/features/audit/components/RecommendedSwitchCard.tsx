/*
 * Draws one switch as a card: the exit fund on top, the amount that moves in a pill on a dashed
 * line, and the liquid fund below. Both funds go through the same `Fund` row, so they line up. The
 * card keeps no state and fetches nothing; what it shows follows from its two props.
 */
import {StyleSheet, View} from 'react-native';
import Svg, {Line} from 'react-native-svg';
import {ActiveExternalWealth} from '#/components/icons/ActiveExternalWealth';
import {ArrowDown} from '#/components/icons/ArrowDown';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {
  KvSize14Weight520,
  KvSize15Weight440,
  KvSize15Weight460,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {fullAmount} from '#/domain/amounts';
import {FundLogo} from '#/features/funds/components/FundLogo';
import type {AuditExitFund, SwitchInFund} from '../records';

/**
 * `switchInFund` is optional because a lookup by fund house may find nothing. The card then shows
 * a message in the loss colour in place of the second row, and the exit fund and amount stay
 * visible.
 */
type Props = {exitFund: AuditExitFund; switchInFund?: SwitchInFund};

/** A fund held elsewhere, and the liquid fund in which its money is parked. */
export const RecommendedSwitchCard = ({exitFund, switchInFund}: Props) => (
  <View
    testID="switch-in-fund-card"
    style={[atomicStyles.bgGray50, atomicStyles.cardContainer, atomicStyles.gap4]}
  >
    <Fund logo={exitFund.amcImage} name={exitFund.fundName} />
    <View style={[atomicStyles.flexRowVerticalCenter, atomicStyles.gap8]}>
      <Seperator />
      <View style={styles.pill}>
        <ArrowDown width={14} height={14} fill={baseColors.black} />
        <KvSize14Weight520>{fullAmount(exitFund.exitAmount)}</KvSize14Weight520>
      </View>
    </View>
    {switchInFund ? (
      <Fund logo={switchInFund.logoUrl} name={switchInFund.fundName} />
    ) : (
      <KvSize15Weight440 isParagraph color={TypographyColors.loss}>
        Unable to get liquid fund details
      </KvSize15Weight440>
    )}
  </View>
);

/**
 * A missing or empty logo falls back to the generic icon, so the tile is never blank for want of
 * an address.
 */
const Fund = ({logo, name}: {logo?: string; name?: string}) => (
  <View style={[atomicStyles.flexRowVerticalCenter, atomicStyles.gap12]}>
    <View style={styles.tile}>
      {logo ? <FundLogo uri={logo} /> : <ActiveExternalWealth width={24} height={24} />}
    </View>
    <KvSize15Weight460 isParagraph>{name}</KvSize15Weight460>
  </View>
);

/**
 * The stroke is one unit wide and centred on y = 0.5, so it covers 0 to 1 and just fits the height
 * of 1. At y = 0 its upper half would be cut off.
 */
const Seperator = () => (
  <View style={atomicStyles.flexOne}>
    <Svg width="100%" height={1}>
      <Line x1={0} y1={0.5} x2="100%" y2={0.5} stroke={baseColors.gray_300} strokeDasharray="6 6" />
    </Svg>
  </View>
);

/**
 * The tile has a fixed size, so names start at the same place with a logo or the icon: the 24-wide
 * icon leaves (44 − 24) / 2 = 10 on each side.
 */
const styles = StyleSheet.create({
  tile: {
    width: 44,
    height: 44,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: baseColors.white,
  },
  pill: {
    ...atomicStyles.flexRowVerticalCenter,
    gap: 4,
    paddingHorizontal: 10,
    paddingVertical: 7,
    borderRadius: 16,
    backgroundColor: baseColors.white,
  },
});
