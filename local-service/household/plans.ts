import {funds} from './funds';
import type {Household} from './model';
import {glidePaths} from './strategies';

type Template = {code: string; name: string; meta: Record<string, unknown>};

const EQUITY = ['Equity', 'International Equity', 'Precious Metals', 'Hybrid', 'Debt'];
/** Besides funds, these can be assigned to a goal. */
const TRACKED = ['Stocks', 'Fixed Deposit'];
const classesOf = (names: string[]) => {
  const codes = names.map(name => name.toUpperCase().replaceAll(' ', '_'));
  return [
    ...new Set(funds.filter(({assetClass}) => codes.includes(assetClass)).map(({category}) => category)),
  ];
};

/** The plans on offer, in the order of the list. */
export const templates: Template[] = (
  [
    ['ala_carte', 'Core Mutual Fund Portfolio', 'Long-term growth with the right mix of funds', EQUITY],
    ['debt', 'Short Term Money', 'Better than a deposit for money you need soon', ['Debt']],
    ['liquid', 'Emergency Fund', 'Savings that you can reach within a day', ['Debt']],
    ['elss', 'Tax Saver', 'Save tax under section 80C and grow your money', ['Equity']],
    [
      'principal_protection',
      'Principal Protection & Growth',
      'Grow a lump sum while it stays secure',
      ['Debt', 'Equity'],
    ],
    ['financial_freedom', 'Dunmere', 'Retire with the income that you want', EQUITY],
    ['child_crorepati', 'Sproutel', 'Build a fund for your child', EQUITY],
    ['brookling', 'Brookling', 'Plan for your child’s education', EQUITY],
    ['crorepati', 'Talvio', 'Reach your first crore', EQUITY],
    ['lifestyle_goals', 'Skylen', 'A car, a home or a holiday: plan for it', EQUITY],
    ['cash_management_plan', 'Cash Management', 'Put idle money to work for days or months', ['Debt']],
    ['external', 'External Portfolio', 'Funds that you hold elsewhere', EQUITY],
  ] as const
).map(([code, name, pitch, classes], index) => {
  const isGoal = [
    'financial_freedom',
    'child_crorepati',
    'brookling',
    'crorepati',
    'lifestyle_goals',
  ].includes(code);
  const isStanding = ['ala_carte', 'debt', 'liquid', 'elss'].includes(code);
  return {
    code,
    name,
    meta: {
      display_order: index + 1,
      is_default: isStanding,
      is_purpose: code !== 'external',
      is_goal: isGoal,
      is_important: code === 'ala_carte' || code === 'financial_freedom',
      is_singleton: isStanding || code === 'principal_protection',
      is_external: code === 'external',
      is_structured_plans: false,
      ...(code === 'brookling' && glidePaths),
      plan_description: pitch,
      plan_pitch: pitch,
      ...(code === 'ala_carte' && {recommended_pill: 'Recommended'}),
      asset_class: classes,
      sub_asset_class:
        code === 'elss' ? ['Tax Saving'] : [...classesOf([...classes]), ...(isGoal ? TRACKED : [])],
      supported_features:
        isGoal || code === 'ala_carte' ? ['asset_allocation', 'target', 'switch'] : ['target', 'switch'],
    },
  };
});

/** What the app knows of the investor's plans, drafts and financial plan. */
export const offerings = ({plans, userData, financialData}: Household) => ({
  offering_data: templates,
  user_offerings: plans.map(({request: _, ...plan}) => plan),
  user_data: {data: userData},
  ...(financialData && {financial_data: financialData}),
});

/** Entries of the user's data are merged key by key: a caller sends only what it changes. */
export function mergeUserData(household: Household, entries: Household['userData']) {
  for (const {type, schema_version = '1', data} of entries) {
    const known = household.userData.find(entry => entry.type === type);
    if (!known) household.userData.push({type, schema_version, data});
    else if (type === 'user_properties') known.data = mergeDeep(known.data, data);
    else known.data = data;
  }
  return household.userData;
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

function mergeDeep(old: Record<string, unknown>, fresh: Record<string, unknown>): Record<string, unknown> {
  const merged = {...old};
  for (const [key, value] of Object.entries(fresh)) {
    const known = old[key];
    merged[key] = isRecord(known) && isRecord(value) ? mergeDeep(known, value) : value;
  }
  return merged;
}
