import {CREATION_KEYS as KEYS} from './constants';
import {GREETING, group, menu, more, PROCEED, user, whatNext} from './script';

const endChat = {[KEYS.endChat]: 'No'};
const askAge = more('Hey, $userName\n\nWhen are you planning to retire?');

export const PROMPT_DEFAULT_FOR_CONTEXTUAL_WHAT_IF_FP_CREATION = group(
  GREETING,
  more(
    'Thinking about your retirement is a smart move.\n\nI just need 3 details to calculate your retirement readiness.',
  ),
  menu('Shall we start?', {[KEYS.start]: PROCEED, [KEYS.decline]: 'No'}),
);

export const CONTEXTUAL_WHAT_IF_FP_CREATION_PROMPT_DEFAULT_DECLINE = group(
  user('No'),
  more('Most people cannot retire before 60, for lack of planning. Three details are all it takes to begin.'),
  menu('Can we begin?', {[KEYS.start]: 'Yes', ...endChat}),
);

export const CONTEXTUAL_WHAT_IF_FP_CREATION_PROMPT_DEFAULT_FOLLOW_UP = group(
  user(PROCEED),
  more('Great! 👍\n\nFirst, let us get to know you.'),
);

export const CONTEXTUAL_WHAT_IF_FP_CREATION_PROMPT_NAME_EXISTS = group(user(PROCEED));

export const CONTEXTUAL_WHAT_IF_FP_CREATION_PROMPT_ACK_FOR_NAME_CREATION = group(
  user('$userName\n\n$dob years'),
  askAge,
);

export const CONTEXTUAL_WHAT_IF_FP_CREATION_PROMPT_AFTER_NAME_CREATED = group(askAge);

export const CONTEXTUAL_WHAT_IF_FP_CREATION_PROMPT_USER_NOT_ELIGIBLE = group(
  more(
    'We are unable to move forward with this financial plan, as it only supports retirement up to the age of 70.',
  ),
);

export const CONTEXTUAL_WHAT_IF_FP_CREATION_PROMPT_AFTER_RETIREMENT_AGE = group(
  user('$retirementAge'),
  more('Retiring at $retirementAge is an exciting goal! Let us estimate what you will need.'),
  {
    ...more('How much do you spend monthly today?'),
    note: 'Add up your constant expenses: groceries, transport, rent, utilities and house help.',
  },
);

export const CONTEXTUAL_WHAT_IF_FP_CREATION_PROMPT_AFTER_MONTHLY_EXPENSE = group(user('$monthlyExpense'), {
  ...more('You will need about $totalMonthlyExpenseRetire per month when you retire at $retirementAge.'),
  note: 'Inflation drives it that much higher, although spending drops to about 90% in retirement.',
});

export const CONTEXTUAL_WHAT_IF_FP_CREATION_PROMPT_FOR_EXISTING_INVESTMENTS_ZERO = group(
  more('Let us see if you have invested enough.\n\nHow much have you invested and saved so far?'),
);

export const CONTEXTUAL_WHAT_IF_FP_CREATION_PROMPT_FOR_EXISTING_INVESTMENTS_NON_ZERO = group(
  more('We see that you have saved $currentWealth across products. '),
);

export const CONTEXTUAL_WHAT_IF_FP_CREATION_PROMPT_AFTER_USER_GIVEN_INVESTMENTS = group(
  user('$currentWealth'),
);

export const CONTEXTUAL_WHAT_IF_FP_CREATION_PROMPT_AFTER_INVESTMENTS = group(
  more(
    'For a comfortable retirement at $retirementAge you need $goalAmount by $goalEndYear.\n\nYour savings of $currentWealth would be about $currentWealthOnFutureDate by then, leaving a gap of $totalShortFallAmountOnGoalDate.',
  ),
  menu('This can feel overwhelming! Want me to show you how to close the gap? ', {
    [KEYS.create]: 'Yes',
    ...endChat,
  }),
);

export const CONTEXTUAL_WHAT_IF_FP_CREATION_PROMPT_AFTER_INVESTMENTS_FULLY_MET = group(
  more(
    'You need about $goalAmount by $goalEndYear, and your savings of $currentWealth could grow to $currentWealthOnFutureDate by then 🎉\n\nYou can plan your other goals too, such as your child’s education or a home.',
  ),
  menu('Ready to build a complete financial plan?', {
    [KEYS.createAndOpenPlan]: 'Sure, help me plan for all my goals',
    ...endChat,
  }),
);

export const PROMPT_IF_PLAN_EXISTS = group(
  user('Yes'),
  more('You already have a complete financial plan, so I have left it as it is.'),
  whatNext({[KEYS.openPlan]: 'Take me to my plan', ...endChat}),
);

export const CONTEXTUAL_WHAT_IF_FP_CREATION_PROMPT_AFTER_CREATING_FP = group(
  user('Yes'),
  more('Steady investing gets you there: a $requiredSIP SIP is all you need.'),
  whatNext({
    [KEYS.invest]: 'Got it - take me to the funds to invest',
    [KEYS.openPlan]: 'Help me get a complete picture including other goals',
  }),
);
