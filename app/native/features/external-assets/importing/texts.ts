import {baseColors} from '#/components/primary/vantile/baseColors';
import {MUTUAL_FUND_TYPE} from '#/features/portfolio/wealth/aggregationKeys';
import {AppConfig} from '#/services/config';

export const EXTERNAL_INVESTMENT = 'External Investment';
export const completeRegistration = 'Please complete your registration';

// Choosing what to import

export const InvestmentTypeList = {
  headerText: EXTERNAL_INVESTMENT,
  subHeaderText: 'Choose investment to add',
  items: [
    {
      text: 'Mutual Fund',
      description: 'Get detailed insights and recommendations on your external mutual fund investments',
    },
    {text: 'Stocks', description: 'Link your Zerodha account or upload your latest NSDL statement'},
  ],
};

export const StocksAddOption = {
  headerText: EXTERNAL_INVESTMENT,
  subHeaderText: 'Choose how to add stocks',
  items: [
    {
      text: 'Link Zerodha Account',
      description: 'Track your latest stock holdings by logging in to Zerodhas Kite portal',
    },
    {
      text: 'Upload NSDL Statement',
      description: 'Track your stock holdings by uploading your latest NSDL statement',
    },
  ],
};

export const MutualFundAddOption = {
  headerText: EXTERNAL_INVESTMENT,
  subHeaderText: 'Choose a method to add mutual fund investments',
  buttonText: 'Continue',
  testID: 'select-type-button',
  options: [
    {id: 'generate-cas', title: 'Generate CAS', description: 'Add a new email to get CAS'},
    {id: 'upload-cas', title: 'Upload CAS', description: 'Add an existing CAS'},
  ],
};

// Updating or removing an imported account

const DELETE_IT = 'Delete this investment from Kovantra';

export const UpdateRemoveExternalInvestment = {
  heading: 'MF Central Account',
  items: [
    {title: 'Update Details', subTitle: 'Update your External Investment', action: 'Update'},
    {title: 'Delete Account', subTitle: DELETE_IT, action: 'Delete'},
  ],
} as const;

export const UnlinkSyncExternalInvestment = {
  heading: 'Zerodha',
  items: [
    {title: 'Sync Investment', subTitle: 'Last updated', action: 'SyncZerodha'},
    {title: 'Unlink Account', subTitle: DELETE_IT, action: 'UnlinkZerodha'},
  ],
} as const;

export const DeleteUpdateNSDLExternalInvestment = {
  heading: 'External Stock Account',
  items: [
    {title: 'Update Details', subTitle: 'Last updated', action: 'Update'},
    {title: 'Remove Account', subTitle: DELETE_IT, action: 'Delete'},
  ],
} as const;

// Confirming a removal

export const CASStatementDeleteAlertData = {
  title: 'Remove Investment?',
  description:
    'All your external MF investment added to Kovantra will be removed from your total wealth. Do you want to continue?',
};

export const NSDLStatementDeleteAlertData = {
  ...CASStatementDeleteAlertData,
  title: 'Remove External Stock Account?',
};

export const StockStatementDeleteAlertData = {
  title: 'Remove External Stock Account?',
  description:
    'All your external investment added to Kovantra will be removed from your total wealth. Do you want to continue?',
};

export const unlinkZerodhaDeleteAlertData = {
  title: 'Unlink Zerodha Account?',
  description:
    'Your investments with Zerodha will be removed from your total wealth in Kovantra. Do you want to continue?',
};

// After an import

const TO_WEALTH = 'Take me to my Wealth';

export const externalInvestmentAddedModal = {
  title: 'External mutual funds are being imported',
  description: 'Your mutual funds investments are being imported to reflect external holdings.',
  importedTitle: 'External mutual funds are imported',
  importedDescription: 'Your mutual funds investments are imported to reflect external holdings.',
  actionButtonText: 'Review my portfolio',
  actionButtonTestID: 'review-portfolio-button',
  secondaryButtonText: TO_WEALTH,
  secondaryButtonTestID: 'see-investment-button',
};

export const ZerodhaModalData = {
  heading: 'Zerodha linked',
  description: 'Your investments in Stocks have been added based on your Zerodha account’s information.',
  actionButtonText: TO_WEALTH,
  testID: 'success-link-zerodha',
};

export const ZerodhaModalDataSynched = {
  heading: 'Zerodha synced',
  description: "We've updated your stock investments and net worth with your Zerodha investments",
  actionButtonText: TO_WEALTH,
  testID: 'success-synced-zerodha',
};

export const UploadNSDLData = {
  headerText: EXTERNAL_INVESTMENT,
  subHeaderText: 'NSDL statement',
  description: 'You can find your NSDL statement in an email from ',
  emailText: AppConfig.DEPOSITORY_SENDER_EMAIL,
  inputboxHeaderText1: 'Upload NSDL statement',
  inputboxHeaderText2: 'PAN number',
};

export const MUTUAL_FUND_TABS = [
  {id: MUTUAL_FUND_TYPE.KOVANTRA, key: 0, label: 'Kovantra'},
  {id: MUTUAL_FUND_TYPE.EXTERNAL, key: 1, label: 'External'},
];

export const allocationCard = <Value>(equity: Value, debt: Value) => [
  {cardTitle: 'Equity', cardColor: baseColors.slider_gradient_color_start, value: equity},
  {cardTitle: 'Debt', cardColor: baseColors.slider_gradient_1_color_end, value: debt},
];
