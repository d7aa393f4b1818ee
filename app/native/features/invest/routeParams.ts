import type {WizardParams, WizardRouteParams} from './params';

const NUMBERS = ['amount', 'recommended', 'stepup', 'duration', 'sipDate'];
const FLAGS = [
  'shouldRefreshFundSplit',
  'hide_future_value',
  'isInvestDIY',
  'isKvAppSession',
  'updateRecommendation',
  'isSipHealthlyFlow',
  'skipAmountScreen',
  'skipFundSplitScreen',
  'investSkipAmountScreen',
  'investSkipRecommendationScreen',
  'skip_recommendation',
  'skipRiskStrategyModal',
  'skip_payment',
  'isFinancialPlanInstruction',
];

function read(name: string, value: unknown) {
  if (FLAGS.includes(name)) return value === true || value === 'true' || value === '1';
  if (NUMBERS.includes(name)) return Number.isFinite(Number(value)) ? Number(value) : undefined;
  if (value instanceof Date) return value.toJSON() ?? undefined;
  return typeof value === 'object' ? undefined : String(value);
}

/** Gives each parameter its type, and drops what has none. */
export const readWizardParams = (params: WizardRouteParams = {}): WizardParams =>
  Object.fromEntries(
    Object.entries(params)
      .map(([name, value]) => [name, value === undefined || value === null ? undefined : read(name, value)])
      .filter(([, value]) => value !== undefined),
  );

/** The funds of a SIP that are no longer recommended. */
export function unhealthyFundIds({unHealthyFunds = '[]'}: WizardParams): number[] {
  try {
    const ids: unknown = JSON.parse(unHealthyFunds);
    return Array.isArray(ids) ? ids.map(Number) : [];
  } catch {
    return [];
  }
}
