import {StyleSheet, View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {
  KvSize14Weight440,
  KvSize15Weight440,
  KvSize15Weight520,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {deHumanizeAmount} from '#/domain/amounts';
import {DECIMAL_POINT_VALUE} from '#/domain/numbers';
import {cardKeyConstant, SOURCES} from '#/features/portfolio/wealth/aggregationKeys';
import type {Amount} from '#/features/portfolio/wealth/udsRecords';
import type {CardData} from './cardFields';

type Props = {
  /** Shown below the amount. */
  title?: string;
  cardData: CardData;
  currentValue: Amount;
  source?: string | null;
  ctaText?: string;
  ctaAction?: () => void;
  ctaShow?: boolean;
  isCtaDisabled?: boolean;
};

const HEADLINES: Record<string, string> = {
  [SOURCES.INSURANCE]: 'Cover Amount',
  [SOURCES.LOAN]: 'Outstanding Amount',
};
const RATES = ['interest_rate', 'xirr'];
const SIGNED = [...RATES, 'total_gains', 'unrealised_gain_loss'];

/** The value of a holding, the cover of a policy or the outstanding amount of a loan, with its details. */
export function InstrumentLabelSummaryCard({
  title,
  cardData,
  currentValue,
  source,
  ctaText,
  ctaAction,
  ctaShow = false,
  isCtaDisabled = false,
}: Props) {
  return (
    <View style={[a.bgWhite, a.cardRadius]}>
      <View style={[a.pa16, a.gap4]}>
        <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
          {HEADLINES[source ?? ''] ?? 'Current Value'}
        </KvSize14Weight440>
        <KvSize25Weight600 isParagraph>
          <SAmount testID="holding-value">{currentValue}</SAmount>
        </KvSize25Weight600>
        {!!title && (
          <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
            {title}
          </KvSize14Weight440>
        )}
      </View>
      {Object.entries(cardData).map(([key, value]) => (
        <View key={key} testID={`holding-${key}`} style={styles.row}>
          <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
            {cardKeyConstant[key]}
          </KvSize15Weight440>
          {/* A name may take more lines, an amount may not. */}
          <View style={`${value}`.includes('₹') ? a.flexGrowOne : a.flexOne}>
            <KvSize15Weight520 isParagraph textAlign="right" color={colorOf(key, value)}>
              {RATES.includes(key) && source !== SOURCES.LOAN
                ? `${Number(value).toFixed(DECIMAL_POINT_VALUE)} %`
                : value}
            </KvSize15Weight520>
          </View>
        </View>
      ))}
      {ctaShow && (
        <View style={styles.action}>
          <KvButton
            variant="tertiaryWhite"
            testID="button-see-factsheet"
            disabled={isCtaDisabled}
            onPress={ctaAction}
          >
            {ctaText}
          </KvButton>
        </View>
      )}
    </View>
  );
}

function colorOf(key: string, value: string | number) {
  const amount = SIGNED.includes(key) ? Number(deHumanizeAmount(value)) : 0;
  return amount > 0
    ? TypographyColors.gain
    : amount < 0
      ? TypographyColors.delete
      : TypographyColors.high_contrast;
}

const line = {borderTopWidth: 1, borderTopColor: baseColors.gray_100};

const styles = StyleSheet.create({
  row: {...line, flexDirection: 'row', gap: 16, marginHorizontal: 16, paddingVertical: 13},
  action: {...line, padding: 4},
});
