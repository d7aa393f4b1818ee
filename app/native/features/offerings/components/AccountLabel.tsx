import {SAmount} from '#/components/primary/vantile/SAmount';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {INVEST, PORTFOLIO_AUDIT, TRACK} from '#/domain/accountConstants';
import {capitalizeWords} from '#/domain/utilities';
import {useWealth} from '#/features/portfolio/hooks';
import type {Member} from '#/features/portfolio/user/userRecords';
import {INSTRUMENT_PRODUCT_GROUP, MANAGED_BY} from '#/features/portfolio/wealth/aggregationKeys';
import {InvestorRow} from './InvestorRow';

type Props = {member: Member; accountId?: string; flow?: string; offeringCode?: string};

/** What each flow shows of a member's wealth: the figure's name, and the holdings that it sums up. */
const FIGURES = new Map([
  [
    INVEST,
    {
      name: 'With Kovantra',
      of: {product_group: INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS, managed_by: MANAGED_BY.KOVANTRA},
    },
  ],
  [TRACK, {name: 'Total Wealth', of: {managed_by: MANAGED_BY.NON_KOVANTRA}}],
  [PORTFOLIO_AUDIT, {name: 'Total Wealth', of: {}}],
  // The audit's way to a direct account.
  ['portfolio health', {name: 'Total Wealth', of: {}}],
]);

/** A member in the choice of investors, with what they own. */
export function AccountLabel({member, accountId, flow = '', offeringCode}: Props) {
  const figure = FIGURES.get(flow);
  const {current_value} = useWealth({
    member_id: member.id,
    ...figure?.of,
    ...(offeringCode && {offering: offeringCode}),
  });
  return (
    <InvestorRow
      memberId={member.id}
      accountId={accountId}
      name={capitalizeWords(member.display_name)}
      picture={member.profile_image}
      nameTestID="text-select-account-name"
    >
      <KvSize15Weight440 color={TypographyColors.weak}>
        {figure ? `${figure.name}\u00a0` : 'Available withdrawal'}
        {figure && <SAmount isHumanizedAmount>{current_value}</SAmount>}
      </KvSize15Weight440>
    </InvestorRow>
  );
}
