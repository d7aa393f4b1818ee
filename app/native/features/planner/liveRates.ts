import {SupportedColors} from '#/components/primary/vantile/chartColors';
import {KOVANTRA_MF_ROI, KOVANTRA_PORTFOLIO_RETURN_RATE} from './constants';

/** The returns that plans are computed with: those of the investor's strategy, once a screen has learnt them. */
export const AssetAllocationReturnRates = {KOVANTRA_MF_ROI: 0.098, KOVANTRA_PORTFOLIO_RETURN_RATE: 0.098};

/** Takes a strategy's projected return; without a usable one, the fixed rates. */
export function updateReturnRates(projectedReturn?: number | string | null) {
  const rate = Number.parseFloat(String(projectedReturn));
  AssetAllocationReturnRates.KOVANTRA_MF_ROI = rate || KOVANTRA_MF_ROI;
  AssetAllocationReturnRates.KOVANTRA_PORTFOLIO_RETURN_RATE = rate || KOVANTRA_PORTFOLIO_RETURN_RATE;
}

const row = (title: string, amount: string) => ({
  title,
  amount,
  color: SupportedColors.color_1,
  isAlwaysVisible: true,
});

/** In percent. */
const ASSUMPTIONS_LISTING = [
  row('Inflation rate', '5'),
  row('Annual SIP increment ', '9'),
  row('Investment growth rate ', '9.7'),
] as const;

/** The assumptions with the growth rate in force. A new list, since a screen wouldn't notice a changed row. */
export function currentAssumptions() {
  const [inflation, increment, growth] = ASSUMPTIONS_LISTING;
  const amount = (AssetAllocationReturnRates.KOVANTRA_PORTFOLIO_RETURN_RATE * 100).toFixed(2);
  return [inflation, increment, {...growth, amount}];
}
