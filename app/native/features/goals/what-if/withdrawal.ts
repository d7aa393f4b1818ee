import {amountToString} from '#/domain/amounts';
import {customOrder, POSSIBILITY_HELPER_CASES} from '#/features/planner/constants';
import {calcualteGoalCoversAndRiskStatus, coverOf, type RiskGroup} from '#/features/planner/plan/goalCover';
import type {GoalResult} from '#/features/planner/records';
import type {Chat} from './chat';
import {displayed, type Outcome, outcomeValues, readFigures, segmentOf} from './figures';
import {
  eachGoalDetailedPrompt,
  generateFinalPrompts,
  generateWhatIfPrompts,
  getHoldings,
  MORE_THAN_ONE_SLIGHT_GOAL,
  type PromptValues,
  type RiskFlags,
  retreiveGoalTitleWithMajorRisk,
  retreiveGoalTitleWithOneSlightRisk,
  sortGoalsWithRisk,
  wordingFor,
} from './prompts';
import {withdrawalQuestion} from './questions';
import type {SegmentTable} from './records';
import * as scripts from './withdrawalScripts';

/** Shows how withdrawing money today would affect the goals. */
export function talkAboutWithdrawal(chat: Chat, goalsBefore: GoalResult[]) {
  const {answers, unlockedWealth} = readFigures();
  chat.say(scripts.PROMPT_DEFAULT_FOR_WITHDRWAL, {
    totalCurrentWealthWithoutLockedInAssets: displayed(unlockedWealth),
    holdings: getHoldings(answers),
  });
  chat.ask(6000, withdrawalQuestion(unlockedWealth), withdrawalAmount => {
    const scenario = {
      type: POSSIBILITY_HELPER_CASES.WHAT_IF_TYPE_WITHDRAWAL,
      otherFilters: {withdrawalAmount},
    };
    const compareWith = (before: GoalResult[]) =>
      chat.calculate(scenario, outcome => tellOutcome(chat, withdrawalAmount, before, outcome));
    // If a link has opened the chat, the goals' current status isn't known yet.
    if (goalsBefore.length) compareWith(goalsBefore);
    else chat.calculate({}, ({goals}) => compareWith(goals));
  });
}

/** Chooses the script that sums up the goals, by the worst risk among them. */
function summaryOf(groups: RiskGroup[], flags: RiskFlags): [SegmentTable, PromptValues?] {
  if (flags.isMajorRiskPresent) {
    const isOneGoal = Object.values(groups[0] ?? {}).flat().length === 1;
    return [
      isOneGoal
        ? scripts.PROMPT_WITHDRAWAL_RISK_SUMMARY_WITH_SINGLE_HIGHRISK
        : scripts.PROMPT_WITHDRAWAL_RISK_SUMMARY_WITH_HIGHRISK,
      {goalWithMajorRisk: retreiveGoalTitleWithMajorRisk(groups)},
    ];
  }
  if (!flags.isSlightRiskPresent) return [scripts.PROMPT_WITHDRAWAL_RISK_SUMMARY_WITH_ALL_NOIMPACT];
  const title = retreiveGoalTitleWithOneSlightRisk(groups);
  return title === MORE_THAN_ONE_SLIGHT_GOAL
    ? [scripts.PROMPT_WITHDRAWAL_RISK_SUMMARY_WITHOUT_HIGHRISK]
    : [
        scripts.PROMPT_WITHDRAWAL_RISK_SUMMARY_WITH_ONE_SLIGHTRISK_GOAL,
        {goalTitleWithSingleSlightRisk: title},
      ];
}

function tellOutcome(chat: Chat, amount: number, goalsBefore: GoalResult[], outcome: Outcome) {
  const {savingsPotential, unlockedWealth, currentSIP} = readFigures();
  const segment = segmentOf(outcome.requiredSIP, savingsPotential);
  const values = {
    ...outcomeValues(outcome),
    withdrawalAmount: displayed(amount),
    withdrawalAmountPercentage: amountToString((amount / unlockedWealth) * 100),
  };
  const say = (table: SegmentTable, more?: PromptValues) =>
    chat.say(wordingFor(table, segment), {...values, ...more});

  const effectOn = (goal: GoalResult) =>
    generateWhatIfPrompts(wordingFor(scripts.PROMPT_WITHDRAWAL_EFFECTS_AFTER_DETAILED, segment), {
      eachGoal: goal.title,
      goalCoverAfterWithdrawal: `${amountToString(coverOf(goal))}%`,
    });

  chat.on({
    for_emergencies: () => say(scripts.PROMPT_FOR_EMERGENCIES),
    for_evaluating: () => say(scripts.PROMPT_FOR_EVALUATING),
    detailed() {
      const groups = sortGoalsWithRisk(
        calcualteGoalCoversAndRiskStatus(outcome.goals, goalsBefore),
        customOrder,
      );
      const flags = {isMajorRiskPresent: false, isSlightRiskPresent: false};
      say(scripts.PROMPT_DETAIL_FOR_ME);
      chat.append(generateFinalPrompts(eachGoalDetailedPrompt(groups, segment, flags)));
      say(...summaryOf(groups, flags));
    },
    'remedy-withdrawal': () =>
      say(
        currentSIP > 0 ? scripts.PROMPT_REMEDY_FOR_WITHDRAWAL : scripts.PROMPT_REMEDY_FOR_WITHDRAWAL_ZEROSIP,
      ),
    'tell-me-more': () => say(scripts.PROMPT_WITHDRAW_LIQUID_ASSETS),
    'fully-met-continue'() {
      say(scripts.PROMPT_WITHDRAWAL_EFFECTS_AFTER_DETAILED_RELIEF);
      chat.append(generateFinalPrompts(outcome.goals.map(effectOn)));
      say(scripts.PROMPT_POST_WITHDRAWAL_FULY_MET);
    },
    'final-message': () => say(scripts.PROMPT_FINAL_CONCLUSION),
  });
  say(scripts.PROMPT_WITHDRAWAL);
}
