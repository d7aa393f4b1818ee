import {CURRENT_YEAR} from '#/features/planner/constants';
import type {GoalResult, PlanAnswers} from '#/features/planner/records';
import {getState} from '#/state/store';
import {freshStore} from '#/testing/freshStore';
import {localService} from '#/testing/localService';
import {createChat, type Footer} from './chat';
import {CREATION_KEYS as KEYS} from './constants';
import {talkAboutFirstPlan} from './draftPlan';
import {talkAboutPlan} from './planConversation';
import {
  acceptedText,
  EXPENSE_QUESTION,
  earlierAgeQuestion,
  retirementAgeQuestion,
  SAVINGS_QUESTION,
  withdrawalQuestion,
} from './questions';

const service = localService();
const PLANNING = '/main/advisory/public/v1/possibility/new';
const PLANS = '/main/advisory/v3/users/offerings';
const navigation = {navigate: jest.fn(), goBack: jest.fn(), reset: jest.fn()};

/** With these answers, ₹12,000 are left each month. */
const ANSWERS: PlanAnswers = {
  retirement: {key: '60', label: '60'},
  monthlyIncomeAfterTax: '52000',
  monthlyExpense: '40000',
  bankSavings: '500000',
};
const TITLES = ['Your retirement at 60', 'Home, sweet', 'Car'];

const goalsCovered = (covers: number[]) =>
  covers.map((cover, place) => ({
    title: TITLES[place],
    investment_end_date: '2049-12-01',
    total_future_goal_amount_on_goal_date: 1000,
    total_shortfall_amount_on_goal_date: 1000 - 10 * cover,
  })) as GoalResult[];

const planningSays = (amount: number, covers = [80]) =>
  service.setAnswer({
    method: 'POST',
    path: PLANNING,
    body: {data: {min_monthly_investment: {amount}, goals: goalsCovered(covers)}},
  });

function begin(form_data?: PlanAnswers, age = 35) {
  service.logIn('lead-4');
  const members = [{id: 'member', first_name: 'asha', date_of_birth: `${CURRENT_YEAR - age}-05-10`}];
  freshStore({
    user: {
      leadID: 'lead-4',
      userDetailsResponse: {id: '1', lead_id: 'lead-4', members},
      meJsonResponse: {financial_data: form_data && {form_data, api_payload: {}}},
    },
  });
  let footer: Footer = null;
  let stopsWaiting = () => {};
  const chat = createChat(next => {
    footer = next;
    if (next !== 'waiting') stopsWaiting();
  });
  if (form_data) talkAboutPlan(chat, navigation, goalsCovered([80, 80, 80]));
  else talkAboutFirstPlan(chat, navigation);

  const settled = async () => {
    while (footer === 'waiting') await new Promise<void>(resolve => (stopsWaiting = resolve));
  };
  return {
    chat,
    footer: () => footer,
    async press(...keys: string[]) {
      for (const key of keys) {
        expect(offered()).toContain(key);
        chat.buttonAction(key);
        await settled();
      }
    },
    answer(number: number) {
      jest.advanceTimersByTime(6000);
      if (footer && typeof footer === 'object') footer.onAnswer(number);
      return settled();
    },
  };
}

const offered = () =>
  getState()
    .whatIf.prompts.at(-1)
    ?.ctaName?.map(({key}) => key);
const said = () =>
  getState()
    .whatIf.prompts.flatMap(prompt =>
      [prompt.description, prompt.alternatives, prompt.stringAlternatives].flat(),
    )
    .join('\n')
    .replaceAll('\u202f', '');

beforeEach(() =>
  jest.useFakeTimers({advanceTimers: true, doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask']}),
);
afterEach(() => jest.useRealTimers());

test('without wealth or a video there are two questions, and missing real estate can be added', async () => {
  const {press} = begin({...ANSWERS, bankSavings: '', externalOtherProvidentFunds: '900000'});
  expect(offered()).toEqual(['retirement', 'real-estate']);
  await press('real-estate', 'link-real-estate');
  expect(navigation.navigate).toHaveBeenCalledWith('real_estate', {shouldRedirectToFp: true});
  expect(await service.calls('possibility/new')).toEqual([]);
});

test.each([
  [0, 'Just maintain your current SIP', true],
  [8000, 'You can save ₹12K more each month', true],
  [12_000, 'Stick to retiring at 60', false],
])('retiring early needs an additional SIP of %i', async (sip, words, canSave) => {
  await planningSays(sip);
  const {press, answer} = begin(ANSWERS);
  await press('retirement');
  await answer(50);
  expect(said()).toContain(words);
  expect(said()).toContain('Time frame: 15 years');
  expect(said()).not.toContain('EMI');
  expect(offered()?.includes('save')).toBe(canSave);
});

test.each([
  [[60, 60, 80], 'Your retirement at 60, Home, sweet goals will be at higher risk by withdrawing ₹1L now'],
  [[61, 60, 80], 'Home, sweet goal is at risk'],
  [[61, 79, 80], 'Some goals are affected'],
  [[80, 80, 61], 'Car goal is slightly at risk'],
  [[80.3, 80, 80], 'raising your SIP from ₹0 to ₹8K'],
])('a withdrawal that reduces goals covered by 80 percent to %j', async (covers, summary) => {
  await planningSays(8000, covers);
  const {press, answer} = begin(ANSWERS);
  await press('withdrawal');
  await answer(100_000);
  await press('for_evaluating', 'detailed');
  expect(said()).toContain('taking out 20% of');
  expect(said()).toContain(summary);
  expect(said().match(/let’s compare/g)).toHaveLength(1);
  const bullets = getState().whatIf.prompts.flatMap(
    prompt => prompt.stringAlternatives?.[0]?.split(',') ?? [],
  );
  expect(bullets).toHaveLength(3);
});

test('after saving a new retirement age, a withdrawal is compared with that plan', async () => {
  await planningSays(8000, [40]);
  await service.setAnswer({path: PLANS, body: {offering_data: [], financial_data: {form_data: ANSWERS}}});
  const {press, answer} = begin(ANSWERS);
  await press('retirement');
  await answer(50);
  await press('save', 'explore', 'withdrawal');
  await planningSays(9000, [35]);
  await answer(100_000);
  await press('for_emergencies', 'detailed', 'remedy-withdrawal');
  expect(said()).toContain('40% covered before --> 35% after');
  expect(said()).toContain('Start a new SIP of ₹9K');
});

test('a failed question isn’t answered with earlier figures, and can be asked again', async () => {
  await planningSays(0);
  const {press, answer} = begin({...ANSWERS, externalRealEstate: '100000'});
  await press('retirement');
  await answer(50);
  await service.setAnswer({method: 'POST', path: PLANNING, status: 500});
  await press('explore', 'real-estate');
  expect(said()).toContain('Something went wrong');
  expect(said()).not.toContain('100% of your goals');
  await planningSays(20_000);
  await press('retry');
  expect(said()).toContain('will not cover the new SIP');
});

test('no SIP is suggested while the current ones aren’t known', async () => {
  await planningSays(8000);
  await service.setAnswer({method: 'GET', path: '/main/advisory/v5/transactions', status: 500, times: 1});
  const {press} = begin({...ANSWERS, externalRealEstate: '100000'});
  await press('real-estate');
  expect(await service.calls('possibility/new')).toEqual([]);
  await press('retry');
  expect(said()).toContain('create a new SIP of ₹8K');
});

test('a withdrawal that affects no goal lists how far they are covered, and ends', async () => {
  await planningSays(0, [100, 100]);
  const {press, answer} = begin(ANSWERS);
  await press('withdrawal');
  await answer(1000);
  await press('fully-met-continue', 'final-message');
  expect(said().match(/100% covered!/g)).toHaveLength(2);
  expect(offered()).toEqual(['close', 'explore']);
});

test('somebody who saves enough gets a draft, and then the plan', async () => {
  await planningSays(0, [100]);
  const {chat, press, answer} = begin();
  await press(KEYS.decline, KEYS.start);
  await answer(60);
  await answer(50_000);
  expect(said()).toContain('Hey, Asha');
  expect(said()).toContain('about ₹2.15L per month');
  const told = answer(90_000_000);
  await jest.advanceTimersByTimeAsync(0);
  await told;
  expect(offered()).toEqual([KEYS.createAndOpenPlan, KEYS.endChat]);

  navigation.navigate.mockClear();
  chat.buttonAction(KEYS.createAndOpenPlan);
  while (!getState().user.isFinancialDataUpdated) await jest.advanceTimersByTimeAsync(1);
  await jest.advanceTimersByTimeAsync(5000);
  expect(navigation.navigate).toHaveBeenCalledWith('financial_planner_tab', {isFpCreatedViaContextual: true});
});

test('nothing is asked at 70, or after the chat was closed', async () => {
  const old = begin(undefined, 70);
  await old.press(KEYS.start);
  expect(said()).toContain('only supports retirement up to the age of 70');

  const left = begin(ANSWERS);
  await left.press('retirement');
  left.chat.stop();
  jest.advanceTimersByTime(6000);
  expect([old.footer(), left.footer()]).toEqual([null, null]);
});

test.each([
  ['an earlier age', earlierAgeQuestion(35, 60), 36, 59],
  ['a first plan’s age', retirementAgeQuestion(69), 70, 70],
  ['a withdrawal', withdrawalQuestion(500_000), 1000, 500_000],
  ['the expense', EXPENSE_QUESTION, 1000, 250_000_000],
  ['the savings', SAVINGS_QUESTION, 10_000, 250_000_000],
])('the limits of %s', (_, {check}, least, most) => {
  const isRefused = (number: number) => !!check(String(number));
  expect([least - 1, least, most, most + 1].map(isRefused)).toEqual([true, false, false, true]);
});

test('only digits are accepted', () => {
  expect(['5.5', '0', '', '00', 'x', '5a'].map(acceptedText)).toEqual([
    '55',
    '0',
    '',
    undefined,
    undefined,
    undefined,
  ]);
});
