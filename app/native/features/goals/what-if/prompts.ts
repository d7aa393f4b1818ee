import {numberIn} from '#/domain/amounts';
import {riskStatusTypes} from '#/features/planner/constants';
import type {CoverChange, RiskGroup} from '#/features/planner/plan/goalCover';
import {getTrackedValue} from '#/features/planner/plan/savings';
import type {Answer, PlanAnswers} from '#/features/planner/records';
import {INSTRUMENT_PRODUCT_GROUP} from '#/features/portfolio/wealth/aggregationKeys';
import type {ChatPrompt, PromptGroup, Segment, SegmentTable} from './records';
import {
  PROMPT_WITHDRAWAL_EFFECTS_AFTER_DETAILED,
  PROMPT_WITHDRAWAL_EFFECTS_AFTER_DETAILED_NO_IMPACT,
  PROMPT_WITHDRAWAL_EFFECTS_AFTER_SUMMARIZED,
} from './withdrawalScripts';

export type PromptValues = Record<string, Answer | string[] | undefined>;

export const wordingFor = (table: SegmentTable, segment: Segment) => table[segment]?.[0] ?? {};

function fillPrompt(prompt: ChatPrompt, values: PromptValues): ChatPrompt {
  const hasNoEmi = typeof values.totalEMI === 'number' && values.totalEMI <= 0;
  const fill = (text: string) =>
    hasNoEmi && text.includes('totalEMI')
      ? ''
      : text.replace(/\$(\w+)/g, (_, name) => String(values[name] ?? ''));
  const {description = '', alternatives, stringAlternatives, note = '', ...rest} = prompt;
  const texts = {
    description: Array.isArray(description) ? description.map(fill) : fill(description),
    alternatives: alternatives?.map(fill),
    stringAlternatives: stringAlternatives?.map(fill),
    note: fill(note),
  };
  return {...Object.fromEntries(Object.entries(texts).filter(([, text]) => text?.length)), ...rest};
}

/** Fills in the values. Lines about EMIs are dropped when there are none, and so is a message that is left without words. */
export const generateWhatIfPrompts = (group: PromptGroup, values: PromptValues = {}): PromptGroup =>
  Object.fromEntries(
    Object.entries(group).flatMap(([name, prompt]) => {
      const filled = fillPrompt(prompt, values);
      return filled.description || prompt.alternatives ? [[name, filled]] : [];
    }),
  );

export const replaceValuesInPrompt = (plannedRetirementAge: Answer, prompt: ChatPrompt) =>
  fillPrompt(prompt, {plannedRetirementAge});

// What a withdrawal does to the goals

export type RiskFlags = {isMajorRiskPresent: boolean; isSlightRiskPresent: boolean};

export const MORE_THAN_ONE_SLIGHT_GOAL = 'moreThanOneSlightGoal';

const statusOf = (group: RiskGroup) => Object.keys(group)[0] ?? '';
const goalsAt = (groups: RiskGroup[], status: string) => groups.flatMap(group => group[status] ?? []);

export const sortGoalsWithRisk = (groups: RiskGroup[], order: string[]) =>
  groups.sort((one, other) => order.indexOf(statusOf(one)) - order.indexOf(statusOf(other)));

/** Raises the group's flag, and fills the table's wording once for each of its goals. */
function fillForEachGoal(group: RiskGroup, table: SegmentTable, segment: Segment, flags: RiskFlags) {
  const status = statusOf(group);
  if (status === riskStatusTypes.atMajorRisk) flags.isMajorRiskPresent = true;
  if (status === riskStatusTypes.atSlightRisk) flags.isSlightRiskPresent = true;
  return goalsAt([group], status).map((goal: CoverChange) =>
    generateWhatIfPrompts(wordingFor(table, segment), {
      riskAnalyze: status,
      // A comma would begin a new bullet.
      eachGoal: goal.goalTitle.replaceAll(',', ''),
      goalCoverBeforeWithdrawal: goal.goalCoveredBefore,
      goalCoverAfterWithdrawal: goal.goalCoveredAfter,
    }),
  );
}

export const eachGoalSummarizedPrompt = (groups: RiskGroup[], segment: Segment, flags: RiskFlags) =>
  groups.flatMap(group => fillForEachGoal(group, PROMPT_WITHDRAWAL_EFFECTS_AFTER_SUMMARIZED, segment, flags));

/** One message for each status, with a bullet for each of its goals. */
export const eachGoalDetailedPrompt = (groups: RiskGroup[], segment: Segment, flags: RiskFlags) =>
  groups.map((group): PromptGroup => {
    const table =
      statusOf(group) === riskStatusTypes.noImpact
        ? PROMPT_WITHDRAWAL_EFFECTS_AFTER_DETAILED_NO_IMPACT
        : PROMPT_WITHDRAWAL_EFFECTS_AFTER_DETAILED;
    const filled = fillForEachGoal(group, table, segment, flags);
    const lines = filled.flatMap(({prompt1}) => prompt1?.stringAlternatives ?? []);
    return {...filled[0], prompt1: {...filled[0]?.prompt1, stringAlternatives: [lines.join(',')]}};
  });

/** The heading once, then each group's own message. */
export const generateFinalPrompts = (groups: (PromptGroup | ChatPrompt[])[]): ChatPrompt[] =>
  groups.flatMap((group, index) => (index ? Object.values(group).slice(1, 2) : Object.values(group)));

export const retreiveGoalTitleWithMajorRisk = (groups: RiskGroup[]) =>
  goalsAt(groups, riskStatusTypes.atMajorRisk)
    .map(({goalTitle}) => goalTitle)
    .join(', ');

export function retreiveGoalTitleWithOneSlightRisk(groups: RiskGroup[]) {
  const [first, second] = goalsAt(groups, riskStatusTypes.atSlightRisk);
  return second ? MORE_THAN_ONE_SLIGHT_GOAL : (first?.goalTitle ?? '');
}

/** What can be withdrawn from, to be joined by commas alone. Reads the store. */
export function getHoldings(answers: PlanAnswers) {
  const {MUTUAL_FUNDS, STOCKS, BANK_ACCOUNTS} = INSTRUMENT_PRODUCT_GROUP;
  const amounts = {
    'Mutual Funds': [getTrackedValue(MUTUAL_FUNDS), answers.externalMutualFund],
    Stocks: [getTrackedValue(STOCKS), answers.externalStock],
    'Fixed deposits': [getTrackedValue(BANK_ACCOUNTS), answers.externalFixedDeposits],
    'Savings bank': [answers.bankSavings],
  };
  return Object.entries(amounts)
    .filter(([, held]) => held.some(amount => numberIn(amount) > 0))
    .map(([name], index) => (index ? ` ${name}` : name));
}
