import {exactText, pickYear} from './finding';
import {choose, press, refuseNextSave, savedPlans} from './planning';
import {back, callsTo, expect, logIn, open, type Page, setAnswer, shows, test, visible} from './walk';

async function begin(page: Page, mobile: string) {
  await logIn(page, mobile);
  await page.getByTestId('bottom-tab-financial-plan').click();
  await visible(page, 'goal-intro-continue').click();
  await visible(page, 'checkpoint-screen-cta').click();
}

function questions(page: Page) {
  const at = async (route: string, counter: string) => {
    await shows(page, route);
    await expect(exactText(page, /^Step \d+ of/)).toHaveText([`Step ${counter}`]);
  };
  const next = () => press(page, 'Next');
  const type = (field: string, value: string) => visible(page, `textinput-${field}`).fill(value);
  const answer = async (route: string, counter: string, amount?: string) => {
    await at(route, counter);
    if (amount) await type(route, amount);
    await next();
  };
  const pause = () => visible(page, 'checkpoint-screen-cta').click();
  return {at, next, type, answer, pause};
}

async function generate(page: Page) {
  await press(page, 'Generate my personalised plan');
  await shows(page, 'financial_planner_tab');
  const plan = (await savedPlans(page)).at(-1);
  if (!plan) throw new Error('No plan was saved');
  return plan;
}

test('two children and a spouse: every answer is in the saved plan, even after a refused and a lost save', async ({
  page,
}) => {
  const {at, next, type, answer, pause} = questions(page);
  await begin(page, '9000000004');
  await at('retirement', '1 of 18');
  await type('retirement', '71');
  await expect(exactText(page, /^Retire age must be between \d+ and 70/)).toBeVisible();
  await answer('retirement', '1 of 18', '62');
  await answer('kids_form', '2 of 18');
  await at('two_kids', '3 of 18');
  await type('older-kid-name', 'Mira');
  await type('older-kid-age', '16');
  await type('younger-kid-name', 'Dev');
  await type('younger-kid-age', '0');
  await expect(page.getByRole('button', {name: 'Next'})).toBeDisabled();
  await type('older-kid-age', '15');
  await next();
  await choose(page, '1 Cr (Premier college in India)');
  await answer('kids_college', '4 of 18');
  await answer('income_after_tax', '5 of 18', '200000');
  await answer('spouse_income_choice', '6 of 18');
  await answer('spouse_income', '7 of 18', '90000');
  await answer('other_annual_income', '8 of 18', '120000');

  // Closing this sheet with the back key doesn't count as a step.
  await expect(visible(page, 'checkpoint-screen-cta')).toBeVisible();
  await back(page);
  await answer('other_annual_income', '8 of 18');
  await pause();
  await answer('monthly_spends', '9 of 18', '70000');
  await answer('onetime_expense', '10 of 18', '150000');
  await at('emi', '11 of 18');
  await type('home-loan', '30000');
  await type('other-loan', '2500');
  await visible(page, 'dropdown-home-loan-maturity').click();
  await visible(page, 'button-date-continue').click();
  const maturity = await exactText(page, /^\w{3} \d\d, \d{4}$/).innerText();
  await next();
  await pause();
  await answer('monthly_sip', '12 of 18', '5000');
  await answer('mutual_fund_portfolio', '13 of 18', '100000');
  await answer('stock_portfolio', '14 of 18', '200000');
  await answer('other_provident_funds', '15 of 18', '300000');
  await at('fixed_deposit', '16 of 18');
  await type('fixed_deposit', '400000');
  await press(page, 'Skip');
  await at('real_estate_form', '17 of 18');
  await choose(page, 'Yes');
  await expect(page.getByRole('button', {name: 'Skip'})).toHaveCount(0);
  await answer('real_estate_form', '17 of 18', '5000000');
  await type('bank_balance', '60000');

  await refuseNextSave(page, 'lead-4');
  await press(page, 'Generate my personalised plan');
  await expect(exactText(page, 'Something went wrong')).toBeVisible();
  await shows(page, 'bank_balance');
  await setAnswer(page, {method: 'PUT', path: '/main/advisory/v3/users/lead-4', drop: true});
  await press(page, 'Generate my personalised plan');
  await shows(page, 'server_error');
  await back(page);
  await shows(page, 'bank_balance');
  const {form_data, api_payload} = await generate(page);

  expect(await savedPlans(page)).toHaveLength(3);
  expect(form_data).toMatchObject({
    retirement: {key: '62', label: '62'},
    kidsCount: {key: '2'},
    kidOneDetails: {olderKidName: 'Mira', olderKidAge: '15'},
    kidTwoDetails: {youngerKidName: 'Dev', youngerKidAge: '0'},
    college: {key: '2'},
    monthlyIncomeAfterTax: '200000',
    includeSpouseIncome: true,
    spouseIncomeAfterTax: '90000',
    otherAnnualIncome: '120000',
    monthlyExpense: '70000',
    oneTimeYearlyExpense: '150000',
    homeLoan: {amount: '30000', maturity},
    carLoan: {amount: '', maturity: ''},
    otherLoans: {amount: '2500', maturity: ''},
    monthlySIP: '5000',
    externalMutualFund: '100000',
    externalStock: '200000',
    externalOtherProvidentFunds: '300000',
    externalFixedDeposits: '400000',
    includeRealEstate: {label: 'Yes'},
    externalRealEstate: '5000000',
    bankSavings: '60000',
    isAllDataUpdated: true,
    currentStep: 18,
    totalSteps: 18,
    planRetireUntil: 100,
  });
  expect(form_data).not.toHaveProperty('healthInsurance');
  expect(api_payload.goals.map(({goal}) => goal.amount)).toEqual([990_000, 10_000_000, 10_000_000]);
  expect(api_payload.current_portfolio.map(({amount}) => amount)).toEqual([
    60_000, 400_000, 200_000, 100_000, 300_000, 5_000_000,
  ]);
  await expect(visible(page, 'wealth-value')).toHaveText(/60\.60\sL/);
});

test('going back keeps the answers, and the step counter stays right', async ({page}) => {
  const {at, next, type, answer} = questions(page);
  await begin(page, '9000000001');
  await answer('retirement', '1 of 18', '65');
  await choose(page, 'One kid');
  await next();
  await type('older-kid-name', 'Ira');
  await type('older-kid-age', '7');
  await answer('one_kid', '3 of 18');
  await answer('kids_college', '4 of 18');
  await answer('income_after_tax', '5 of 18', '150000');
  await choose(page, 'No');
  for (const counter of ['6 of 18', '6 of 17']) {
    await answer('spouse_income_choice', counter);
    await at('other_annual_income', '7 of 17');
    await press(page, 'Back');
  }
  for (const [route, counter] of [
    ['spouse_income_choice', 6],
    ['income_after_tax', 5],
    ['kids_college', 4],
    ['one_kid', 3],
  ] as const) {
    await at(route, `${counter} of 17`);
    await back(page);
  }
  await choose(page, 'No kids');
  await answer('kids_form', '2 of 17');
  await expect(visible(page, 'textinput-income_after_tax')).toHaveValue('1,50,000');
  await answer('income_after_tax', '3 of 15');
  await at('spouse_income_choice', '4 of 15');
  await expect(page.getByRole('radio', {name: 'No', exact: true})).toBeChecked();
});

test('answers that were taken back don’t count, and tracked holdings are shown instead of asked for', async ({
  page,
}) => {
  const {at, next, type, answer} = questions(page);
  await begin(page, '9000000001');
  await answer('retirement', '1 of 18', '65');
  await choose(page, 'No kids');
  await next();
  await answer('income_after_tax', '3 of 16', '150000');
  await answer('spouse_income_choice', '4 of 16');
  await answer('spouse_income', '5 of 16', '80000');
  await at('other_annual_income', '6 of 16');
  await open(page, 'spouse_income_choice');
  await choose(page, 'No');
  await next();
  await at('other_annual_income', '5 of 15');
  // Skip the questions in between: the first walk answers them.
  await open(page, 'monthly_spends');
  await answer('monthly_spends', '6 of 15', '60000');
  await open(page, 'monthly_sip');
  await expect(page.getByRole('textbox', {name: 'SIP with Kovantra'})).toHaveValue(/\d,\d{3}$/);
  await open(page, 'stock_portfolio');
  await expect(page.getByRole('textbox', {name: 'Stocks with Kovantra'})).toBeVisible();
  await expect(page.getByTestId('textinput-stock_portfolio')).toHaveCount(0);
  await open(page, 'real_estate_form');
  await choose(page, 'Yes');
  await type('real_estate_form', '9000000');
  await choose(page, 'No');
  await answer('real_estate_form', '14 of 15');

  await page.evaluate(() =>
    Object.assign(kovantra.device.remoteValues, {should_reset_navigation_in_fp: false}),
  );
  const {form_data, api_payload} = await generate(page);
  expect(form_data).toMatchObject({
    kidsCount: {key: '0'},
    monthlyIncomeAfterTax: '150000',
    includeSpouseIncome: false,
    spouseIncomeAfterTax: '',
    externalStock: '',
    externalRealEstate: '',
    bankSavings: '',
  });
  expect(api_payload.goals.map(({title}) => title)).toEqual(['Your retirement at 65']);
  expect(api_payload.current_portfolio).toEqual([]);
  await expect(exactText(page, 'Your retirement at 65')).toBeVisible();
});

test('a missing date of birth is asked for first, and a link to the last question saves no empty plan', async ({
  page,
}) => {
  await begin(page, '9000000002');
  await expect(visible(page, 'textinput-family-name-signup')).not.toBeEditable();
  const birthDate = 'dropdown-family-member-dob';
  await pickYear(page, birthDate, new Date().getFullYear() - 2);
  await expect(exactText(page, 'Primary account holder must be above 18 years of age')).toBeVisible();
  await expect(page.getByRole('button', {name: 'Next'})).toBeDisabled();
  await pickYear(page, birthDate, 1992);
  await press(page, 'Next');
  await questions(page).at('retirement', '1 of 18');
  expect((await callsTo(page, '/registrations', 'PUT')).map(({body}) => body)).toMatchObject([
    {
      context: 'Update name and dob',
      data: [{kind: 'user'}, {kind: 'member', date_of_birth: expect.stringMatching(/^1992-/)}],
    },
  ]);
  await press(page, 'Back');
  await shows(page, 'financial_planner_tab');

  await open(page, 'bank_balance');
  await press(page, 'Generate my personalised plan');
  await shows(page, 'retirement');
  expect(await savedPlans(page)).toEqual([]);
});
