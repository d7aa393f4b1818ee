import {amountField, row} from './paying';
import {back, expect, logIn, open, type Page, retype, setAnswer, shows, test} from './walk';

const surveys = '/main/advisory/v5/surveys';
const openSurvey = (page: Page, params: object) => open(page, 'survey', params);
const choose = (page: Page, option: number) =>
  page.getByRole('radio').filter({visible: true}).nth(option).click();

async function answerAll(page: Page) {
  const next = page.getByTestId('survey-icon-button');
  for (let step = 1; step < 9; step++) {
    await expect(page.getByText(`Step ${step} of 9`)).toBeVisible();
    await choose(page, 1);
    await next.click();
  }
  await choose(page, 1);
}

async function getProfile(page: Page) {
  await page.getByTestId('survey-footer-button').click();
  await expect(page.getByTestId('risk-profile-cell')).toBeVisible();
}

const agree = (page: Page) => page.getByText('Get Personalised Growth Strategy').click();

test('nine questions lead to a risk profile, which counts once the investor agrees', async ({page}) => {
  await logIn(page, '9000000004');
  const plan = {offeringCode: 'ala_carte', offeringTemplate: 'ala_carte'};
  await openSurvey(page, plan);

  // This answer opens a further question. "Next" waits for both answers, and both are kept.
  const next = page.getByTestId('survey-icon-button');
  await choose(page, 0);
  await next.click();
  await choose(page, 0);
  await expect(next).toBeDisabled();
  await page.getByText('5 to 10 years').click();
  await next.click();
  await page.getByRole('button', {name: 'Back'}).click();
  await expect(page.getByRole('radio', {name: '5 to 10 years'})).toBeChecked();
  await page.getByRole('button', {name: 'Back'}).click();
  await answerAll(page);
  await getProfile(page);

  // If the service can't store the answers, there is no result.
  await setAnswer(page, {method: 'POST', path: surveys, status: 500, body: {}});
  await agree(page);
  await shows(page, 'server_error');
  await page.getByRole('button', {name: 'Home'}).click();
  await shows(page, 'home_tab');

  await openSurvey(page, plan);
  await answerAll(page);
  await getProfile(page);
  await agree(page);
  await shows(page, 'asset_allocation_activation');
  await back(page);
  await shows(page, 'home_tab');

  await openSurvey(page, {});
  await expect(page.getByText('Your ability to take risk')).toBeVisible();
  await page.getByTestId('reassess-risk-profile').click();
  await expect(page.getByText('Step 1 of 9')).toBeVisible();
});

test('a saved result without a score isn’t marked as the risk profile, and the survey can be repeated', async ({
  page,
}) => {
  await logIn(page, '9000000004');
  const body = {data: {is_new: false, result: {score: null}}};
  await setAnswer(page, {path: surveys, body});
  await openSurvey(page, {});
  await expect(page.getByText('Your ability to take risk')).toBeVisible();
  await expect(page.getByTestId('risk-profile-cell')).toBeHidden();
  // Without an answer the result stays, for another press.
  await setAnswer(page, {method: 'GET', path: surveys, drop: true, times: 2});
  await page.getByTestId('reassess-risk-profile').click();
  await shows(page, 'server_error');
  await back(page);
  await page.getByTestId('reassess-risk-profile').click();
  await expect(page.getByText('Step 1 of 9')).toBeVisible();
});

test('the nine answers, and the investment below them, outlive a lost connection', async ({page}) => {
  await logIn(page, '9000000004');
  await open(page, 'invest_mf', {
    investorId: 'member-vikram',
    productAccountId: 'account-member-vikram',
    offeringCode: 'debt',
    flow: 'invest',
  });
  await row(page, 'One Time').click();
  await retype(amountField(page), 7000);
  await openSurvey(page, {offeringCode: 'debt', offeringTemplate: 'debt'});
  await answerAll(page);
  const loseAnswer = async (press: () => Promise<void>) => {
    await setAnswer(page, {method: 'POST', path: surveys, drop: true});
    await press();
    await shows(page, 'server_error');
    await back(page);
    await expect(page.getByRole('radio').filter({visible: true}).nth(1)).toBeChecked();
  };
  await loseAnswer(() => page.getByTestId('survey-footer-button').click());
  await getProfile(page);
  await loseAnswer(() => agree(page));
  await getProfile(page);
  await agree(page);
  await shows(page, 'asset_allocation_activation');
  await back(page);
  await expect(amountField(page)).toHaveValue('7,000');
});
