export const INVESTMENT_TERM_LABEL = {
  START_DATE: 'Investment Start Date',
  MATURITY_DATE: 'Maturity Date',
} as const;

export const GOVT_SCHEME_DELETE_ALERT_DATA = {
  title: 'Delete Account?',
  description:
    'Your savings in Government scheme linked to this account will be deleted from your Kovantra total wealth. Do you want to continue?',
} as const;

const EVENT_CODES: Record<string, string> = {
  'National Pension Scheme Tier 1': 'NPS-1',
  'National Pension Scheme Tier 2': 'NPS-2',
  'National Saving Certificate': 'NSC',
  'Employee Provident Fund': 'EPF',
  'Public Provident Fund': 'PPF',
  'General Provident Fund': 'GPF',
  'Sukanya Samridhi Yojna': 'SSY',
  'Senior Citizen Saving Scheme': 'SCSS',
};

/** The name that analytics use for a scheme. */
export const getEventsName = (schemeName: string) => EVENT_CODES[schemeName] ?? '';

/** Whether the success sheet is open. */
export const checkUpdateOrAddModal = (added: boolean, updated: boolean) => added !== updated;
