import {IS_PRODUCTION, WEB_APP_HOST, WEB_DOMAIN} from '#/services/config';

/** The plans' labels. In lower case they are also the service's codes for a subscription. */
export const PricingPlanTypes = {
  regular: 'Regular',
  direct: 'Direct',
  hni: 'HNI',
  directFamily: 'Direct_Family',
} as const;
type PricingPlanType = (typeof PricingPlanTypes)[keyof typeof PricingPlanTypes];

const IS_PRODUCTION_END_POINTS = IS_PRODUCTION;

export type PaymentPlan = {name?: string; keyName: string; plan_id: string; price: number; savings?: string};

const directPlans: PaymentPlan[] = [
  {
    name: '₹ 12,000 / 6 months',
    keyName: '6-monthly-direct',
    plan_id: 'Direct-Plan-2025-INR-Every-6-months',
    price: 12_000,
  },
  {
    name: '1 year',
    keyName: '1-year-direct',
    plan_id: IS_PRODUCTION_END_POINTS ? 'Direct-Plan-INR-INR-Yearly' : 'Direct-Plan-Test-INR-Daily',
    price: 1999,
  },
];

const HNI_PLAN_ID = 'Direct-Plan-INR-INR-Every-6-months';

export const ADVISORY_PAYMENT_PLANS: Partial<Record<PricingPlanType, PaymentPlan[]>> = {
  [PricingPlanTypes.direct]: directPlans,
  [PricingPlanTypes.directFamily]: directPlans,
  [PricingPlanTypes.hni]: [
    {keyName: '6-monthly-hni', plan_id: HNI_PLAN_ID, price: 23_994, savings: '20%'},
    {keyName: '1-monthly-hni', plan_id: HNI_PLAN_ID, price: 4999},
  ],
};

export const TimelineContent = {
  E_SIGN_ADVISORY_AGREEMENT: 'E-sign advisory agreement',
  PAYMENT_TENURE: 'Subscription payment',
  CONFIRM_SIP_UPDATE: 'Update your SIP to direct funds',
  E_SIGN_ACCOUNT_OPENING: 'E-sign to open account',
  RE_REGISTER_BANK_MANDATE: 'Register bank mandate',
} as const;

export const timelineTemplate: readonly {content: string; isComplete: boolean}[] = [
  TimelineContent.E_SIGN_ADVISORY_AGREEMENT,
  TimelineContent.PAYMENT_TENURE,
  TimelineContent.CONFIRM_SIP_UPDATE,
  TimelineContent.E_SIGN_ACCOUNT_OPENING,
].map(content => ({content, isComplete: false}));

/** Replaced by the member's id when the checkout's addresses are created. */
export const MEMBER_ID_PLACEHOLDER = `\${member_id}`;

const returnTo = (route: string) =>
  `${WEB_DOMAIN}/app_link?applink=kovantra://go/${route}?member_id=${MEMBER_ID_PLACEHOLDER}&weblink=${WEB_APP_HOST}/advisory-agreement`;

export const chargeBeeIntegration = {
  kind: 'subscription',
  redirect_url: returnTo('pricing_payment_status'),
  cancel_url: returnTo('pricing_payment_page'),
} as const;

export const CloneErrorReference = {CLONE_FAILED: 'clone_failed', OTP: 'OTP', OTHERS: 'others'} as const;

/** How long the service takes to process a payment or a change of plan. */
export const SETTLING_MS = 10_000;

export const SOMETHING_WENT_WRONG = 'Something went wrong!!';
