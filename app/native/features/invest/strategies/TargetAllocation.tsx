import {AllocationBar} from '#/components/primary/vantile/charts/AllocationBar';
import type {AssetClassShare} from '#/domain/allocation';
import {roundOffNumber} from '#/domain/utilities';
import {GreyList} from '#/features/offerings/strategies/GreyList';
import {Remark, StrategyCard} from '#/features/offerings/strategies/StrategyCard';
import {useAppSelector} from '#/state/store';

type Props = {
  groupedTargetAllocation?: readonly AssetClassShare[];
  setIsAssetAllocationInfoModalOpen: (isOpen: boolean) => void;
};

/** How a strategy splits money over the asset classes. */
export function TargetAllocation({groupedTargetAllocation = [], setIsAssetAllocationInfoModalOpen}: Props) {
  const isDetailedView = useAppSelector(state => state.assetAllocation.isDetailedView);
  const shares = groupedTargetAllocation.map(({name, assetClassCode, color, allocation}) => ({
    name: name ?? assetClassCode,
    color,
    percentage: roundOffNumber(allocation),
  }));
  return (
    <StrategyCard
      testID="target_allocation"
      title="Target Allocation"
      link={{label: 'Why is allocation important?', onPress: () => setIsAssetAllocationInfoModalOpen(true)}}
    >
      <AllocationBar data={shares.filter(({percentage}) => percentage > 0)} blockHeight={10} />
      <Remark>
        {isDetailedView
          ? 'These are the different categories that make up this allocation.'
          : 'We recommend the following asset allocation for this allocation.'}
      </Remark>
      <GreyList
        rows={shares.map(({name, color, percentage}) => ({name, dot: color, value: `${percentage}%`}))}
      />
    </StrategyCard>
  );
}
