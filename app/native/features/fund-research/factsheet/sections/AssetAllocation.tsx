/*
 * Shows a fund's composition as a doughnut chart with a legend beneath it. `sharesOf` turns the
 * composition into titled shares, and the chart and the legend both get that one array, so they
 * describe the same shares in the same order.
 */
import {StyleSheet, View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {AssetAllocationColors} from '#/components/primary/vantile/chartColors';
import {KvDoughnutChart} from '#/components/primary/vantile/charts/KvDoughnutChart';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import type {FundRecord} from '#/features/funds/records';
import {sharesOf} from '../figures';

/**
 * The legend takes its bullet colours from here by place and the chart gets the same array, so a
 * new order or colour has to be made here for both.
 */
const COLORS = [
  baseColors.brilliant_rose,
  baseColors.blue_haze,
  baseColors.gossamer,
  ...AssetAllocationColors,
];

export function AssetAllocation({composition}: Pick<FundRecord, 'composition'>) {
  const shares = sharesOf(composition);
  // Without shares, this leaves out the chart and also the grey box of the legend, which would
  // otherwise be drawn empty.
  if (shares.length === 0) return null;
  return (
    <View style={[a.gap24, a.pt8]}>
      <KvDoughnutChart graphicData={shares} graphicColor={COLORS} hideLabels />
      <View style={[a.bgGray50, a.br12]}>
        {shares.map(({title, value}, place) => (
          <View
            key={title}
            style={[a.flexRowVerticalCenter, a.gap12, a.px16, a.py14, place > 0 && styles.ruled]}
          >
            <View style={[styles.bullet, {backgroundColor: COLORS[place]}]} />
            <View style={a.flexOne}>
              <KvSize15Weight440 color={TypographyColors.bold}>{title}</KvSize15Weight440>
            </View>
            <KvSize15Weight520>{`${value}%`}</KvSize15Weight520>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  ruled: {borderTopWidth: 1, borderTopColor: baseColors.gray_200},
  bullet: {width: 12, height: 12, borderRadius: 4},
});
