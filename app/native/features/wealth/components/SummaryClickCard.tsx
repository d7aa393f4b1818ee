import {Fragment} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {AllocationBar} from '#/components/primary/vantile/charts/AllocationBar';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {type WealthState, WealthStates} from '../wealthStates';
import {HomeStackCard, type StackItem} from './HomeStackCard';

type AllocationEntry = {color?: string; name?: string; percentage: number};
type SummaryRow = {key: string; item: StackItem; onClick: () => void};

type Props = {
  title?: string;
  displayAmount?: number | string;
  isHumanizeAmount?: boolean;
  /** The largest number of decimals, if amounts aren't abbreviated. */
  maxPrecision?: number;
  description?: string;
  allocationBarData?: AllocationEntry[];
  wealthState?: WealthState;
  listSummary?: SummaryRow[];
  showBorder?: boolean;
  customStyle?: StyleProp<ViewStyle>;
};

/** A breakdown of wealth: a bar, and a row for each part. */
export function SummaryClickCard({
  title,
  displayAmount,
  isHumanizeAmount = true,
  maxPrecision = 0,
  description,
  allocationBarData = [],
  wealthState,
  listSummary = [],
  showBorder = false,
  customStyle,
}: Props) {
  const hasBar = allocationBarData.length > 1 && wealthState !== WealthStates.zeroState;
  return (
    <View style={[styles.card, showBorder && atomicStyles.borderGray, customStyle]}>
      {(title || displayAmount || description || hasBar) && (
        <View style={styles.summary}>
          {title && <KvSize16Weight520>{title}</KvSize16Weight520>}
          {Boolean(displayAmount) && (
            <KvSize20Weight600>
              <SAmount isHumanizedAmount={isHumanizeAmount} maxPrecision={maxPrecision}>
                {displayAmount}
              </SAmount>
            </KvSize20Weight600>
          )}
          {description && (
            <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
              {description}
            </KvSize15Weight440>
          )}
          {hasBar && <AllocationBar data={allocationBarData} blockHeight={10} />}
        </View>
      )}
      {listSummary.map(({key, item, onClick}, place) => (
        <Fragment key={key}>
          {place > 0 && (
            <View style={styles.divider}>
              <KvDividerHorizontal dividerColor={baseColors.gray_200} />
            </View>
          )}
          <HomeStackCard testID="summary-click" item={item} onClick={onClick} />
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {borderRadius: 14, overflow: 'hidden', backgroundColor: baseColors.white},
  summary: {padding: 16, gap: 12},
  // Drawn above the row below, whose upper edge it overlaps.
  divider: {zIndex: 1},
});
