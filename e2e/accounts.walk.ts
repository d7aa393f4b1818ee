import {button, enterAsManager, toProfile} from './profile';
import {
  back,
  callsTo,
  enterContact,
  expect,
  follow,
  logIn,
  logInOnSharedNumber,
  open,
  type Page,
  passAppLock,
  setAnswer,
  shows,
  test,
  typeCode,
  visible,
} from './walk';

const NFTS = '/main/user-accounts/v1/nfts';

/** Goes through the invest wizard, up to the button that leads to the payment. */
async function investAs(page: Page, investorId: string) {
  const plan = {offeringCode: 'debt', offeringTemplate: 'debt', instructionType: 'onetime', amount: 20_000};
  await open(page, 'invest_mf', {...plan, investorId, productAccountId: `account-${investorId}`});
  await visible(page, 'button-continue').click();
  await visible(page, 'FUND_SPLIT_PRIMARY').click();
  await visible(page, 'button-choose-a-payment-mode').click();
}

/** Fills in a nominee who was born today, and so needs a guardian. */
async function nameChild(page: Page, name: string) {
  await visible(page, 'input-nft-nominee-name').fill(name);
  await visible(page, 'dropdown-nft-nominee-relationship').click();
  await page.getByRole('radio', {name: 'Daughter', exact: true}).click();
  await visible(page, 'dropdown-nft-nominee-dob').click();
  await visible(page, 'button-date-continue').click();
  await button(page, 'Female').click();
  await visible(page, 'input-nft-guardian-name').fill('Ravi Rao');
  await visible(page, 'dropdown-nft-nominee-identifier-type').click();
  await page.getByRole('radio', {name: 'PAN', exact: true}).click();
  await visible(page, 'textinput-nft-nominee-pan').fill('abcpr1234k');
  await expect(visible(page, 'textinput-nft-nominee-pan')).toHaveValue('ABCPR1234K');
  await visible(page, 'textinput-nft-nominee-address').fill('2, Hill Road');
  await visible(page, 'textinput-enter-pincode').fill('560001');
  await visible(page, 'input-email-address').fill('ravi@example.com');
  await visible(page, 'textinput-indian-mobile-number').fill('9000000098');
}

test('the profile leads to the family and the statements, and logs out for good', async ({page}) => {
  await logIn(page, '9000000001');
  await toProfile(page);
  await expect(visible(page, 'text-family-card-name')).toHaveCount(3);
  for (const [entry, route] of [
    ['member-menu-0', 'member_screen'],
    ['card-capital-gains', 'summary_screen'],
  ] as const) {
    await visible(page, entry).click();
    await shows(page, route);
    await back(page);
    await shows(page, 'accounts');
  }

  await visible(page, 'button-logout').click();
  await button(page, 'No').click();
  await visible(page, 'button-logout').click();
  await button(page, 'Yes').click();
  await expect(button(page, 'Login')).toBeVisible();
  await expect(page.getByText('Session expired')).toHaveCount(0);
  await page.reload();
  await expect(button(page, 'Login')).toBeVisible();
  const kept = await page.evaluate(() => JSON.stringify([{...localStorage}, {...sessionStorage}]));
  expect(kept).not.toMatch(/mehta|rohan|lead|token|9000000001/i);
});

test('an assisted customer finds help and the logout, but no settings', async ({page}) => {
  await enterContact(page, '9000000007');
  await typeCode(page);
  await passAppLock(page);
  await toProfile(page);
  await expect(visible(page, 'button-logout')).toBeVisible();
  await expect(page.getByText(/^(Add an Investor|Profile Settings|Statements|Others)$/)).toHaveCount(0);
});

test('a first nominee is sent once while investing, and a refusal keeps what was typed', async ({page}) => {
  await logInOnSharedNumber(page, 'Meera Nair');
  await investAs(page, 'member-meera');
  await visible(page, 'button-set-nominee-details').click();
  const save = visible(page, 'button-nft-nominee-request');
  await expect(save).toBeDisabled();
  await nameChild(page, 'Tara Rao');

  await setAnswer(page, {
    path: NFTS,
    status: 422,
    body: {error: {errors: [{message: 'Request in progress'}]}},
  });
  await save.click();
  await expect(page.getByText('Request in progress')).toBeVisible();
  await button(page, 'OK').click();
  await save.dblclick();
  await shows(page, 'payment_wizard');
  await expect(page.getByTestId('input-nft-nominee-name')).toHaveCount(0);

  const nominee = {
    full_name: 'Tara Rao',
    relationship: 'daughter',
    gender: 'female',
    guardian_name: 'Ravi Rao',
    percentage: 100,
    identifier: 'ABCPR1234K',
    pincode: '560001',
    state: 'Karnataka',
  };
  const body = {context: 'update', data: {member_id: 'member-meera', item: {nominees: [nominee]}}};
  expect(await callsTo(page, '/nfts', 'POST')).toMatchObject([{body}, {body}]);
  expect(await callsTo(page, '/submit')).toEqual([]);

  // The second time the order isn't stopped for a nominee.
  await back(page);
  await visible(page, 'button-choose-a-payment-mode').click();
  await shows(page, 'payment_wizard');
});

test('a manager’s order becomes one request for the customer’s approval', async ({page}) => {
  await enterAsManager(page, '9000000004');
  await investAs(page, 'member-vikram');
  await button(page, 'More payment options').click();
  await page.getByRole('radio', {name: 'Net Banking'}).click();
  await button(page, 'Open Netbanking').click();
  await visible(page, 'rm-change-request-creation-invest').dblclick();
  await expect(page.getByText('Request sent to the customer for approval')).toBeVisible();
  await button(page, 'OK').click();
  await shows(page, 'home_tab');
  expect(await callsTo(page, '/change_request')).toMatchObject([
    {body: {investor_id: 'member-vikram', type: 'invest'}},
  ]);
  expect(await callsTo(page, '/instructions', 'POST')).toEqual([]);
});

test('the nominee form shows the account’s nominee, and starts again for another member', async ({page}) => {
  const formOf = (member: string) =>
    follow(page, `kovantra://go/nft_change?memberId=${member}&nftType=nominee`);
  const name = visible(page, 'input-nft-nominee-name');
  // The form takes the folios from the holdings. The start of the app goes on asking for them too.
  let isWithheld = true;
  await page.route(/users\/graph/, route => {
    if (!isWithheld || !route.request().postData()?.includes('insurance_policies')) return route.fallback();
    return route.fulfill({json: {data: {user: null}}});
  });
  await logIn(page, '9000000001');
  await formOf('member-rohan');
  await button(page, 'Try again').click();
  await expect(page.getByText('We couldn’t load your account.')).toBeVisible();
  isWithheld = false;
  await expect(name).toHaveValue('Leela Mehta');

  await name.fill('Meant for Rohan');
  await formOf('member-anita');
  await expect(name).not.toHaveValue('Meant for Rohan');
  await follow(page, 'kovantra://go/nft_change?memberId=member-anita&nftType=junk');
  await shows(page, 'home_tab');
});

test('a second nominee gets a share, and the change needs a one-time password', async ({page}) => {
  const change = 'kovantra://go/nft_change?memberId=member-rohan&nftType=nominee&isEditView=true';
  async function addDaughter() {
    await follow(page, change);
    await expect(visible(page, 'input-nft-nominee-name')).toHaveValue('Leela Mehta');
    await visible(page, 'button-nft-add-nominee').click();
    await expect(visible(page, 'textinput-nft-nominee-address')).toHaveValue('');
    await nameChild(page, 'Tara Mehta');
    await visible(page, 'button-nft-nominee-edit').click();
    await visible(page, 'textinput-nominee-percentage-1').fill('40');
    await expect(visible(page, 'button-nft-nominee-save')).toBeDisabled();
    await visible(page, 'textinput-nominee-percentage-0').fill('60');
    await visible(page, 'button-nft-nominee-save').click();
  }
  await logIn(page, '9000000001');

  // A first request is left without its one-time password. It must not block the next one.
  await addDaughter();
  await typeCode(page, '111111');
  await button(page, 'Continue').click();
  await expect(page.getByText('Incorrect OTP. Please try again.')).toBeVisible();
  await back(page);
  await button(page, 'Yes').click();
  await shows(page, 'nft_form');

  await addDaughter();
  await typeCode(page);
  await button(page, 'Continue').click();
  await shows(page, 'nft_form');
  expect(await callsTo(page, '/expire')).toHaveLength(1);
  const nominees = [
    {full_name: 'Leela Mehta', dob: '1958-03-12', percentage: 60},
    {full_name: 'Tara Mehta', percentage: 40, nominee_in_soa: true},
  ];
  expect((await callsTo(page, '/nfts', 'POST')).at(-1)?.body).toMatchObject({
    context: 'Create NFT - nominee',
    data: {member_id: 'member-rohan', email: 'family@example.com', item: {nominees}},
  });
});
