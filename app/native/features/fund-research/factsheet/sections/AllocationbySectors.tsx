/*
 * Lists a fund's sector holdings from the largest value down, each with its name, percentage and a
 * progress bar. The only state is the number of rows to show; the sorted list is worked out anew
 * at each render, and the button below raises the number until it covers all holdings. A sector
 * without a percentage reads 0.00%.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvProgressBar} from '#/components/primary/vantile/charts/KvProgressBar';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import type {SectorHolding} from '#/features/funds/records';

const AT_A_TIME = 4;

export function AllocationbySectors({sectorwiseHoldings}: {sectorwiseHoldings: readonly SectorHolding[]}) {
  const [count, setCount] = useState(AT_A_TIME);
  // `sort` works in place, so it gets a copy of the read-only prop. With 10 sectors, `count` goes
  // 4, 8, 12; `slice` stops at the tenth, and as 12 is not below 10, the button disappears.
  const largest = [...sectorwiseHoldings].sort((one, other) => other.value - one.value).slice(0, count);
  return (
    <View style={a.pt8}>
      {largest.map(({sector_code, sector_name, percentage}) => (
        <View key={sector_code} style={[a.gap8, a.mb20]}>
          <View style={[a.flexRowVerticalCenter, a.gap16]}>
            <View style={a.flexOne}>
              <KvSize15Weight440 color={TypographyColors.bold} textTransform="capitalize" isParagraph>
                {sector_name}
              </KvSize15Weight440>
            </View>
            <KvSize15Weight520>{`${Number(percentage ?? 0).toFixed(2)}%`}</KvSize15Weight520>
          </View>
          <KvProgressBar value={percentage} colorValue={baseColors.blue_600} />
        </View>
      ))}
      <KvDividerHorizontal />
      {count < sectorwiseHoldings.length && (
        <KvButton variant="tertiary" additionalStyles={a.mt8} onPress={() => setCount(count + AT_A_TIME)}>
          See all Sectors
        </KvButton>
      )}
    </View>
  );
}
