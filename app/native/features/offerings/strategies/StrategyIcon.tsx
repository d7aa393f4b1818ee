import type {ComponentType} from 'react';
import {ActiveGrowthStrategy} from '#/components/icons/ActiveGrowthStrategy';
import {AssetAllocationStrategyDefault} from '#/components/icons/AssetAllocationStrategyDefault';
import {BalancedGrowthStrategy} from '#/components/icons/BalancedGrowthStrategy';
import {CustomGrowthStrategy} from '#/components/icons/CustomGrowthStrategy';
import type {IconProps} from '#/components/icons/Drawing';
import {EquityGrowthStrategy} from '#/components/icons/EquityGrowthStrategy';
import {MinimumGrowthStrategy} from '#/components/icons/MinimumGrowthStrategy';
import {SafeGrowthStrategy} from '#/components/icons/SafeGrowthStrategy';
import {AGGRESSIVE, BALANCED, CUSTOM, GROWTH, MINIMUM, SAFE} from '#/domain/allocation';

const ICONS: Record<string, ComponentType<IconProps> | undefined> = {
  [GROWTH]: ActiveGrowthStrategy,
  [CUSTOM]: CustomGrowthStrategy,
  [BALANCED]: BalancedGrowthStrategy,
  [SAFE]: SafeGrowthStrategy,
  [MINIMUM]: MinimumGrowthStrategy,
  [AGGRESSIVE]: EquityGrowthStrategy,
};

export function StrategyIcon({code = '', ...size}: {code?: string} & IconProps) {
  const Icon = ICONS[code] ?? AssetAllocationStrategyDefault;
  return <Icon {...size} />;
}
