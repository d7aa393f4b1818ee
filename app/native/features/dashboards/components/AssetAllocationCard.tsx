import {useNavigation} from '@react-navigation/native';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvDoughnutChart} from '#/components/primary/vantile/charts/KvDoughnutChart';
import {KvSize25Weight600} from '#/components/primary/vantile/typography';
import {getPercentage} from '#/domain/utilities';
import {useWealth, useWealthRows} from '#/features/portfolio/hooks';
import {FILTERS, getAssetClassDetails, getAssetValue} from '../insights/assetClasses';
import {Caption, InsightCard, SMALL_RING} from '../insights/InsightCard';

/** Shows equity's share of the family's wealth, or without equity another class's. Draws nothing if the family holds nothing. */
export function AssetAllocationCard({allowRedirect = true}: {allowRedirect?: boolean}) {
  const navigation = useNavigation();
  const {assetName, assetValue} = getAssetValue(useWealthRows(FILTERS.assetClass));
  const total = useWealth().current_value;
  if (!assetValue || !total) return null;

  const share = getPercentage(assetValue, total, 1);
  const {title, color} = getAssetClassDetails(assetName);
  return (
    <InsightCard
      title="Asset Allocation"
      picture={
        <KvDoughnutChart
          {...SMALL_RING}
          graphicData={[
            {title, value: share},
            {title: 'Others', value: 100 - share},
          ]}
          graphicColor={[color, baseColors.gray_lighter]}
        />
      }
      onPress={allowRedirect ? () => navigation.navigate('asset_allocation_page') : undefined}
    >
      <KvSize25Weight600 color={color}>{`${share}%`}</KvSize25Weight600>
      <Caption>{`in ${title}`}</Caption>
    </InsightCard>
  );
}
