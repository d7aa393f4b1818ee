import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvBarChart} from '#/components/primary/vantile/charts/KvBarChart';
import {KvSize14Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {useColumnSize} from '#/platform/column';

export const PORTFOLIO_XIRR = 'Portfolio XIRR';
export const INFLATION_RATE = 'Inflation rate';
export type InflationTerm = typeof PORTFOLIO_XIRR | typeof INFLATION_RATE;

export const inflationBars = (xirr: number, inflation: number) => [
  {x: PORTFOLIO_XIRR, y: xirr, fill: baseColors.green_600},
  {x: 'Inflation Rate', y: inflation, fill: baseColors.gray_200},
];

const HEIGHT = 160;
const HIGHEST_BAR = 131;
const BAR_WIDTH = 120;

/**
 * How far a bar's label is moved down from the top: more for higher values, but at most to the middle. Stays
 * above a bar that is too low for it.
 */
function labelShift(value: number, highest: number) {
  const bar = (value / highest) * HIGHEST_BAR;
  return bar < 24 ? 0 : Math.min(Math.max(5 * value, 34), bar / 2 + 16);
}

type Props = {xirr: number; inflation: number; onExplain: (term: InflationTerm) => void};

/** The portfolio's return and inflation as two bars. Pressing a name explains it. */
export function InflationChart({xirr, inflation, onExplain}: Props) {
  const {width} = useColumnSize();
  const inset = (width - 280) / 3;
  const toMiddle = inset + BAR_WIDTH / 2;
  return (
    <View style={a.gap12}>
      <KvBarChart
        graphicData={inflationBars(xirr, inflation)}
        label={[`${xirr}%`, `${inflation}%`]}
        height={HEIGHT}
        width={width - 40}
        barWidth={BAR_WIDTH}
        cornerRadius={12}
        domainPadding={[toMiddle, toMiddle]}
        xAxisStyle={{axis: baseColors.gray_200}}
        yAxisStyle={{grid: baseColors.gray_200}}
        barStyle={({y}, place) => ({
          labelSize: 16,
          labelColor: place === 0 ? baseColors.white : baseColors.gray_700,
          labelShift: labelShift(y, xirr),
        })}
      />
      <View style={[a.flexRow, a.justifyContentSpaceBetween, {paddingHorizontal: inset}]}>
        <Term onPress={() => onExplain(PORTFOLIO_XIRR)}>Portfolio XIRR*</Term>
        <Term onPress={() => onExplain(INFLATION_RATE)}>{INFLATION_RATE}</Term>
      </View>
    </View>
  );
}

const Term = ({children, onPress}: {children: string; onPress: () => void}) => (
  <KvPressable role="button" hitSlop={{top: 12, bottom: 12}} style={{width: BAR_WIDTH}} onPress={onPress}>
    <KvSize14Weight440 textAlign="center" textDecorationLine="underline" color={TypographyColors.base}>
      {children}
    </KvSize14Weight440>
  </KvPressable>
);
