import {View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize14Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {FundCard, type FundCardProps} from '#/features/funds/components/FundCard';
import {headlineReturn, logoOf, percentText} from '#/features/funds/listing';
import type {FundRecord} from '#/features/funds/records';

type Props = FundCardProps & {fund: FundRecord; shown?: {label: string; percent: number}};

/** A card for a fund, with its main return. */
export function FundReturnCard({fund, shown, ...card}: Props) {
  const {label, percent} = shown ?? headlineReturn(fund);
  return (
    <FundCard
      testID="base-card-add-fund"
      name={fund.name}
      logo={logoOf(fund)}
      logoSize={30}
      label={
        <View style={[a.flexRowVerticalCenter, a.gap4]}>
          <KvSize14Weight440 color={TypographyColors.weak}>{label}</KvSize14Weight440>
          <ChevronRight width={12} height={12} />
        </View>
      }
      value={<ReturnText percent={percent} />}
      {...card}
    />
  );
}

export const ReturnText = ({percent}: {percent: number}) => (
  <KvSize15Weight520 color={percent < 0 ? TypographyColors.loss : TypographyColors.gain}>
    {percentText(percent)}
  </KvSize15Weight520>
);
