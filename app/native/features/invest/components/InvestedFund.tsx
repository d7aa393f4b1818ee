import {SAmount} from '#/components/primary/vantile/SAmount';
import {
  KvSize14Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import type {FundEntry} from '#/domain/instructionForm';
import {FundCard, type FundCardProps} from '#/features/funds/components/FundCard';
import {showMFFactsheet} from '#/features/funds/factsheet';
import {logoOf} from '../wizard/funds';

export const openFactsheet = ({id}: {id: number}) => showMFFactsheet({fundCode: String(id)});

type Props = FundCardProps & {fund: FundEntry};

/** A fund with what goes into it. */
export const InvestedFund = ({fund, ...card}: Props) => (
  <FundCard
    name={fund.name}
    logo={logoOf(fund)}
    logoSize={36}
    label={<KvSize14Weight440 color={TypographyColors.weak}>Investing</KvSize14Weight440>}
    value={
      <KvSize15Weight520>
        <SAmount>{fund.amount}</SAmount>
      </KvSize15Weight520>
    }
    {...card}
  />
);
