import {AssetAllocationColors} from '#/components/primary/vantile/chartColors';
import {DECIMAL_POINT_VALUE} from '#/domain/numbers';
import {changeUndescoreToWord, getPercentage} from '#/domain/utilities';
import {SummaryViewCard} from '#/features/portfolio/components/SummaryViewCard';
import {useWealth, useWealthRows} from '#/features/portfolio/hooks';
import {useAppSelector} from '#/state/store';

type Props = {of: {member_id: string} | {offering: string}; isLargestFirst?: boolean};

/** The shares of the asset classes in a member's or a plan's holdings. */
export function AssetAllocationCard({of, isLargestFirst = false}: Props) {
  const labels = useAppSelector(state => state.uds.generalLabels.kv_asset_class);
  const total = useWealth(of).current_value;
  const shares = useWealthRows({...of, asset_class: true}).map(({asset_class, current_value}, place) => ({
    title: labels?.[asset_class ?? ''] ?? changeUndescoreToWord(asset_class ?? ''),
    amount: getPercentage(current_value ?? 0, total, DECIMAL_POINT_VALUE),
    color: AssetAllocationColors[place],
  }));
  return (
    <SummaryViewCard
      sectionHeading="Asset Allocation"
      combinedListing={isLargestFirst ? [...shares].sort((one, other) => other.amount - one.amount) : shares}
      showPercentage
    />
  );
}
