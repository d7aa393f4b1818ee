const LIABILITY_TYPE = {
  AUTO_LOAN: 'AUTO_LOAN',
  HOME_LOAN: 'HOME_LOAN',
  EDUCATION_LOAN: 'EDUCATION_LOAN',
  BUSINESS_LOAN: 'BUSINESS_LOAN',
  PERSONAL_LOAN: 'PERSONAL_LOAN',
  CONSUMER_LOAN: 'CONSUMER_LOAN',
} as const;

export const LIABILITY_TYPE_DATA = [
  {key: LIABILITY_TYPE.AUTO_LOAN, label: 'Auto Loan'},
  {key: LIABILITY_TYPE.HOME_LOAN, label: 'Home Loan'},
  {key: LIABILITY_TYPE.EDUCATION_LOAN, label: 'Education Loan'},
  {key: LIABILITY_TYPE.BUSINESS_LOAN, label: 'Business Loan'},
  {key: LIABILITY_TYPE.PERSONAL_LOAN, label: 'Personal Loan'},
  {key: LIABILITY_TYPE.CONSUMER_LOAN, label: 'Consumer Loan'},
];

/** The form's entry for a type of loan; undefined for car loans and credit cards, which the form doesn't offer. */
export const loanTypeOf = (code?: string | null) =>
  LIABILITY_TYPE_DATA.find(({key}) => key === code?.toUpperCase());

export const LIABILITY_OPTION = {INTEREST_RATE: 'interest_rate', EMI: 'emi'} as const;

export const LIABILITY_OPTION_DATA = [
  {key: LIABILITY_OPTION.INTEREST_RATE, label: 'Interest rate'},
  {key: LIABILITY_OPTION.EMI, label: 'EMI'},
];

/** Whether the borrower enters the interest rate or the instalment. */
export type Repayment = (typeof LIABILITY_OPTION_DATA)[number]['key'];
