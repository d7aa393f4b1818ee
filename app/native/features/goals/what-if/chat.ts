import {financialPlanEvents} from '#/features/financial-plan/events';
import {loadTransactions} from '#/features/financial-plan/runningSips';
import {getPossibilityPayloadAndUpdatedFormData} from '#/features/planner/plan/request';
import {PLAN_NOT_SAVED, type PlanChange, savePlan} from '#/features/planner/savePlan';
import {createAttempts, guardPerson} from '#/state/guard';
import {dispatch, getState} from '#/state/store';
import {WHAT_IF_TYPE_FP_CREATION} from './constants';
import type {Outcome} from './figures';
import {getChatContext, getChatContextForWhatIfEvent, getChatResponseForWhatIfEvent} from './labels';
import {generateWhatIfPrompts, type PromptValues} from './prompts';
import type {Question} from './questions';
import type {ChatPrompt, PromptGroup} from './records';
import {bot, group, whatNext} from './script';
import {getRecommendedSIPAmountForWhatIf, whatIfActions} from './whatIfSlice';

export type Asked = Question & {onAnswer: (answer: number) => void};

/** What is shown below the messages. With "waiting", the guide seems to be typing. */
export type Footer = Asked | 'name-form' | 'waiting' | null;

type Steps = Record<string, () => void>;
type Scenario = Parameters<typeof getPossibilityPayloadAndUpdatedFormData>[0];

export type Chat = ReturnType<typeof createChat>;

function logStep(key: string) {
  const {whatIfType} = getState().whatIf;
  financialPlanEvents.onClick.financialPlanChatOptionClick(
    whatIfType === WHAT_IF_TYPE_FP_CREATION
      ? {
          chat_response: getChatResponseForWhatIfEvent(key),
          chat_context: getChatContextForWhatIfEvent(whatIfType),
        }
      : {chat_response: key, chat_context: getChatContext(key)},
  );
}

/**
 * Asks the planning service. Resolves with undefined on a failure, or if the current SIPs can't be loaded:
 * without them, the answer would ask for them a second time.
 */
async function outcomeOf(scenario: Scenario): Promise<Outcome | undefined> {
  const isSamePerson = guardPerson();
  await loadTransactions();
  if (!isSamePerson() || !getState().transactions.allTransactions) return undefined;
  const {api_payload} = getPossibilityPayloadAndUpdatedFormData(scenario);
  const result = await dispatch(getRecommendedSIPAmountForWhatIf(api_payload));
  if (!getRecommendedSIPAmountForWhatIf.fulfilled.match(result)) return undefined;
  const {min_monthly_investment, goals} = result.payload.response.data.data;
  return {requiredSIP: min_monthly_investment.amount, goals};
}

/** The functions that all conversations use. `stop` also cancels whatever is still running. */
export function createChat(setFooter: (footer: Footer) => void) {
  const steps = new Map<string, () => void>();
  const timers = new Set<ReturnType<typeof setTimeout>>();
  const attempts = createAttempts();

  // Copies, because messages are told apart by identity, and the same script may be used twice.
  const append = (prompts: ChatPrompt[]) =>
    void dispatch(whatIfActions.setPrompts(prompts.map(prompt => ({...prompt}))));
  const say = (script: PromptGroup, values?: PromptValues) =>
    append(Object.values(generateWhatIfPrompts(script, values)));

  /** Sets what the buttons with these keys do. */
  function on(added: Steps) {
    for (const [key, step] of Object.entries(added)) steps.set(key, step);
  }

  function after(delay: number, step: () => void) {
    const isCurrent = attempts.begin();
    timers.add(setTimeout(() => isCurrent() && step(), delay));
  }

  async function waitFor<Result>(work: Promise<Result>, then: (result: Result) => void) {
    const isCurrent = attempts.begin();
    setFooter('waiting');
    const result = await work;
    if (!isCurrent()) return;
    setFooter(null);
    then(result);
  }

  function calculate(scenario: Scenario, then: (outcome: Outcome) => void) {
    waitFor(outcomeOf(scenario), outcome => {
      if (outcome) return then(outcome);
      on({retry: () => calculate(scenario, then)});
      say(
        group(
          bot('Something went wrong. I couldn’t work that out.'),
          whatNext({retry: 'Try again', close: 'End Chat'}),
        ),
      );
    });
  }

  /** Each card accepts only one press, so the pressed card is shown again. */
  function sayNotSaved() {
    const card = getState().whatIf.prompts.slice(-1);
    say(group(bot(`${PLAN_NOT_SAVED}. Your plan was not saved.`), ...card));
  }

  function stop() {
    attempts.cancel();
    timers.forEach(clearTimeout);
    timers.clear();
  }

  return {
    append,
    say,
    on,
    after,
    calculate,
    stop,
    setFooter,
    buttonAction(key: string) {
      logStep(key);
      (steps.get(key) ?? steps.get('close'))?.();
    },
    ask(delay: number, question: Question, then: (answer: number) => void) {
      let isAnswered = false;
      const onAnswer = (answer: number) => {
        if (isAnswered) return;
        isAnswered = true;
        setFooter(null);
        then(answer);
      };
      after(delay, () => setFooter({...question, onAnswer}));
    },
    sayNotSaved,
    save(change: PlanChange, then: () => void, otherwise = sayNotSaved) {
      waitFor(savePlan(change), isSaved => (isSaved ? then() : otherwise()));
    },
    end() {
      stop();
      setFooter(null);
      dispatch(whatIfActions.invalidateWhatIf());
      financialPlanEvents.onClick.financialPlanChatClosed();
    },
  };
}
