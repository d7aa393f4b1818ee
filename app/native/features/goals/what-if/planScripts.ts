import type {ChatPrompt, SegmentTable, WhatIfType} from './records';
import {bot, CHOOSE, EXPLORE, GREETING, group, menu, more, pause, UNDERSTOOD, user, whatNext} from './script';
import {PROMPT_WITHDRAWAL} from './withdrawalScripts';

const WITHOUT_REAL_ESTATE = 'Excluding real estate, how much do I need?';
const UPDATE_MY_PLAN = 'Got it 👌 Update my plan';
const INVEST = {invest: 'Invest now'};
const THANKS = {close: "I'm good 👍 Thanks", ...EXPLORE};

export const PROMPT_DEFAULT_FOR_ENTRY = group(
  GREETING,
  more('Tap on any one of the options below to begin.'),
);

export const OPTIONS = group(
  menu(CHOOSE, {
    retirement: 'What does it take to retire early?',
    'real-estate': WITHOUT_REAL_ESTATE,
    withdrawal: 'How will withdrawing today affect my goal?',
    'how-sip-calculated': 'How is my required SIP calculated?',
  }),
);

// Retiring earlier

export const PROMPT_DEFAULT_FOR_RETIREMENT: ChatPrompt = bot(
  'Let me check...\n\nYou had planned to retire at $plannedRetirementAge. When would you like to retire instead?',
);

const askedAge = user('Can I retire by $retirementAge?');
const span = more(
  'Your savings will have to see you from $retirementAge to $planUntil. That is $retirementPlanUntilDiff years of retirement.',
);
const target = ['Target corpus: $goalAmount by age $retirementAge', 'Time frame: $tenure years'];
const newSip = 'SIP: A new SIP of $additionalNewSIP';
const saveOrLeave = whatNext({save: UPDATE_MY_PLAN, close: 'End Chat', ...EXPLORE});

const retirement: SegmentTable = {
  potential_user: [
    group(
      askedAge,
      bot('Retiring at $retirementAge is an exciting goal!'),
      span,
      more("Here's the plan", [...target, newSip]),
      more('Good news! You can save $additionalSavingsPotential more each month, which covers the new SIP.'),
      more('Boost your SIP today, and let time do the rest 🚀'),
      saveOrLeave,
    ),
  ],
  non_potential_user: [
    group(
      askedAge,
      bot('That is an ambitious goal! Let us see if your assets will last till you are $planUntil.'),
      more('Here’s what you will need', [
        ...target,
        newSip,
        'Your additional savings: $additionalSavingsPotential per month',
      ]),
      more('As things stand, your savings won’t cover the higher SIP.'),
      more('Here are a few alternatives to consider:', [
        'Stick to retiring at $plannedRetirementAge',
        'Reevaluate after completing your EMI of $totalEMI',
        'Reassess when your earnings rise or your expenses fall',
      ]),
      whatNext(UNDERSTOOD),
    ),
  ],
  fully_met_user: [
    group(
      askedAge,
      bot('Retiring at $retirementAge is an exciting goal!'),
      span,
      more("Here's the plan", [...target, 'SIP: Just maintain your current SIP contributions']),
      more('You are well on track to retire at $retirementAge 🎉'),
      more('You have worked for it. Enjoy it!'),
      saveOrLeave,
    ),
  ],
};

export const PROMPT_ON_SAVE_FOR_RETIREMENT = group(
  user(UPDATE_MY_PLAN),
  bot('Financial Plan updated 🎉 ', [
    'Retirement age: $retirementAge',
    'Retirement Corpus: $goalAmount',
    'Required SIP: $requiredSIP',
  ]),
  whatNext({...INVEST, ...THANKS}),
);

// Without real estate

export const PROMPT_IF_REAL_ESTATE_NOT_ADDED = group(
  user(WITHOUT_REAL_ESTATE),
  bot('Let me check…'),
  bot('You haven’t added any real estate yet. Add it, and then try again.'),
  bot('Note: Give the estimated value of your property, other than the home that you live in.'),
  whatNext({'link-real-estate': 'Add real estate', ...THANKS}),
);

const askedWithout = [
  user('My real estate is worth $realEstateValue. How much should I save without it?'),
  bot(
    'Real estate is slow to sell, and you may want it as a backup home. Leaving it out makes your plan stronger.',
  ),
];
const WHAT_HAPPENS = 'Now, let us check out what happens ➡️';
const figuresWithout = [
  more('Without real estate, your total wealth is $totalCurrentWealthWithoutRealEstate'),
  more('Your current SIP contribution is $currentSIP (Kovantra + External SIP)'),
  more(
    'When you retire in $retirementYear, you will have achieved $goalCoveredPercentWithoutRealEstate of your retirement goal.',
  ),
  more('To get all the way, create a new SIP of $additionalNewSIP'),
];

const real_estate: SegmentTable = {
  potential_user: [
    group(
      ...askedWithout,
      more(WHAT_HAPPENS),
      ...figuresWithout,
      more('Your additional savings of $additionalSavingsPotential a month are enough for it 👍'),
      whatNext({...INVEST, ...UNDERSTOOD}),
    ),
  ],
  non_potential_user: [
    group(
      ...askedWithout,
      ...figuresWithout,
      more('Your additional savings of $additionalSavingsPotential a month will not cover the new SIP.'),
      more('Here are a few alternatives to consider 💡', [
        'Reevaluate after completing your EMIs of $totalEMI, or start a SIP when your savings potential grows',
        'Exit real estate and move to liquid assets at least 2 years before your first goal',
      ]),
      whatNext(UNDERSTOOD),
    ),
  ],
  fully_met_user: [
    group(
      ...askedWithout,
      more(WHAT_HAPPENS, [
        'Your wealth without real estate: $totalCurrentWealthWithoutRealEstate',
        'This covers 100% of your goals',
        'Just maintain your current SIP',
      ]),
      more('You are on track, even without your real estate 🎉'),
      whatNext(UNDERSTOOD),
    ),
  ],
};

/** What is said when the planning service has answered. */
export const PROMPT = {
  retirement,
  real_estate,
  withdrawal: PROMPT_WITHDRAWAL,
} satisfies Partial<Record<WhatIfType, SegmentTable>>;

// How the SIP is computed

export const HOW_SIP_CALCULATED = group(
  bot(
    'Your recommended SIP weighs your goals, expenses and savings, and inflation. Would you like the detailed breakdown?',
  ),
  pause('click-to-watch', 'Click to watch!'),
);

export const HOW_SIP_CALCULATED_STORY = group(
  {type: 'stories', key: 'howSipCalculated', subType: 'images'},
  more('I hope that this explanation helped!'),
  whatNext({...INVEST, ...UNDERSTOOD}),
);
