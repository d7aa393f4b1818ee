import {numberIn, roundDownToClosestHundred} from '#/domain/amounts';
import {capitalizeWords} from '#/domain/utilities';
import {INFLATION_RATE} from '#/features/planner/constants';
import {investRoute} from '#/features/planner/investRoute';
import {getStoredPlan, isFinished} from '#/features/planner/plan/answers';
import {dispatch, getState} from '#/state/store';
import type {Chat} from './chat';
import {CREATION_KEYS as KEYS} from './constants';
import * as scripts from './creationScripts';
import {displayed, type Outcome, outcomeValues, readFigures, retirementIn} from './figures';
import {EXPENSE_QUESTION, LAST_RETIREMENT_AGE, retirementAgeQuestion, SAVINGS_QUESTION} from './questions';
import type {PromptGroup} from './records';
import type {ChatNavigation} from './ways';
import {whatIfActions} from './whatIfSlice';

/** Long enough for two messages, in milliseconds. */
const PAUSE = 3000;
const BEFORE_THE_PLAN = 5000;

/** Asks somebody without a plan three questions about retirement, and makes a draft plan from the answers. */
export function talkAboutFirstPlan(chat: Chat, navigation: ChatNavigation) {
  const {buttonAction: step} = chat;
  // If the wealth is tracked, the savings aren't asked for and stay 0.
  const given = {retirementAge: 0, expense: 0, savings: 0};

  const answers = () => ({
    monthlyExpense: String(given.expense),
    externalMutualFund: given.savings ? String(given.savings) : '',
    oneTimeYearlyExpense: '0',
    retirement: {key: String(given.retirementAge), label: String(given.retirementAge), subLabel: ''},
  });
  const currentWealth = () => displayed(given.savings || readFigures().trackedWealth);

  function greet(script: PromptGroup) {
    const {age, firstName} = readFigures();
    chat.setFooter(null);
    if (age >= LAST_RETIREMENT_AGE)
      return chat.say(scripts.CONTEXTUAL_WHAT_IF_FP_CREATION_PROMPT_USER_NOT_ELIGIBLE);
    chat.say(script, {userName: capitalizeWords(firstName), dob: age});
    chat.ask(PAUSE, retirementAgeQuestion(age), answer => {
      given.retirementAge = answer;
      step(KEYS.ageGiven);
    });
  }

  function openPlan(isFpCreatedViaContextual = true) {
    chat.end();
    navigation.navigate('financial_planner_tab', {isFpCreatedViaContextual});
  }

  function leave() {
    chat.end();
    navigation.goBack();
  }

  const calculate = () => chat.calculate({newFormData: answers()}, tellOutcome);
  const createFp = (then: () => void) =>
    chat.save({newFormData: answers(), isDraft: true}, then, () => {
      if (!isFinished(getStoredPlan(getState()))) return chat.sayNotSaved();
      // Made on another phone since this one has loaded the plans.
      chat.on({[KEYS.openPlan]: () => openPlan(false)});
      chat.say(scripts.PROMPT_IF_PLAN_EXISTS);
    });

  function tellOutcome(outcome: Outcome) {
    const {goalAmount, retirementYear, requiredSIP} = outcomeValues(outcome);
    const goal = retirementIn(outcome.goals);
    const grown = numberIn(goal?.total_external_portfolio_amount_on_goal_date);
    const values = {
      retirementAge: given.retirementAge,
      goalAmount,
      goalEndYear: retirementYear,
      requiredSIP,
      currentWealth: currentWealth(),
      currentWealthOnFutureDate: displayed(grown),
      totalShortFallAmountOnGoalDate: displayed(
        numberIn(goal?.total_future_goal_amount_on_goal_date) - grown,
      ),
    };
    const say = (script: PromptGroup) => () => chat.say(script, values);
    const verdict = () => step(outcome.requiredSIP > 0 ? KEYS.gap : KEYS.goalMet);

    chat.on({
      [KEYS.savingsGiven]() {
        chat.say(scripts.CONTEXTUAL_WHAT_IF_FP_CREATION_PROMPT_AFTER_USER_GIVEN_INVESTMENTS, values);
        wait(PAUSE, verdict);
      },
      [KEYS.gap]: say(scripts.CONTEXTUAL_WHAT_IF_FP_CREATION_PROMPT_AFTER_INVESTMENTS),
      [KEYS.goalMet]: say(scripts.CONTEXTUAL_WHAT_IF_FP_CREATION_PROMPT_AFTER_INVESTMENTS_FULLY_MET),
      [KEYS.create]: () => createFp(say(scripts.CONTEXTUAL_WHAT_IF_FP_CREATION_PROMPT_AFTER_CREATING_FP)),
      [KEYS.createAndOpenPlan]: () => createFp(() => wait(BEFORE_THE_PLAN, openPlan)),
      [KEYS.invest]() {
        chat.end();
        navigation.reset({index: 1, routes: [{name: 'home'}, investRoute(outcome.requiredSIP)]});
      },
    });
    if (given.savings) step(KEYS.savingsGiven);
    else verdict();
  }

  function wait(delay: number, then: () => void) {
    chat.setFooter('waiting');
    chat.after(delay, () => {
      chat.setFooter(null);
      then();
    });
  }

  chat.on({
    [KEYS.decline]: () => chat.say(scripts.CONTEXTUAL_WHAT_IF_FP_CREATION_PROMPT_DEFAULT_DECLINE),
    [KEYS.start]() {
      if (readFigures().isKnown) {
        chat.say(scripts.CONTEXTUAL_WHAT_IF_FP_CREATION_PROMPT_NAME_EXISTS);
        return step(KEYS.nameKnown);
      }
      chat.say(scripts.CONTEXTUAL_WHAT_IF_FP_CREATION_PROMPT_DEFAULT_FOLLOW_UP);
      chat.after(PAUSE, () => chat.setFooter('name-form'));
    },
    [KEYS.nameEntered]: () => greet(scripts.CONTEXTUAL_WHAT_IF_FP_CREATION_PROMPT_ACK_FOR_NAME_CREATION),
    [KEYS.nameKnown]: () => greet(scripts.CONTEXTUAL_WHAT_IF_FP_CREATION_PROMPT_AFTER_NAME_CREATED),
    [KEYS.ageGiven]() {
      chat.say(scripts.CONTEXTUAL_WHAT_IF_FP_CREATION_PROMPT_AFTER_RETIREMENT_AGE, given);
      chat.ask(PAUSE, EXPENSE_QUESTION, answer => {
        given.expense = answer;
        step(KEYS.expenseGiven);
      });
    },
    [KEYS.expenseGiven]() {
      const {retirementAge, expense} = given;
      const inflated = expense * (1 + INFLATION_RATE) ** (retirementAge - readFigures().age);
      chat.say(scripts.CONTEXTUAL_WHAT_IF_FP_CREATION_PROMPT_AFTER_MONTHLY_EXPENSE, {
        retirementAge,
        monthlyExpense: displayed(expense),
        totalMonthlyExpenseRetire: displayed(roundDownToClosestHundred(inflated)),
      });
      step(KEYS.wealthCheck);
    },
    [KEYS.wealthCheck]() {
      if (readFigures().trackedWealth > 0) {
        chat.say(scripts.CONTEXTUAL_WHAT_IF_FP_CREATION_PROMPT_FOR_EXISTING_INVESTMENTS_NON_ZERO, {
          currentWealth: currentWealth(),
        });
        return wait(2 * PAUSE, calculate);
      }
      chat.say(scripts.CONTEXTUAL_WHAT_IF_FP_CREATION_PROMPT_FOR_EXISTING_INVESTMENTS_ZERO);
      chat.ask(PAUSE, SAVINGS_QUESTION, answer => {
        given.savings = answer;
        calculate();
      });
    },
    [KEYS.openPlan]: () => openPlan(),
    [KEYS.endChat]: leave,
    close: leave,
  });

  dispatch(whatIfActions.setContextualWhatIf(true));
  chat.say(scripts.PROMPT_DEFAULT_FOR_CONTEXTUAL_WHAT_IF_FP_CREATION);
}
