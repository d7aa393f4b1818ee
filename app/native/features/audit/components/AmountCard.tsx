import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {BaseCard, type BaseCardProps} from '#/components/primary/vantile/cards/BaseCard';
import {Dot} from '#/components/primary/vantile/Dot';
import {
  KvSize14Weight440,
  KvSize15Weight460,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {fullAmount} from '#/domain/amounts';
import {FundLogo} from '#/features/funds/components/FundLogo';
import {showMFFactsheet} from '#/features/funds/factsheet';
import type {FundUUID} from '../records';

type Props = BaseCardProps & {
  fund: {amcImage: string; fundName?: string};
  /** What happens with the amount. */
  action: string;
  amount: number;
  /** A line of remarks under the fund. */
  notes?: string[];
};

export const openFactsheet = ({fundId, fundUUID}: {fundId?: number; fundUUID?: FundUUID}) =>
  showMFFactsheet({fundCode: String(fundId), fundUUID: fundUUID?.toString()});

/** A fund with the amount that is sold or bought. */
export const AmountCard = ({fund, action, amount, notes = [], ...card}: Props) => (
  <BaseCard
    {...card}
    shouldCenterAlignText
    logo={<FundLogo uri={fund.amcImage} />}
    primaryText={<KvSize15Weight460 isParagraph>{fund.fundName}</KvSize15Weight460>}
    label={<KvSize14Weight440 color={TypographyColors.weak}>{action}</KvSize14Weight440>}
    value={<KvSize15Weight520>{fullAmount(amount)}</KvSize15Weight520>}
    bottomInfo={notes.length ? <Notes notes={notes} /> : null}
  />
);

const Notes = ({notes}: {notes: string[]}) => (
  <View style={[atomicStyles.flexRow, atomicStyles.flexWrap]}>
    {notes.map((note, place) => (
      <View key={note} style={[atomicStyles.flexRowVerticalCenter, atomicStyles.flexShrinkOne]}>
        {place > 0 && <Dot size={4} paddingHorizontal={6} color={baseColors.gray_400} />}
        <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
          {note}
        </KvSize14Weight440>
      </View>
    ))}
  </View>
);
