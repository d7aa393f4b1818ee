import {baseColors} from './baseColors';

export const SupportedColors = {
  color_1: '#0D5D7F',
  color_2: '#7986CB',
  color_3: '#E0E0E0',
  color_4: '#90A4AE',
  color_5: '#A1887F',
  color_6: '#FFB74D',
  color_7: '#ED8260',
  color_8: '#3194B7',
  color_9: '#4DB6AC',
  color_10: '#81C784',
  color_11: '#CDE775',
  color_12: '#F7EA74',
  color_13: '#D7B3A7',
  color_14: '#B48DCE',
  color_15: '#BEA9FF',
  color_16: '#0EB163',
  color_17: '#0491FD',
  color_18: '#FDCF33',
  color_19: '#F35E9A',
};

const inOrder = Object.values(SupportedColors);

// The colours of a chart's pieces by their position
export const AssetAllocationColors = inOrder.slice(0, 15);
export const InvestorColors = inOrder.slice(0, 15);
export const LiquidityColors = inOrder.slice(0, 15);
export const ProductColors = inOrder.slice(0, 15);
export const committedMonthlyColor = inOrder.slice(0, 15);
export const tailoredGrowthStrategyColor = inOrder.slice(15);

/** The accents of the investment plans. */
export const OfferingColors = {
  mountain_meadow: '#17A052',
  brilliant_rose: '#F55F9B',
  outrageous_orange: '#FF603B',
  medium_purple: '#9F50DE',
  fiery_orange: '#B05C10',
  slider_gradient_1_color_end: baseColors.slider_gradient_1_color_end,
  gray_500: baseColors.gray_500,
  mild_blue_green: '#30BBC5',
  medium_blue: '#29A7DD',
  bright_yellow: '#F4B507',
  crayola: '#26AF6A',
};
