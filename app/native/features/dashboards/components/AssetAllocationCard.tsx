import {useNavigation} from '@react-navigation/native';
import {View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvDoughnutChart} from '#/components/primary/vantile/charts/KvDoughnutChart';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {getPercentage} from '#/domain/utilities';
import {useWealth, useWealthRows} from '#/features/portfolio/hooks';
import {FILTERS, getAssetClassDetails, getAssetValue} from '#/features/portfolio/insights/inflation';

/** Equity's share of the family's wealth, or without any, another class's. Nothing where nothing is held. */
export function AssetAllocationCard({allowRedirect = true}: {allowRedirect?: boolean}) {
  const navigation = useNavigation();
  const {assetName, assetValue} = getAssetValue(useWealthRows(FILTERS.assetClass));
  const total = useWealth().current_value;
  if (!assetValue || !total) return null;

  const share = getPercentage(assetValue, total, 1);
  const {title, color} = getAssetClassDetails(assetName);
  return (
    <KvPressable
      role={allowRedirect ? 'button' : undefined}
      disabled={!allowRedirect}
      style={[a.cardContainer, a.bgWhite, a.gap16]}
      onPress={() => navigation.navigate('asset_allocation_page')}
    >
      <View style={[a.flexRowVerticalCenter, a.justifyContentSpaceBetween]}>
        <KvSize16Weight520>Asset Allocation</KvSize16Weight520>
        {allowRedirect && <ChevronRight />}
      </View>
      <View style={a.flexRowVerticalCenter}>
        <View style={[a.flexOne, a.gap8]}>
          <KvSize25Weight600 color={color}>{`${share}%`}</KvSize25Weight600>
          <KvSize15Weight440 color={TypographyColors.weak}>{`in ${title}`}</KvSize15Weight440>
        </View>
        <KvDoughnutChart
          graphicData={[
            {title, value: share},
            {title: 'Others', value: 100 - share},
          ]}
          graphicColor={[color, baseColors.gray_lighter]}
          width={64}
          height={64}
          radius={32}
          innerRadius={20}
          padAngle={0}
          hideAnimation
          hideLabels
        />
      </View>
    </KvPressable>
  );
}
