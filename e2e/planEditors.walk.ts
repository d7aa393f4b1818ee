import {exactText} from './finding';
import {choose, press, refuseNextSave, savedPlans} from './planning';
import {back, callsTo, expect, follow, logIn, type Page, setAnswer, shows, test, visible} from './walk';

async function openPlan(page: Page) {
  await logIn(page, '9000000010');
  await page.getByTestId('bottom-tab-financial-plan').click();
}

const FIGURES = {
  income: 'additional-savings-potential-value',
  wealth: 'wealth-value',
  sip: 'current-sip-value',
};

/** Opens a row of the plan. Its sections close whenever the plan is computed again, so this may take several tries. */
async function openRow(page: Page, section: keyof typeof FIGURES, key: string) {
  await expect(async () => {
    // On a busy machine a press may open the sheet, and still take too long.
    if (await page.getByRole('dialog').count()) return;
    if (!(await visible(page, `card-${key}`).isVisible()))
      await visible(page, FIGURES[section]).click({timeout: 2000});
    await visible(page, `card-${key}`).click({timeout: 2000});
  }).toPass();
}

async function save(page: Page, label = 'Save') {
  await press(page, label);
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

test('each editor changes only its own answer, and a refused save is reported and keeps what was typed', async ({
  page,
}) => {
  await openPlan(page);
  await openRow(page, 'income', 'monthlyExpense');
  const expense = visible(page, 'textinput-edit-monthlyExpense');
  await expect(expense).toHaveValue('1,20,000');
  await expense.fill('999');
  await expect(exactText(page, 'Expense should be more than 1,000')).toBeVisible();
  await expect(visible(page, 'button-edit-incomeExpense-update')).toBeDisabled();
  await expense.fill('100000');
  await refuseNextSave(page, 'lead-10');
  await press(page, 'Save');
  await expect(exactText(page, 'Something went wrong')).toBeVisible();
  await expect(expense).toHaveValue('1,00,000');
  await save(page);

  let expected = (await savedPlans(page)).at(-1)?.form_data;
  expect(expected).toMatchObject({monthlyExpense: '100000', monthlyIncomeAfterTax: '240000'});
  const expectSaved = async (changes: object) => {
    expected = {...expected, ...changes};
    expect((await savedPlans(page)).at(-1)?.form_data).toEqual(expected);
  };

  for (const [section, row, field, typed, changes] of [
    ['income', 'monthlyIncomeAfterTax', 'monthlyIncomeAfterTax', '300000', {monthlyIncomeAfterTax: '300000'}],
    [
      'income',
      'spouseIncomeAfterTax',
      'spouseIncomeAfterTax',
      '',
      {spouseIncomeAfterTax: 0, includeSpouseIncome: false},
    ],
    ['income', 'otherAnnualIncome', 'otherAnnualIncome', '240000', {otherAnnualIncome: '240000'}],
    ['income', 'oneTimeYearlyExpense', 'oneTimeYearlyExpense', '120000', {oneTimeYearlyExpense: '120000'}],
    ['sip', 'external-sip', 'monthly-sip', '8000', {monthlySIP: '8000'}],
    ['wealth', 'bankSavings', 'bankSavings', '750000', {bankSavings: '750000'}],
  ] as const) {
    await openRow(page, section, row);
    await visible(page, `textinput-edit-${field}`).fill(typed);
    await save(page);
    await expectSaved(changes);
  }
  expect((await savedPlans(page)).at(-1)?.last_updated).toBe('');
});

test('all loans are changed together, and the amount left each month changes with them', async ({page}) => {
  await openPlan(page);
  await openRow(page, 'income', 'homeLoan');
  await visible(page, 'textinput-edit-homeLoan').fill('250000000');
  await expect(visible(page, 'button-edit-emi-update')).toBeDisabled();
  await press(page, 'Reset');
  await expect(visible(page, 'textinput-edit-homeLoan')).toHaveValue('45,000');
  await visible(page, 'textinput-edit-homeLoan').fill('0');
  await visible(page, 'textinput-edit-carLoan').fill('12000');
  await visible(page, 'dropdown-carLoan-maturity').click();
  await visible(page, 'button-date-continue').click();
  const maturity = await visible(page, 'dropdown-carLoan-maturity')
    .getByText(/\d{4}$/)
    .innerText();
  await save(page, 'Update');
  expect((await savedPlans(page)).map(({form_data}) => form_data)).toMatchObject([
    {monthlySIP: '5000', homeLoan: {amount: '', maturity: ''}, carLoan: {amount: '12000', maturity}},
  ]);

  await openRow(page, 'sip', 'kovantra-sip');
  const sips = Number(
    (await page.getByRole('dialog').getByText(/^₹/).first().innerText()).replace(/\D/g, ''),
  );
  const left = 240_000 + 120_000 + 10_000 - 120_000 - 20_000 - 12_000 - 5000 - sips;
  await expect(visible(page, FIGURES.income)).toContainText((left / 100_000).toFixed(2));
  await press(page, 'Invest More');
  await expect.poll(() => page.evaluate(() => kovantra.route())).toMatch(/select_product_account|invest_mf/);
});

test('pressing a row of wealth opens its holdings, or the form for tracking it', async ({page}) => {
  await openPlan(page);
  await openRow(page, 'wealth', 'externalMutualFund');
  await visible(page, 'card-mf-external').click();
  await shows(page, 'wealth_product_screen');
  await back(page);
  for (const [key, heading, route] of [
    ['externalMutualFund', 'Track Your Mutual Funds', 'add_mf'],
    ['externalStock', 'Track Your Investments', 'add_stocks'],
    ['externalFixedDeposits', 'Track Your Investments', 'fixed_deposit_form'],
    ['externalOtherProvidentFunds', 'Track Your Investments', 'select_govt_scheme'],
    ['externalRealEstate', 'Track Your Investments', 'real_estate'],
  ] as const) {
    await openRow(page, 'wealth', key);
    await press(page, heading);
    await shows(page, route);
    await expect(page.getByTestId('loading')).toHaveCount(0);
    await back(page);
    await shows(page, 'financial_planner_tab');
  }
  expect(await savedPlans(page)).toEqual([]);
});

test('a property that was entered by hand and is tracked later counts once, with its new value', async ({
  page,
}) => {
  await openPlan(page);
  await openRow(page, 'wealth', 'externalRealEstate');
  await press(page, 'Track Your Investments');
  await visible(page, 'textinput-property-name').fill('Hill House');
  await visible(page, 'textinput-purchase-price').fill('4567000');
  await visible(page, 'dropdown-purchase-year').click();
  await visible(page, 'button-year-continue').click();
  await page.getByRole('button', {name: 'Add Real Estate'}).last().click();
  await expect(exactText(page, 'Real estate added. Redirecting....')).toBeVisible();
  await page.getByRole('button', {name: 'Ok got it!'}).click();

  const properties = async () =>
    (await callsTo<{current_portfolio: {type: string}[]}>(page, '/possibility/new'))
      .at(-1)
      ?.body.current_portfolio.flatMap(({type}) => (type.endsWith('REAL_ESTATE') ? [type] : []));
  await expect.poll(properties).toEqual(['REAL_ESTATE']);
  expect((await savedPlans(page)).at(-1)?.form_data).toMatchObject({externalRealEstate: '0'});
  await openRow(page, 'wealth', 'externalRealEstate');
  await shows(page, 'wealth_product_screen');
});

test('the health survey judges only saved answers, computes the household’s premium, and can be repeated', async ({
  page,
}) => {
  await logIn(page, '9000000010');
  await follow(page, 'kovantra://go/financial_planning_insurance_survey');
  await choose(page, "I'm married");
  await visible(page, 'tab-item-2').click();
  await press(page, 'Continue');
  await choose(page, 'I have only employer insurance');
  await press(page, 'Continue');
  await page.getByRole('switch', {name: 'Spouse'}).click();
  await visible(page, 'textinput-oldest-member').fill('66');
  await press(page, 'Continue');
  await expect(exactText(page, 'Enter age between 18 and 65')).toBeVisible();
  await visible(page, 'textinput-oldest-member').fill('50');
  await press(page, 'Continue');
  await visible(page, 'textinput-coverage').fill('500000');
  await refuseNextSave(page, 'lead-10');
  await press(page, 'Continue');
  await expect(exactText(page, 'Something went wrong')).toBeVisible();
  await expect(visible(page, 'textinput-coverage')).toHaveValue('5,00,000');
  await setAnswer(page, {method: 'PUT', path: '/main/advisory/v3/users/lead-10', drop: true});
  await press(page, 'Continue');
  await shows(page, 'server_error');
  await back(page);
  await expect(visible(page, 'textinput-coverage')).toHaveValue('5,00,000');
  await press(page, 'Continue');

  await press(page, 'View Recommendations');
  expect((await savedPlans(page)).at(-1)?.form_data).toMatchObject({
    monthlyExpense: '120000',
    maritalStatus: 'married',
    childCount: 2,
    healthInsurance: {
      whos_covering: ['employer'],
      whos_included: ['self', 'spouse'],
      oldest_age: 50,
      coverage: 500_000,
    },
  });
  await expect(visible(page, 'yearly-premium')).toContainText('46,770');
  await press(page, 'Buy Insurance');
  await expect
    .poll(() => page.evaluate(() => JSON.stringify(kovantra.events)))
    .toMatch(/Health Insurance Purchase Click.*buy-insurance/);
  await back(page);
  await expect(exactText(page, 'not sufficient')).toBeVisible();

  await press(page, 'Retake Survey');
  await choose(page, "I'm single");
  await press(page, 'Continue');
  await choose(page, 'I have both');
  await press(page, 'Continue');
  await expect(visible(page, 'textinput-coverage')).toBeVisible();
  await back(page);
  await expect(page.getByRole('radio', {name: 'I have both'})).toBeChecked();
  await press(page, 'Continue');
  await visible(page, 'textinput-coverage').fill('3000000');
  await press(page, 'Continue');
  await press(page, 'Continue to Financial planning');
  await expect(exactText(page, "You're Protected")).toBeVisible();
  await press(page, 'Know More');
  await press(page, 'Retake Survey');
  await expect(page.getByRole('radio', {name: "I'm single"})).toBeChecked();
});
