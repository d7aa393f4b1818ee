import type {ReactNode} from 'react';
import {View} from 'react-native';
import {ArrowDown} from '#/components/icons/ArrowDown';
import {ArrowUp} from '#/components/icons/ArrowUp';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize14Weight440,
  KvSize15Weight460,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import type {AssetClassShare} from '#/domain/allocation';
import {DECIMAL_POINT_VALUE} from '#/domain/numbers';
import {capitalizeWords, getPercentage} from '#/domain/utilities';
import {getCurrentVsTargetMapping} from '#/features/offerings/strategies/allocation';
import {useWealthRows, useWealthStatus} from '#/features/portfolio/hooks';
import {useAppSelector} from '#/state/store';

type Props = {groupedTargetAllocation?: readonly AssetClassShare[]; offeringCode?: string};

const percentText = (percent: number) => (percent ? `${percent} %` : '-');

/** The share of each asset class in a plan, beside the one that its strategy aims at. */
export function CurrentTargetAllocation({groupedTargetAllocation = [], offeringCode = ''}: Props) {
  const [, hasPlans] = useWealthStatus();
  const held = useWealthRows(hasPlans ? {asset_class: true, offering: offeringCode} : {asset_class: true});
  const labels = useAppSelector(state => state.uds.generalLabels.kv_asset_class);
  const total = held.reduce((sum, {current_value}) => sum + Number(current_value), 0);
  const rows = getCurrentVsTargetMapping(
    groupedTargetAllocation,
    held.map(({asset_class, current_value}) => ({
      assetClassCode: asset_class ?? '',
      name: labels?.[asset_class ?? ''] ?? capitalizeWords(asset_class),
      current_allocation: getPercentage(Number(current_value), total, DECIMAL_POINT_VALUE),
    })),
  );

  return (
    <View>
      <Line
        cells={['Asset class', 'Current', 'Target'].map(heading => (
          <KvSize14Weight440 key={heading} color={TypographyColors.weak}>
            {heading}
          </KvSize14Weight440>
        ))}
      />
      {rows.map(({assetClassCode, name, current_allocation, allocation}) => {
        const current = Math.round(Number(current_allocation)) || 0;
        const target = Math.round(Number(allocation)) || 0;
        const Arrow = target > current ? ArrowUp : ArrowDown;
        return (
          <View key={assetClassCode} style={atomicStyles.borderTopGray}>
            <Line
              cells={[
                <KvSize15Weight460 key="name" truncate={1}>
                  {name}
                </KvSize15Weight460>,
                <KvSize15Weight460 key="current">{percentText(current)}</KvSize15Weight460>,
                <View key="target" style={[atomicStyles.flexRowVerticalCenter, atomicStyles.gap4]}>
                  {target !== current && <Arrow width={12} height={12} />}
                  <KvSize15Weight460>{percentText(target)}</KvSize15Weight460>
                </View>,
              ]}
            />
          </View>
        );
      })}
    </View>
  );
}

const Line = ({cells: [name, current, target]}: {cells: ReactNode[]}) => (
  <View style={[atomicStyles.flexRowVerticalCenter, atomicStyles.py12]}>
    <View style={[{flex: 2}, atomicStyles.mr12]}>{name}</View>
    <View style={[atomicStyles.flexOne, atomicStyles.alignItemsEnd]}>{current}</View>
    <View style={[atomicStyles.flexOne, atomicStyles.alignItemsEnd]}>{target}</View>
  </View>
);
