import {BaseCard, type BaseCardProps} from '#/components/primary/vantile/cards/BaseCard';
import {KvSize15Weight460, TypographyColors} from '#/components/primary/vantile/typography';
import {FundLogo} from './FundLogo';

export type FundCardProps = Omit<BaseCardProps, 'logo' | 'primaryText'> & {
  name?: string | null;
  /** The address of the fund house's picture. */
  logo?: string | null;
  logoSize?: number;
  /** 0 shows the whole name. */
  nameLines?: number;
  nameColor?: string;
};

/** A fund in any list; what stands beside and below its name is the list's own. */
export const FundCard = ({
  name,
  logo,
  logoSize,
  nameLines = 2,
  nameColor = TypographyColors.bold,
  ...card
}: FundCardProps) => (
  <BaseCard
    shouldCenterAlignText
    {...card}
    logo={<FundLogo uri={logo} size={logoSize} />}
    primaryText={
      <KvSize15Weight460 color={nameColor} truncate={nameLines} isParagraph>
        {name}
      </KvSize15Weight460>
    }
  />
);
