import type {ReactNode} from 'react';
import {VoiceRecommended} from '#/components/icons/VoiceRecommended';
import {baseColors} from '#/components/primary/vantile/baseColors';
import type {ButtonVariants} from '#/components/primary/vantile/buttons/buttonVariants';
import {ALA_CARTE, LIQUID} from '#/domain/offeringConstants';
import type {START} from '#/features/portfolio/insights/insightConstants';

// How an investor compares with others of the same age

export const SELF = 'You';
export const OTHERS = 'Similar users';
export const PEER_PLANS = '3';
export const RECOMMENDED_PLANS = 2;
export const INVEST_MORE = 'Invest More';
export const INVEST_MORE_LC = 'invest_more';
export const ACHIEVED_LC = 'achieved';
export const LONG_TERM_FUND_CODE = ALA_CARTE;
export const EMERGENCY_FUND_CODE = LIQUID;

export type PeerStatus = typeof START | typeof INVEST_MORE_LC | typeof ACHIEVED_LC;
type Verdict = {primaryText: string; description: string; svg: ReactNode};
type PeerCard = {title: string} & Record<PeerStatus, Verdict>;

const svg = <VoiceRecommended width={12} height={12} fill={baseColors.gradient_color_start} />;

export const MF_CONSTANTS: PeerCard = {
  title: 'Mutual Fund Holdings',
  invest_more: {
    primaryText: 'Action Recommended',
    description: 'You’re investing less than Kovantra recommends. Start an additional SIP to catch up.',
    svg,
  },
  achieved: {
    primaryText: 'Beyond the call of duty',
    description: 'You’ve outdone yourself and your peers with disciplined investing. Excellent!',
    svg,
  },
  start: {
    primaryText: 'Action Recommended',
    description:
      'Things could be better. Start investing today, or import any mutual funds you already have!',
    svg,
  },
};

export const SIP_CONSTANTS: PeerCard = {
  title: 'Monthly Investments',
  invest_more: {
    primaryText: 'Action Recommended',
    description:
      'If you have room to invest more, Kovantra recommends increasing your SIP by at least ₹ 6,000 .',
    svg,
  },
  achieved: {
    primaryText: 'Beyond the call of duty',
    description: 'You’re investing at or above the recommended monthly investment. Fantastic job!',
    svg,
  },
  start: {
    primaryText: 'Recommended Action',
    description: 'Start investing today to make sure you’ll be able to achieve your financial goals!',
    svg,
  },
};

export const PLANS_CONSTANTS: PeerCard = {
  title: 'Plans Created',
  invest_more: {
    primaryText: 'Action Recommended',
    description:
      'Kovantra recommends having a plan for your long term savings and a fund in case of emergencies.',
    svg,
  },
  achieved: {
    primaryText: 'On the right track',
    description:
      'You’ve already set up some plans. In case you have more specific goals, try out our Skylen Goal Planners!',
    svg: null,
  },
  start: {
    primaryText: 'Action Recommended',
    description:
      'Start planning your financial goals so that you can be ready for anything that’s thrown your way.',
    svg,
  },
};

type Button = {variant: ButtonVariants; cta: string};

/** By the card's title; without a label the button offers what is missing to the recommended SIP. */
export const CTA_CONSTANTS: Record<string, Record<PeerStatus, Button>> = {
  [MF_CONSTANTS.title]: {
    invest_more: {variant: 'primary', cta: INVEST_MORE},
    achieved: {variant: 'tertiary', cta: INVEST_MORE},
    start: {variant: 'primary', cta: 'Start Investing'},
  },
  [SIP_CONSTANTS.title]: {
    invest_more: {variant: 'primary', cta: ''},
    achieved: {variant: 'tertiary', cta: INVEST_MORE},
    start: {variant: 'primary', cta: 'Start Investing'},
  },
};

/** Age; monthly SIP of similar users, the recommended one, and similar users' mutual funds. */
const peers = [
  [18, 16_791, 7_000, 1_075_294],
  [19, 23_090, 7_000, 775_201],
  [20, 11_100, 7_000, 548_706],
  [21, 11_553, 7_000, 788_589],
  [22, 7_197, 7_000, 734_519],
  [23, 12_278, 7_500, 542_027],
  [24, 9_574, 9_000, 245_027],
  [25, 9_145, 11_000, 367_730],
  [26, 9_613, 13_000, 250_178],
  [27, 11_033, 16_000, 413_096],
  [28, 12_789, 19_000, 371_962],
  [29, 14_283, 23_000, 449_578],
  [30, 13_364, 28_700, 443_004],
  [31, 14_608, 34_000, 501_592],
  [32, 14_595, 40_000, 507_506],
  [33, 16_493, 47_000, 597_897],
  [34, 16_051, 55_000, 607_593],
  [35, 16_813, 63_500, 623_225],
  [36, 18_059, 64_000, 681_874],
  [37, 16_730, 65_000, 692_816],
  [38, 18_442, 66_000, 823_910],
  [39, 18_757, 67_000, 824_479],
  [40, 19_171, 68_300, 976_393],
  [41, 23_104, 74_000, 2_019_424],
  [42, 20_678, 80_000, 1_032_588],
  [43, 24_986, 86_000, 2_821_136],
  [44, 24_076, 93_000, 1_543_041],
  [45, 22_500, 100_000, 1_496_207],
] as const;

type PeerValues = {SIP: {SIMILAR_USERS: number; RECOMMENDED: number}; AUM: number};

/** By age in whole years. */
export const PEER_VALUES: Record<number, PeerValues> = Object.fromEntries(
  peers.map(([age, SIMILAR_USERS, RECOMMENDED, AUM]) => [age, {SIP: {SIMILAR_USERS, RECOMMENDED}, AUM}]),
);
