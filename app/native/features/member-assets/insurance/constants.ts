/** The types are also the names of the two forms' routes. */
export const INSURANCE_TYPES = {LIFE_INSURANCE: 'life_insurance', EPF: 'epf_linked_insurance'} as const;

export const LIFE_INSURANCE_STEP = {
  INSURANCE_DETAILS: 'insurance_details',
  PREMIUM_DETAILS: 'premium_details',
} as const;

export const LIFE_INSURANCE_TABS = [
  {id: LIFE_INSURANCE_STEP.INSURANCE_DETAILS, key: 0, label: 'Insurance'},
  {id: LIFE_INSURANCE_STEP.PREMIUM_DETAILS, key: 1, label: 'Premium'},
];

export const ACTIVE_CONTRIBUTOR_DATA = [
  {key: 'yes', label: 'Yes'},
  {key: 'no', label: 'No'},
];

// The values marked on the sliders
export const AGE_TRACK = [20, 25, 30, 35, 40, 45, 50, 55, 60];
export const DEPENDANT_TRACK = [0, 1, 2, 3, 4, 5];
export const TENURE_TRACK = [10, 20, 30, 40, 50, 60, 70, 80, 90];

export const PFInsuranceAddedSuggestion = "You've  already added your PF-Linked Insurance.";

const LIFE_INSURANCE_TYPE = {
  UNIT_LINKED_INSURANCE_PLAN: 'unit_linked_insurance_plan',
  TERM_LIFE_INSURANCE: 'term_life_insurance',
  PENSION_PLANS: 'pension_plans',
  WHOLE_LIFE_POLICY: 'whole_life_policy',
  FULL_PROFIT_ENDOWMENT: 'full_profit_endowment',
  NON_PROFIT_ENDOWMENT: 'non_profit_endowment',
  MONEY_BACK: 'money_back',
  CHILD_PLAN: 'child_plan',
} as const;

export const LIFE_INSURANCE_TYPE_DATA = [
  {key: LIFE_INSURANCE_TYPE.UNIT_LINKED_INSURANCE_PLAN, label: 'Unit Linked Insurance Plan'},
  {key: LIFE_INSURANCE_TYPE.TERM_LIFE_INSURANCE, label: 'Term Life Insurance'},
  {key: LIFE_INSURANCE_TYPE.PENSION_PLANS, label: 'Pension Plans'},
  {key: LIFE_INSURANCE_TYPE.WHOLE_LIFE_POLICY, label: 'Whole Life Policy'},
  {key: LIFE_INSURANCE_TYPE.FULL_PROFIT_ENDOWMENT, label: 'Full/Width Profit Endowment'},
  {key: LIFE_INSURANCE_TYPE.NON_PROFIT_ENDOWMENT, label: 'Non-profit endowment'},
  {key: LIFE_INSURANCE_TYPE.MONEY_BACK, label: 'Money Back'},
  {key: LIFE_INSURANCE_TYPE.CHILD_PLAN, label: 'Child Plan'},
];

/** The type to select in the form, by the product of an existing policy. */
export const LIFE_INSURANCE_MAPPING: Record<string, string | undefined> = {
  UNIT_LINKED_INSURANCE_PLANS: LIFE_INSURANCE_TYPE.UNIT_LINKED_INSURANCE_PLAN,
  MONEYBACK_POLICY: LIFE_INSURANCE_TYPE.MONEY_BACK,
  ENDOWMENT_PLANS: LIFE_INSURANCE_TYPE.FULL_PROFIT_ENDOWMENT,
  TERM_INSURANCE: LIFE_INSURANCE_TYPE.TERM_LIFE_INSURANCE,
  RETIREMENT_PLANS: LIFE_INSURANCE_TYPE.PENSION_PLANS,
  WHOLE_LIFE_INSURANCE: LIFE_INSURANCE_TYPE.WHOLE_LIFE_POLICY,
  CHILD_INSURANCE_PLANS: LIFE_INSURANCE_TYPE.CHILD_PLAN,
};

const LIFE_INSURANCE_FREQUENCY = {
  MONTHLY: 'monthly',
  QUARTELY: 'quarterly',
  HALF_YEARLY: 'half_yearly',
  YEARLY: 'yearly',
} as const;

export const LIFE_INSURANCE_FREQUENCY_DATA = [
  {key: LIFE_INSURANCE_FREQUENCY.MONTHLY, label: 'Monthly'},
  {key: LIFE_INSURANCE_FREQUENCY.QUARTELY, label: 'Quarterly'},
  {key: LIFE_INSURANCE_FREQUENCY.HALF_YEARLY, label: 'Half Yearly'},
  {key: LIFE_INSURANCE_FREQUENCY.YEARLY, label: 'Yearly'},
];

export const CRITICAL_ILLNESS = 'Critical illness';
export const ACCIDENTAL_DISABILITY_RIDER = 'Accidental disability rider';
export const ACCIDENTAL_COVERAGE_RIDER = 'Accidental coverage rider';

type Rider = typeof CRITICAL_ILLNESS | typeof ACCIDENTAL_DISABILITY_RIDER | typeof ACCIDENTAL_COVERAGE_RIDER;

/** The switches of the three riders. */
export function RiderOptionData(
  toggle: (isOn: boolean, rider: Rider) => void,
  isCriticalIllness: boolean,
  isAccidentalDisability: boolean,
  isAccidentalCoverage: boolean,
) {
  const option = (label: Rider, enabled: boolean) => ({
    label,
    enabled,
    onToggle: (isOn: boolean) => toggle(isOn, label),
  });
  return [
    option(CRITICAL_ILLNESS, isCriticalIllness),
    option(ACCIDENTAL_DISABILITY_RIDER, isAccidentalDisability),
    option(ACCIDENTAL_COVERAGE_RIDER, isAccidentalCoverage),
  ];
}

export const InsuranceTypeList = {
  header: 'Insurance',
  subHeader: 'Select an insurance to add',
  items: [
    {
      type: INSURANCE_TYPES.LIFE_INSURANCE,
      title: 'Life Insurance',
      subTitle: 'Add your existing life insurance such as Term and ULIP.',
    },
    {
      type: INSURANCE_TYPES.EPF,
      title: 'EPF linked insurance',
      subTitle: 'Add life insurance that comes built-in with your EPF account',
    },
  ],
} as const;

/** Before showing these, the sheet replaces the first sub-title by the policy's own date. */
export const UPDATE_OR_DELETE_INSURANCE_OPTION = [
  {title: 'Update Insurance', subTitle: 'Last updated on 19, March 2023', action: 'Update'},
  {title: 'Delete Account', subTitle: 'Remove this insurance from Kovantra', action: 'Delete'},
] as const;

export const InsuranceDeleteAlertData = {
  title: 'Delete this insurance?',
  description: 'By deleting your insurance, it will no longer be part your total wealth.',
} as const;
