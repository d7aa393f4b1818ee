import type {WizardParams, WizardRouteParams} from './params';

/** Every parameter of a kind: a new one that is missing below is a type error. */
type Names<Kind> = {
  [Name in keyof WizardParams as NonNullable<WizardParams[Name]> extends Kind ? Name : never]-?: true;
};

const NUMBERS: Names<number> = {amount: true, recommended: true, stepup: true, duration: true, sipDate: true};
const FLAGS: Names<boolean> = {
  shouldRefreshFundSplit: true,
  hide_future_value: true,
  isInvestDIY: true,
  isKvAppSession: true,
  updateRecommendation: true,
  isSipHealthlyFlow: true,
  skipAmountScreen: true,
  skipFundSplitScreen: true,
  investSkipAmountScreen: true,
  investSkipRecommendationScreen: true,
  skip_recommendation: true,
  skipRiskStrategyModal: true,
  skip_payment: true,
  isFinancialPlanInstruction: true,
  isUnpaid: true,
};

function read(name: string, value: unknown) {
  if (Object.hasOwn(FLAGS, name)) return value === true || value === 'true' || value === '1';
  if (Object.hasOwn(NUMBERS, name)) return Number.isFinite(Number(value)) ? Number(value) : undefined;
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
