import {Image, StyleSheet, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvDoughnutChart} from '#/components/primary/vantile/charts/KvDoughnutChart';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {
  KvSize12Weight400,
  KvSize14Weight440,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {currencyFormatter} from '#/domain/amounts';
import {NUMBER_100000} from '#/domain/numbers';
import {getWithdrawalGraphicColors} from '../taxChart';
import {LegendRow} from './AdviceSheet';
import type {Costs} from './taxCheck';

/** `scale` is the sum that decides whether the one in the middle is written in lakhs. */
export const TaxDoughnut = ({costs, scale}: {costs: Costs; scale?: number}) => (
  <KvDoughnutChart
    graphicData={costs.slices}
    graphicColor={getWithdrawalGraphicColors}
    innerRadius={80}
    radius={110}
    width={232}
    height={232}
    hideLabels
    textInsideCircleEnabled
    text={
      <View testID="total-tax" style={[atomicStyles.alignItemsCenter, atomicStyles.gap6]}>
        <KvSize20Weight600>
          {(scale ?? costs.total) < NUMBER_100000 ? (
            `₹ ${currencyFormatter(costs.total, {precision: 0})}`
          ) : (
            <SAmount isHumanizedAmount>{costs.total}</SAmount>
          )}
        </KvSize20Weight600>
        <KvSize14Weight440 color={TypographyColors.weak}>Total tax</KvSize14Weight440>
      </View>
    }
  />
);

export const TaxLegend = ({costs}: {costs: Costs}) => (
  <View>
    {costs.slices.map(({title, value, color, tag}) => (
      <LegendRow key={title} color={color} title={title} tag={tag && <HighImpact />}>
        ₹ {currencyFormatter(value)}
      </LegendRow>
    ))}
  </View>
);

export const ZeroTaxPicture = () => (
  <Image source={imageAssets.withdrawalZeroTaxChart} resizeMode="contain" style={styles.picture} />
);

const HighImpact = () => (
  <View style={[atomicStyles.bgLightPink, atomicStyles.br6, atomicStyles.px6, atomicStyles.py4]}>
    <KvSize12Weight400 color={TypographyColors.loss}>High Impact</KvSize12Weight400>
  </View>
);

const styles = StyleSheet.create({picture: {width: 230, height: 230, alignSelf: 'center'}});
