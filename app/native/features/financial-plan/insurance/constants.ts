export const MARITAL_STATUS = 'MARITAL_STATUS';
export const WHOS_COVERING_EXPENSE = 'WHOS_COVERING_EXPENSE';
export const WHOS_INCLUDED = 'WHOS_INCLUDED';
export const HOW_MUCH_COVERED = 'HOW_MUCH_COVERED';
export const INSURANCE_SURVEY_RESULTS_LOADER = 'INSURANCE_SURVEY_RESULTS_LOADER';
export const FP_INSURANCE_SURVEY_STEPS = [
  MARITAL_STATUS,
  WHOS_COVERING_EXPENSE,
  WHOS_INCLUDED,
  HOW_MUCH_COVERED,
  INSURANCE_SURVEY_RESULTS_LOADER,
] as const;
export type SurveyStep = (typeof FP_INSURANCE_SURVEY_STEPS)[number];

// The names of the questions in events
export const MARITAL_STATUS_STEP = 'marital status';
export const COVERAGE_SOURCE = 'coverage source';
export const INSURED_MEMBERS = 'insured members';
export const CURRENT_COVERAGE = 'current coverage';

/** A sufficient health cover, in rupees. */
export const EXPECTED_COVERAGE = 3_000_000;
/** The cover of the recommended plan, including its top-up. */
export const RECOMMENDED_COVERAGE = 5_000_000;

export const PERSONAL = 'personal';
export const EMPLOYER = 'employer';
export const SELF = 'self';
export const SPOUSE = 'spouse';
export const KIDS = 'kids';
export const SINGLE = 'single';
export const MARRIED = 'married';
