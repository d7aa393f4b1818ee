import {baseColors} from '#/components/primary/vantile/baseColors';
import {TypographyColors} from '#/components/primary/vantile/typography';

type Taxes = Partial<Record<'long_term_gains_tax' | 'short_term_gains_tax', number | string | null>>;

/** The colours of the long-term tax, the short-term tax and the exit load. */
export const getWithdrawalGraphicColors = [
  baseColors.green_500,
  baseColors.grass_500,
  baseColors.gray_400,
] as const;

/** `tag` marks a slice as "High Impact". */
export function getOptimizationTaxChartData(taxes: Taxes | null | undefined, exitLoad: number) {
  const [long, short, load] = getWithdrawalGraphicColors;
  return [
    {title: 'LTCG Tax', value: Number(taxes?.long_term_gains_tax) || 0, color: long, tag: false},
    {title: 'STCG Tax', value: Number(taxes?.short_term_gains_tax) || 0, color: short, tag: true},
    {title: 'Exit Load', value: Number(exitLoad) || 0, color: load, tag: true},
  ];
}

export function getGainOrLossColor(value: number) {
  if (value === 0) return TypographyColors.high_contrast;
  return value < 0 ? TypographyColors.loss : TypographyColors.gain;
}
