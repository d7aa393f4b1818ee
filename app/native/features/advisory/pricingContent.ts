/*
 * Holds the fixed texts and tables for choosing a plan and for the waiting time while it is
 * switched. The values are built once, when the module loads, including the benefits link and the
 * provider lines made from the config. Plan labels come from `PricingPlanTypes`, as do the results
 * of the functions in plans.ts, so a selected plan can be matched to its entry by label.
 */
import {MoneyBack} from '#/components/icons/MoneyBack';
import {ShieldUnlock} from '#/components/icons/ShieldUnlock';
import {inAppWebLink} from '#/features/offerings/pricingFaqs';
import {BENEFITS_PAGE, PROVIDERS} from '#/services/config';
import {PricingPlanTypes} from './constants';

/**
 * `price` is a formatted text in one entry and a number in the other, so don't calculate with it:
 * `Number('5,000')` is NaN. In the regular plan `planDuration` and `alternatePrice` form one
 * sentence, "We earn a" and "commission from AMCs", so change them together.
 */
export const PRICING_PLANS = [
  {
    key: 'plan-3',
    label: PricingPlanTypes.direct,
    subLabel: 'month',
    price: '5,000',
    planDescription: 'Direct Funds',
    planDuration: 'payable upfront',
    alternatePrice: 'for 12 months',
  },
  {
    key: 'plan-1',
    label: PricingPlanTypes.regular,
    subLabel: 'month',
    price: 0,
    planDescription: 'Regular Funds',
    investors: '',
    planDuration: 'We earn a',
    alternatePrice: 'commission from AMCs',
  },
];

/**
 * One row of the comparison, with a flag for each plan. `hni` has a column here but no entry in
 * `PRICING_PLANS`.
 */
type PlanBenefit = {benefit: string; regular: boolean; direct: boolean; hni: boolean};

/**
 * Regular and direct differ only in the first two rows, the kind of funds. From "PMS & Bonds"
 * down, the rows are true for `hni` alone.
 */
export const PRICING_PLANS_BENEFITS: PlanBenefit[] = [
  {benefit: 'Regular funds', regular: true, direct: false, hni: false},
  {benefit: 'Direct funds', regular: false, direct: true, hni: true},
  {benefit: 'Fund advisory', regular: true, direct: true, hni: true},
  {benefit: 'Asset allocation', regular: true, direct: true, hni: true},
  {benefit: 'Fund monitoring', regular: true, direct: true, hni: true},
  {benefit: 'Fund exit alerts', regular: true, direct: true, hni: true},
  {benefit: 'Financial planning', regular: true, direct: true, hni: true},
  {benefit: 'PMS & Bonds', regular: false, direct: false, hni: true},
  {benefit: 'Tax planning', regular: false, direct: false, hni: true},
  {benefit: 'ESOP Advisory', regular: false, direct: false, hni: true},
  {benefit: 'Dedicated Advisor', regular: false, direct: false, hni: true},
];

export const VIEW_ALL_BENEFITS_URL = inAppWebLink(BENEFITS_PAGE);

/**
 * `icon` holds the component itself, not an element, so whoever shows the entry has to render it
 * and can choose its props.
 */
export const PRICING_PLANS_ADVANTAGES = {
  title: '',
  data: [
    {
      title: 'Risk-free trial',
      description: 'Full refund of fee paid if you cancel within the first 6 months.',
      icon: MoneyBack,
    },
    {
      title: 'No lock-in ever',
      description: 'Full refund of advance fee for unused months.',
      icon: ShieldUnlock,
    },
  ],
};

/**
 * Splits the distributor's name after its first word: "One Two Three" gives "One" and "Two Three".
 * The name then runs over the first two entries below.
 */
const [firstWord, ...restOfName] = PROVIDERS.distributor.split(' ');

/**
 * Each provider's sentence continues in the next entry, so the order matters and the pairs must
 * stay together.
 */
export const PROVIDER_COMPANY = [
  `Regular funds investing services provided by ${firstWord}`,
  `${restOfName.join(' ')} (${PROVIDERS.distributorCode})`,
  '',
  `Registered Investment Advisory (RIA) services provided by ${PROVIDERS.adviser}`,
  `(${PROVIDERS.adviserRegistration}, ${PROVIDERS.adviserMembership})`,
];

export const directPlanBenefits = [
  'Unbiased fund recommendations',
  'Personalised portfolio construction',
  'Continuous fund monitoring and exit alerts',
  'Comprehensive financial planning & goals',
  'Tidewise™ algorithm to save tax',
];

/**
 * `as const` keeps the image names as literal types, so the compiler can check a lookup by name.
 */
export const splashScreenData = [
  {image: 'kovantraDirect', text: 'Welcome to Kovantra Direct,\nOur new fee-based advisory plan'},
  {image: 'hniIcon', text: 'You can now invest in direct mutual funds'},
  {image: 'calendarImage', text: 'All your SIPs will be invested into direct mutual funds'},
] as const;

/** Possible reasons for a failed e-sign. */
export const ADVISORY_AGREEMENT_ERROR_MESSAGES = [
  'The name on your Aadhaar and PAN does not match.',
  'You may have exited the e-sign process before completing it.',
];

// The loader shows these in turn while a plan is switched
export const LOADING_MESSAGE_MS = 2500;
/**
 * With 2500 ms for each text, the third one starts after 5000 ms.
 */
export const LOADING_MESSAGES = [
  'Setting up your new account for direct funds...',
  'Deactivating your previous account in regular\nfunds...',
  'Switching your SIPs from regular to direct funds\nfor smooth investing...',
];
/**
 * Used by `useRevertToRegular`, whose work includes the request, the pause and the reload after a
 * success.
 */
export const LOADING_MESSAGES_REVERT_BACK_TO_REGULAR = [
  "Sit back and relax—we're setting things up for you!",
  'Closing your previous direct funds account securely...',
  'Getting your account ready to invest in regular funds..',
];
