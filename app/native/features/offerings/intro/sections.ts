import {AwardGrey} from '#/components/icons/AwardGrey';
import {CashMachine} from '#/components/icons/CashMachine';
import {Deadline} from '#/components/icons/Deadline';
import {Family} from '#/components/icons/Family';
import {GrowthAsset} from '#/components/icons/GrowthAsset';
import {HighLiquidity} from '#/components/icons/HighLiquidity';
import {IndexFunds} from '#/components/icons/IndexFunds';
import {MarketMovement} from '#/components/icons/MarketMovement';
import {ParkedMoney} from '#/components/icons/ParkedMoney';
import {Passport} from '#/components/icons/Passport';
import {Score} from '#/components/icons/Score';
import {Statistic} from '#/components/icons/Statistic';
import {StrongCredit} from '#/components/icons/StrongCredit';
import {BROOKLING, PRINCIPAL_PROTECTION} from '#/domain/offeringConstants';
import {type ByTemplate, type PlanStep, step} from '#/features/planner/content/intros';
import {ASSET_HOST} from '#/services/config';

// What only the introductions of the child's plan and of principal protection have

export const WHY_SEPARATE_PLAN: ByTemplate<{title: string; data: PlanStep[]}> = {
  [BROOKLING]: {
    title: 'Why a separate child plan?',
    data: [
      step(GrowthAsset, 'Beat education inflation', 'Costs will triple in 20 years. Be financially prepared'),
      step(
        Deadline,
        'Deadline at age 17',
        "Your child's future is time-sensitive, requires a specific plan.",
      ),
      step(
        Family,
        'Your child is your priority',
        'Concrete goals brings clarity and discipline in investing.',
      ),
      step(
        Passport,
        'Say yes to your child’s dreams',
        'From sports to startup ideas, a well-researched plan is key.',
      ),
    ],
  },
  [PRINCIPAL_PROTECTION]: {
    title: 'How is your principal secure?',
    data: [
      step(
        ParkedMoney,
        'Parked in money market funds',
        'Known for stability making it perfect for principal protection.',
      ),
      step(
        StrongCredit,
        'Strong credit quality',
        'Underlying instruments are govt-backed or from large companies.',
      ),
      step(
        MarketMovement,
        'Protected from market movement',
        'Low market-sensitivity apt for predictable returns.',
      ),
      step(HighLiquidity, 'Ensures high liquidity', 'Ensures that you can withdraw your principal anytime.'),
    ],
  },
};

type Difference = {icon: PlanStep['icon']; boldTitle: string; weakTitle: string};

export const WHATS_DIFFERENT_IN: ByTemplate<{title: string; data: Difference[]}> = {
  [BROOKLING]: {
    title: 'How is Kovantra Brookling different from other plans?',
    data: [
      {icon: AwardGrey, boldTitle: 'Specifically curated funds', weakTitle: 'that beat education inflation'},
      {
        icon: Statistic,
        boldTitle: 'De-risked glide',
        weakTitle: 'path reducing equity allocation at right intervals',
      },
      {
        icon: Score,
        boldTitle: 'Pre-researched, recommended choices',
        weakTitle: 'to tell you how much you need',
      },
      {icon: CashMachine, boldTitle: 'Withdraw anytime', weakTitle: 'for life changes'},
    ],
  },
  [PRINCIPAL_PROTECTION]: {
    title: 'How do you get better returns?',
    data: [
      {
        icon: IndexFunds,
        boldTitle: 'Invest in Index funds for',
        weakTitle: 'consistent returns with lower volatility.',
      },
      {icon: Score, boldTitle: 'Lower taxes on gains', weakTitle: 'keeps more money in your pocket.'},
      {
        icon: AwardGrey,
        boldTitle: 'Kovantra recommended choices',
        weakTitle: 'tell you the best index funds to invest in.',
      },
    ],
  },
};

type Ticker = {
  heading?: string;
  title: string;
  plansCreated: number;
  italicSubtitle: string;
  subTitle: string;
};

const title = 'Chosen by people like you';

export const PLAN_TICKER: ByTemplate<Ticker> = {
  [BROOKLING]: {title, plansCreated: 750, italicSubtitle: 'parents', subTitle: 'created plans last week'},
  [PRINCIPAL_PROTECTION]: {
    heading: "Don't just take our word of it.",
    title,
    plansCreated: 28,
    italicSubtitle: 'Crores',
    subTitle: 'invested so far in this plan',
  },
};

const fund = (house: string, fundName: string, fundSlug: string) => ({
  icon: `${ASSET_HOST}/assets/amc/icon/${house}.png`,
  fundName,
  fundSlug,
});

export const PPG_DEBT_FUNDS = 0;
export const PPG_INDEX_FUNDS = 1;

/** In the order of the plan's steps, whose cards open them. */
export const PRINCIPAL_PROTECTION_FUND_INFO = [
  {
    heading: 'Recommended money market funds',
    description: 'Assuring low credit-risk, protection from market movements, and liquidity.',
    funds: [
      fund('hdfc', 'HDFC Money Market fund (G', 'hdfc-money-market-fund-growth'),
      fund('uti', 'UTI Money Market Fund (G)', 'uti-mmf-regular-growth'),
    ],
  },
  {
    heading: 'Recommended index funds',
    description: 'Tracking equity benchmarks for higher returns and growth.',
    funds: [
      fund('hdfc', 'HDFC Index Nifty 50 fund (G)', 'hdfc-index-fund-nifty-50-plan-growth-plan'),
      fund('uti', 'UTI Nifty 50 Index Fund (G)', 'uti-nifty-index-fund-growth'),
    ],
  },
];

export const PPGSchemeInfo = [
  {title: '5 Lakh', description: 'Minimum Investment'},
  {title: '5+ Years', description: 'Recommended Duration'},
  {title: 'No Lock-in', description: 'Zero penalties on withdrawal'},
];
