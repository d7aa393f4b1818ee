import type {SegmentTable} from './records';
import {
  bot,
  CHOOSE,
  group,
  menu,
  more,
  PROCEED,
  pause,
  UNDERSTOOD,
  user,
  whatNext,
  whenMet,
  whenNotMet,
} from './script';

// A button's label comes back as the investor's own words.
const EMERGENCIES = 'For emergencies';
const EVALUATING = 'I’m just evaluating';
const RELIEF = 'That’s a relief 😌';
const SEE = 'Sure, let’s see!';
const TELL_MORE = 'Tell me more!';
const GOT_IT = 'Ok, Got it.';
const AGREED = 'Understood 👍';

export const PROMPT_DEFAULT_FOR_WITHDRWAL = group(
  user('How will withdrawing today affect my goal achievement?'),
  bot('Taking money out early can set you back. Let us see by how much.'),
  bot(
    'You have a portfolio of $totalCurrentWealthWithoutLockedInAssets ($holdings).\n\nHow much of it do you need?',
  ),
);

const askedAmount = user(' I need to withdraw $withdrawalAmount');

export const PROMPT_WITHDRAWAL: SegmentTable = {
  ...whenNotMet(
    askedAmount,
    bot(
      'Got it. Withdrawing $withdrawalAmount means you’re taking out $withdrawalAmountPercentage% of your portfolio 👀',
    ),
    more('May I ask the reason for this withdrawal?'),
    menu(CHOOSE, {for_emergencies: EMERGENCIES, for_evaluating: EVALUATING}),
  ),
  ...whenMet(
    askedAmount,
    bot('Let me check..'),
    more('Good news! This withdrawal will not affect your goals.'),
    pause('fully-met-continue', RELIEF),
  ),
};

// The reason

export const PROMPT_FOR_EMERGENCIES = whenNotMet(
  user(EMERGENCIES),
  bot('I understand, some needs can’t wait. Shall we evaluate the impact on your goals?'),
  pause('detailed', PROCEED),
);

export const PROMPT_FOR_EVALUATING = whenNotMet(
  user(EVALUATING),
  bot('I can assist with that. Shall we evaluate the impact on your goals?'),
  pause('detailed', PROCEED),
);

// The comparison: a heading, which is shown once, and the message that is repeated

const compare = bot('Ok, let’s compare your progress before and after the withdrawal');
const byRisk = (line: string) =>
  whenNotMet(compare, {description: '$riskAnalyze:', stringAlternatives: [line]});

export const PROMPT_DETAIL_FOR_ME = whenNotMet(user(PROCEED));

export const PROMPT_WITHDRAWAL_EFFECTS_AFTER_DETAILED: SegmentTable = {
  ...byRisk(
    '$eachGoal: $goalCoverBeforeWithdrawal covered before --> $goalCoverAfterWithdrawal after withdrawal',
  ),
  ...whenMet(
    bot('Here’s a detailed view of your goals after withdrawal'),
    more(['$eachGoal: $goalCoverAfterWithdrawal covered!']),
  ),
};

export const PROMPT_WITHDRAWAL_EFFECTS_AFTER_DETAILED_NO_IMPACT = byRisk(
  '$eachGoal: $goalCoverAfterWithdrawal covered before and after',
);

export const PROMPT_SUMMARIZE_FOR_ME = whenNotMet(user('Certainly, keep it concise'));

export const PROMPT_WITHDRAWAL_EFFECTS_AFTER_SUMMARIZED = whenNotMet(
  bot('Comparing your progress before and after the withdrawal:'),
  more(['$eachGoal: $riskAnalyze']),
);

export const PROMPT_FOR_EMERGENCIES_OR_GOOD_TO_HAVE = whenMet(compare);

// The summary of the risks, and the remedy

const atRisk = (summary: string) => whenNotMet(bot(summary), pause('remedy-withdrawal', SEE));
const CATCH_UP = 'but you can catch up even after the withdrawal. Want to see how?';
const tellMore = pause('tell-me-more', TELL_MORE);

export const PROMPT_WITHDRAWAL_RISK_SUMMARY_WITH_HIGHRISK = atRisk(
  '$goalWithMajorRisk goals will be at higher risk by withdrawing $withdrawalAmount now. But you can catch up. Want to see how?',
);
export const PROMPT_WITHDRAWAL_RISK_SUMMARY_WITH_SINGLE_HIGHRISK = atRisk(
  `$goalWithMajorRisk goal is at risk, ${CATCH_UP}`,
);
export const PROMPT_WITHDRAWAL_RISK_SUMMARY_WITH_ONE_SLIGHTRISK_GOAL = atRisk(
  `$goalTitleWithSingleSlightRisk goal is slightly at risk, ${CATCH_UP}`,
);
export const PROMPT_WITHDRAWAL_RISK_SUMMARY_WITHOUT_HIGHRISK = atRisk(`Some goals are affected, ${CATCH_UP}`);

export const PROMPT_WITHDRAWAL_RISK_SUMMARY_WITH_ALL_NOIMPACT = whenNotMet(
  bot(
    'This withdrawal leaves your goals unaffected. Still, raising your SIP from $currentSIP to $requiredSIP keeps them on track.',
  ),
  tellMore,
);

export const PROMPT_REMEDY_FOR_WITHDRAWAL = whenNotMet(
  user(SEE),
  bot('Raise your SIP from the current $currentSIP to $requiredSIP with an annual step-up of 10%.'),
  tellMore,
);

export const PROMPT_REMEDY_FOR_WITHDRAWAL_ZEROSIP = whenNotMet(
  user(SEE),
  bot('Start a new SIP of $requiredSIP with an annual step-up of 10%.'),
  tellMore,
);

// The close

export const PROMPT_WITHDRAW_LIQUID_ASSETS = whenNotMet(
  user(TELL_MORE),
  bot(
    'Stay invested, so that compounding can do its work. If you need money, take it from liquid assets such as your savings account.',
  ),
  pause('final-message', GOT_IT),
);

export const PROMPT_WITHDRAWAL_EFFECTS_AFTER_DETAILED_RELIEF = whenMet(user(RELIEF));

export const PROMPT_POST_WITHDRAWAL_FULY_MET = whenMet(
  bot('The wealth that you have built and your running SIPs keep your goals progressing.'),
  pause('final-message', AGREED),
);

export const PROMPT_FINAL_CONCLUSION: SegmentTable = {
  ...whenNotMet(
    user(GOT_IT),
    bot('Whatever you decide, I am here to help.\n\nHappy investing! 🌟'),
    whatNext(UNDERSTOOD),
  ),
  ...whenMet(
    user(AGREED),
    bot('Stay invested for as long as you can, so that compounding keeps working for you.'),
    whatNext(UNDERSTOOD),
  ),
};
