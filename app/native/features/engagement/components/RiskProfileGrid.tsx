import {LinearGradient} from 'expo-linear-gradient';
import {StyleSheet, Text, View} from 'react-native';
import {VoiceRecommended} from '#/components/icons/VoiceRecommended';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors, kvLightColors} from '#/components/primary/vantile/baseColors';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {KvDividerVertical} from '#/components/primary/vantile/layout/KvDividerVertical';
import {textStyles} from '#/components/primary/vantile/typography';
import {riskGridStyles} from './riskGridStyles';

type Props = {
  /** From 0, row by row; any other value than a cell's marks none. */
  gridIndex: number;
  isDarkTheme?: boolean;
};

const CELLS = [0, 1, 2, 3, 4, 5, 6, 7, 8];
const LEVELS = ['Low', 'Medium', 'High'];

/** A risk profile among all nine: willingness goes up, ability to the right. */
export function RiskProfileGrid({gridIndex, isDarkTheme = false}: Props) {
  const [panel, cell] = isDarkTheme
    ? [atomicStyles.bgGray50, atomicStyles.bgWhite]
    : [atomicStyles.bgWhite, atomicStyles.bgGray50];
  const ability = LEVELS[gridIndex % 3];
  const willingness = LEVELS[2 - Math.floor(gridIndex / 3)];
  return (
    <View
      role="img"
      aria-label={ability && willingness && `Risk ability: ${ability}. Risk willingness: ${willingness}.`}
      style={[atomicStyles.br12, atomicStyles.pa12, panel]}
    >
      <View style={riskGridStyles.container}>
        <View style={atomicStyles.flexRow}>
          <View style={riskGridStyles.verticalBadges}>
            <View style={[styles.turned, riskGridStyles.rotate270]}>
              <Levels />
            </View>
          </View>
          <View style={styles.cells}>
            {CELLS.map(index =>
              index === gridIndex ? (
                <LinearGradient
                  key={index}
                  testID="risk-profile-cell"
                  colors={[kvLightColors.gradient_1_color_end_1, kvLightColors.gradient_1_color_end_2]}
                  // 157 degrees
                  start={{x: 0.24, y: -0.1}}
                  end={{x: 0.76, y: 1.1}}
                  style={[styles.cell, atomicStyles.alignItemsCenter, atomicStyles.justifyContentCenter]}
                >
                  <VoiceRecommended width={24} height={24} fill={baseColors.white} />
                </LinearGradient>
              ) : (
                <View key={index} style={[styles.cell, cell]} />
              ),
            )}
          </View>
          <View style={styles.willingness}>
            <KvDividerVertical variant="centerAligned" isDark disabled dividerColor={baseColors.gray_200}>
              Risk Willingness
            </KvDividerVertical>
          </View>
        </View>
        <View style={styles.belowCells}>
          <Levels />
        </View>
        <View style={[styles.belowCells, styles.ability, riskGridStyles.width75]}>
          <KvDividerHorizontal variant="centerAligned" isDark disabled dividerColor={baseColors.gray_200}>
            Risk Ability
          </KvDividerHorizontal>
        </View>
      </View>
    </View>
  );
}

const Levels = () => (
  <View style={atomicStyles.flexRow}>
    {LEVELS.map(level => (
      <View key={level} style={[riskGridStyles.badgeStyle, riskGridStyles.width60, styles.badge]}>
        <Text style={[textStyles.KvSize12Weight400, riskGridStyles.badgeText]}>{level}</Text>
      </View>
    ))}
  </View>
);

const GAP = 4;
const SIDE = 3 * (60 + 2 * GAP);
const LABELS = 24;

const styles = StyleSheet.create({
  cells: {width: SIDE, flexDirection: 'row', flexWrap: 'wrap'},
  cell: {...riskGridStyles.gridItem, margin: GAP, borderRadius: 12},
  badge: {margin: GAP, paddingVertical: 2, borderRadius: 10},
  turned: {width: SIDE, marginLeft: (LABELS - SIDE) / 2},
  belowCells: {marginLeft: LABELS},
  willingness: {flex: 1, flexDirection: 'row', justifyContent: 'center'},
  ability: {flex: 1, justifyContent: 'center'},
});
