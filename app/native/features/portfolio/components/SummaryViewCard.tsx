/*
 * Draws a sum as a card, with a heading and total, a bar of its parts, and a row for each part.
 * One listing feeds both bar and rows, but through separate filters: the bar takes amounts above
 * zero, the rows those that still count after rounding or that ask to be shown. Amounts may come
 * as numbers, strings or nothing, so the sums and filters read them through amountOf(), while the
 * rows print them as they came. The content is one pressable area, and the button stands below it.
 */
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {AllocationBar} from '#/components/primary/vantile/charts/AllocationBar';
import {Dot} from '#/components/primary/vantile/Dot';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  KvSize16Weight520,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {amountWithComma} from '#/domain/amounts';
import {roundOffDecimal, roundOffToTwo} from '#/domain/utilities';
import {BlurComponent} from './BlurComponent';

export type SummaryRow = {
  title: string;
  amount?: number | string | null;
  /** The colour of the row's dot and of its part of the bar. */
  color?: string;
  /**
   * Drawn where the dot is hidden or hideIcon is false. By default a row has its dot and no icon.
   */
  icon?: ReactNode;
  subTitle?: string;
  /** Shown even when it is worth nothing. */
  isAlwaysVisible?: boolean;
};

type Props = {
  sectionHeading?: string;
  sectionHeadingColor?: string;
  /** The total under the heading. */
  headerAmount?: number | string | null;
  /** Under the bar. */
  description?: ReactNode;
  combinedListing?: readonly SummaryRow[];
  /**
   * The amounts are then taken as percentages already: they get a percent sign and are not worked
   * out from the total.
   */
  showPercentage?: boolean;
  /** Percentages are shown as they come. */
  isFinPlanReturn?: boolean;
  shouldRoundOff?: boolean;
  hideDot?: boolean;
  hideIcon?: boolean;
  /**
   * Has no effect together with isSingleItem.
   */
  hideAllocationBar?: boolean;
  /** One row is enough for a bar. */
  isSingleItem?: boolean;
  /** Hides the rows' figures. */
  showBlurValues?: boolean;
  /**
   * Passed on to BlurComponent, so it matters only along with showBlurValues.
   */
  viewBlur?: boolean;
  /**
   * The arrow sits beside the heading, so a card without a heading has none whatever this says.
   */
  hideArrow?: boolean;
  /** A press anywhere but on the button. */
  handleChevronClick?: () => void;
  pressTestID?: string;
  ctaTxt?: string;
  ctaClick?: () => void;
  ctaTestId?: string;
  /** Under the rows. */
  explanation?: () => ReactNode;
};

/**
 * Missing amounts and text that isn't a number count as 0: "300" gives 300, while "1,200" gives
 * NaN and so 0. Without the fallback a single such row would turn the total into NaN.
 */
const amountOf = ({amount}: SummaryRow) => Number(amount ?? 0) || 0;

/** The parts of a sum: its heading and total, a bar, and a row for each part. */
export function SummaryViewCard({
  sectionHeading,
  sectionHeadingColor = TypographyColors.high_contrast,
  headerAmount,
  description = '',
  combinedListing = [],
  showPercentage = false,
  isFinPlanReturn = false,
  shouldRoundOff = true,
  hideDot = false,
  hideIcon = true,
  hideAllocationBar = false,
  isSingleItem = false,
  showBlurValues = false,
  viewBlur = false,
  hideArrow = true,
  handleChevronClick,
  pressTestID,
  ctaTxt = '',
  ctaClick,
  ctaTestId = '',
  explanation,
}: Props) {
  // Goes through amountOf() because a plain + would join string amounts as text.
  const total = combinedListing.reduce((sum, row) => sum + amountOf(row), 0);
  // The filter comes before the division, so a listing without positive amounts never divides by a
  // total of 0. The share is rounded as a fraction and then multiplied: 100 of 400 gives 0.25 and
  // so 25.
  const bar = combinedListing
    .filter(row => amountOf(row) > 0)
    .map(row => ({
      color: row.color,
      name: row.title,
      percentage: roundOffToTwo(amountOf(row) / total) * 100,
    }));
  const hasBar = isSingleItem ? bar.length > 0 : bar.length > 1 && !hideAllocationBar;

  // Judges the rounded amount, so 0.44 fails and 0.45 passes. Negative amounts fail too.
  const isWorthShowing = (row: SummaryRow) => roundOffDecimal(amountOf(row)) > 0;
  // The place in the full listing is kept as key and test ID. If the second of three rows is left
  // out, the others are still row-0 and row-2, so React doesn't take one row for another when an
  // amount changes.
  const rows = combinedListing
    .map((row, place) => ({row, place}))
    .filter(({row}) => row.isAlwaysVisible || isWorthShowing(row));

  // A missing amount reads 0%. Unrounded, a string such as "12.44" is printed just as it came.
  const percentage = ({amount}: SummaryRow) =>
    `${shouldRoundOff && !isFinPlanReturn ? roundOffDecimal(amount ?? 0) : (amount ?? 0)}%`;

  // The button is a sibling of the pressable area, so pressing it doesn't press the card. Without
  // a handler that area is disabled and has no role. A total of 0 is shown, but null or an empty
  // string is not. A row that is visible only because it asks to be gets no divider above it, and
  // dots need a positive amount somewhere in the listing, even where the bar itself is hidden.
  return (
    <View style={styles.card}>
      <KvPressable
        role={handleChevronClick && 'button'}
        testID={pressTestID}
        disabled={!handleChevronClick}
        onPress={handleChevronClick}
        style={!!sectionHeading && atomicStyles.pt16}
      >
        <View style={atomicStyles.mx16}>
          {!!sectionHeading && (
            <View style={[atomicStyles.flexRow, atomicStyles.justifyContentSpaceBetween]}>
              <KvSize16Weight520 color={sectionHeadingColor}>{sectionHeading}</KvSize16Weight520>
              {!hideArrow && <ChevronRight />}
            </View>
          )}
          {(headerAmount ?? '') !== '' && (
            <View style={atomicStyles.mt12}>
              <KvSize20Weight600>
                {amountWithComma(headerAmount, {withSymbol: true, withSpace: true, precision: 0})}
              </KvSize20Weight600>
            </View>
          )}
          {hasBar && (
            <View style={styles.part}>
              <AllocationBar data={bar} blockHeight={12} />
            </View>
          )}
          {!!description && (
            <View style={styles.part}>
              {typeof description === 'string' ? (
                <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
                  {description}
                </KvSize15Weight440>
              ) : (
                description
              )}
            </View>
          )}
        </View>

        <View style={styles.listing}>
          {rows.map(({row, place}, index) => (
            <View key={place}>
              {index > 0 && isWorthShowing(row) && <KvDividerHorizontal dividerColor={baseColors.gray_200} />}
              <View testID={`row-${place}`} style={styles.row}>
                {!hideDot && bar.length > 0 && <Dot color={row.color} />}
                {(hideDot || !hideIcon) && !!row.icon && (
                  <View style={!hideIcon && atomicStyles.mr10}>{row.icon}</View>
                )}
                <View style={[atomicStyles.flexOne, atomicStyles.mr8, !hideDot && atomicStyles.ml10]}>
                  <KvSize15Weight520 isParagraph>{row.title}</KvSize15Weight520>
                  {!!row.subTitle && (
                    <View style={atomicStyles.mt6}>
                      <KvSize15Weight440 color={TypographyColors.weak}>{row.subTitle}</KvSize15Weight440>
                    </View>
                  )}
                </View>
                {showBlurValues ? (
                  <BlurComponent isPercentage={showPercentage} viewBlur={viewBlur} />
                ) : (
                  <KvSize15Weight520 color={TypographyColors.weak}>
                    {showPercentage ? percentage(row) : <SAmount isHumanizedAmount>{row.amount}</SAmount>}
                  </KvSize15Weight520>
                )}
              </View>
            </View>
          ))}
        </View>

        {!!explanation && <View style={[atomicStyles.mx16, atomicStyles.mb16]}>{explanation()}</View>}
        {!!ctaTxt && <KvDividerHorizontal dividerColor={baseColors.gray_200} />}
      </KvPressable>
      {!!ctaTxt && (
        <View style={atomicStyles.mt5}>
          <KvButton variant="tertiaryWhite" testID={ctaTestId} onPress={ctaClick}>
            {ctaTxt}
          </KvButton>
        </View>
      )}
    </View>
  );
}

/**
 * The listing clips its content, so that rows and dividers don't stick out of its rounded corners.
 */
const styles = StyleSheet.create({
  card: {backgroundColor: baseColors.white, borderRadius: 14},
  part: {marginTop: 18},
  listing: {backgroundColor: baseColors.gray_50, margin: 16, borderRadius: 12, overflow: 'hidden'},
  row: {flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12, paddingVertical: 14},
});
