import {View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {BaseCard} from '#/components/primary/vantile/cards/BaseCard';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {
  KvSize12Weight400,
  KvSize14Weight440,
  KvSize14Weight520,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {DECIMAL_POINT_VALUE} from '#/domain/numbers';
import {changeUndescoreToWord} from '#/domain/utilities';
import {INSTRUMENT_PRODUCT_GROUP} from '#/features/portfolio/wealth/aggregationKeys';
import {useAppSelector} from '#/state/store';
import {ClassLine} from './ClassLine';
import {HoldingLogo, type Logos} from './HoldingLogo';
import {getCurrentValue, getLabel, getPrimaryText, type Holding, type ListedHolding} from './rows';

type Props = {
  row: ListedHolding;
  place: number;
  productGroup: string;
  logos: Logos;
  onInstrumentPress: (holding: Holding) => void;
  /** Called for a fund with several folios. */
  showListOfSameInstrument: (fund: ListedHolding) => void;
};

/** A row in the list of holdings. For a fund with a single folio, pressing it opens that folio. */
export function HoldingCard({
  row,
  place,
  productGroup,
  logos,
  onInstrumentPress,
  showListOfSameInstrument,
}: Props) {
  const isFund = productGroup === INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS;
  const folios = row.instrument_data ?? [];
  const holding = (folios.length === 1 && folios[0]) || row;
  const product = useAppSelector(state => state.uds.generalLabels.product?.[holding.product ?? '']);

  function handleCardPress() {
    if (folios.length > 1) showListOfSameInstrument(row);
    else if (folios.length || !isFund) onInstrumentPress(holding);
  }

  return (
    <BaseCard
      testID={`card-${place}`}
      onCardPress={handleCardPress}
      logo={<HoldingLogo holding={holding} logos={logos} />}
      shouldCenterAlignText
      primaryText={
        <KvSize15Weight520 isParagraph truncate={1}>
          {changeUndescoreToWord(getPrimaryText(holding, productGroup))}
        </KvSize15Weight520>
      }
      noMaringForSecondaryText
      secondaryText={
        <KvSize14Weight440 isParagraph truncate={1} color={TypographyColors.weak}>
          {isFund ? <ClassLine holding={holding} /> : product}
        </KvSize14Weight440>
      }
      label={
        <View style={a.flexRowVerticalCenter}>
          {/* It says the same in every row, and would take the room of the names. */}
          <KvSize12Weight400 keepsSize color={TypographyColors.weak}>
            {getLabel(productGroup)}
          </KvSize12Weight400>
          <ChevronRight width={12} height={12} />
        </View>
      }
      value={
        <KvSize15Weight520 isParagraph>
          <SAmount isHumanizedAmount>{getCurrentValue(holding, productGroup)}</SAmount>
        </KvSize15Weight520>
      }
      bottomInfo={isFund ? <Returns holding={holding} /> : undefined}
    />
  );
}

function Returns({holding: {cost_value, xirr}}: {holding: Holding}) {
  const rate = Number(xirr);
  return (
    <View style={[a.flexRowVerticalCenter, a.justifyContentSpaceBetween, a.py2]}>
      <KvSize14Weight440 color={TypographyColors.weak}>
        Invested <SAmount isHumanizedAmount>{cost_value}</SAmount>
      </KvSize14Weight440>
      <KvSize14Weight520 color={rate >= 0 ? TypographyColors.gain : TypographyColors.loss}>
        {rate ? `${rate.toFixed(DECIMAL_POINT_VALUE)}% XIRR` : '-'}
      </KvSize14Weight520>
    </View>
  );
}
