/*
 * Checks the ways by which investments held elsewhere reach the app: a one-time password at MF
 * Central, an uploaded statement, a broker's page and a linked bank account. The helpers lead from
 * the tabs to a member's page and into a form. Before every test a listener starts to record the
 * app's wealth answers in a shared map and the fake clock is installed, both ahead of the login.
 * Tests then submit a form, wait for the outcome, often with hurryUntil, and compare the sent
 * bodies. Many end in expectWealthToFollow, which holds the app's figures against the service's
 * and against a reload.
 */
import {bodiesOf, button, hurryUntil, pickYear, text} from './finding';
import {
  back,
  callsTo,
  expect,
  follow,
  type Locator,
  logIn,
  open,
  type Page,
  setAnswer,
  shows,
  test,
  typeCode,
  visible,
} from './walk';

/**
 * The place is the index in the profile menu, with 0 for the first member. Tests about mixed-up
 * members use place 2 as the other one.
 */
async function toMember(page: Page, place = 0) {
  await page.getByLabel('Profile', {exact: true}).filter({visible: true}).click();
  await visible(page, `member-menu-${place}`).click();
  await shows(page, 'member_screen');
}

/** Goes back to the tabs, and first closes the sheet with this text if there is one. */
async function leaveMember(page: Page, sheet?: string) {
  // While the sheet is open, the first step back closes just the sheet, so the page needs another
  // one. Without the text, that extra step would leave too much.
  if (sheet) {
    await back(page);
    await expect(text(page, sheet)).toBeHidden();
  }
  await back(page);
  await shows(page, 'accounts');
  await back(page);
}

async function toFunds(page: Page, place = 0) {
  await toMember(page, place);
  await button(page, 'Add External Investment').click();
  await visible(page, 'card-external-investment-0').click();
}

/**
 * This goes to the first member, as no place is passed on. Card 1 stands for stocks where toFunds
 * takes card 0, and the next card picks the broker or the statement.
 */
async function toStocks(page: Page, way: 'broker' | 'statement') {
  await toMember(page);
  await button(page, 'Add External Investment').click();
  await visible(page, 'card-external-investment-1').click();
  await visible(page, `card-import-mf-stocks-${way === 'broker' ? 0 : 1}`).click();
}

/**
 * Queues a file of zero bytes for the device's file picker and then presses the button that takes
 * it. Name, type and size are all that a test can vary.
 */
async function browse(page: Page, name: string, {type = 'application/pdf', size = 9} = {}) {
  // The file is built inside the browser because a File can't be passed to evaluate, whereas its
  // name, type and size can.
  await page.evaluate(
    file => kovantra.device.files.push(new File([new Uint8Array(file.size)], file.name, {type: file.type})),
    {name, type, size},
  );
  await button(page, 'Browse File').click();
}

/**
 * Without a code, typeCode uses its own default. A code is passed here only to have it refused.
 */
async function confirm(page: Page, code?: string) {
  await typeCode(page, code);
  await button(page, 'Confirm').click();
}

const pickBirthDate = (page: Page) => pickYear(page, 'dropdown-family-member-dob', 1980);

/** The last answers that the app got for the holdings and for the totals, each with a way to ask the same again. */
const loaded = new Map<string, {told: string; askAgain: () => Promise<string>}>();

/**
 * The map outlives a test, so it is emptied first. Otherwise the answers of an earlier customer
 * would be counted and compared.
 */
function watchWealth(page: Page) {
  loaded.clear();
  page.on('response', async answer => {
    const query = answer.request().postData() ?? '';
    // Other graph queries are ignored, so that the map holds just the wealth queries.
    if (!answer.url().includes('/graph') || !query.includes('financial {')) return;
    // The repeated request goes out beside the page and raises no response event there. It
    // therefore can't overwrite what the app itself was told.
    const askAgain = async () => (await page.request.fetch(answer.request())).text();
    // The query's text is the key, so a newer answer replaces the older one. Reading a body can
    // fail when the page is reloaded meanwhile, and the catch keeps that from breaking the test.
    loaded.set(query, {told: await answer.text().catch(() => ''), askAgain});
  });
}

/** Checks that the app has the service's latest figures without a restart, and that a restart shows the same. */
async function expectWealthToFollow(page: Page, before = '') {
  const figure = async () => {
    await page.getByTestId('bottom-tab-wealth').click();
    return text(page, /^₹\s[\d.]+\s(K|L)$/).first();
  };
  const total = await figure();
  // Waits for the total to differ from the one noted before the import. Reading it at once could
  // still give the old amount.
  await expect(total).not.toHaveText(before);
  const shown = await total.innerText();
  // There must be exactly two distinct queries, one for the holdings and one for the totals. A
  // missing one would otherwise go unchecked in the loop.
  expect(loaded.size).toBe(2);
  for (const [query, {askAgain}] of loaded) {
    const truth = await askAgain();
    // The entry is read anew at each try because the listener replaces it. If the app doesn't ask
    // again after a change, its last answer stays old and this times out.
    await expect.poll(() => loaded.get(query)?.told).toBe(truth);
  }
  const funds = async () => {
    await page.getByTestId('bottom-tab-mutual-funds').click();
    // The ancestor axis counts outwards from the heading, so [1] is the nearest element around it
    // that also contains an amount.
    const card = text(page, 'My Mutual Fund Wealth').locator('xpath=ancestor::*[contains(., "₹")][1]');
    // Takes the first amount without its unit: "₹ 12.3 L" gives "₹ 12.3".
    return /₹\s?[\d.,]+/.exec(await card.innerText())?.[0];
  };
  const atHome = await funds();
  await page.reload();
  // If no amount was found before the reload, the fallback is a text that the pattern can't
  // produce. Two missing amounts therefore don't pass as equal.
  await expect.poll(funds).toBe(atHome ?? 'a figure');
  await expect(await figure()).toHaveText(shown);
}

/**
 * Gives the text as it is now, to be compared after an import. It leaves the app on the wealth
 * tab.
 */
async function wealthOf(page: Page) {
  await page.getByTestId('bottom-tab-wealth').click();
  return text(page, /^₹\s[\d.]+\s(K|L)$/)
    .first()
    .innerText();
}

// Returning the promise makes the test wait for the fake clock. The listener comes before the
// login, so it also hears the first answers.
test.beforeEach(({page}) => {
  watchWealth(page);
  return page.clock.install();
});

test('MF Central imports the chosen member’s funds, after a refused number and a wrong password', async ({
  page,
}) => {
  await logIn(page, '9000000011');
  const before = await wealthOf(page);
  await toFunds(page, 2);
  // These are locators that search again at each use, so they stay valid while the form switches
  // between mobile number and e-mail.
  const [contact, next] = [
    visible(page, 'textinput-mobile-number'),
    visible(page, 'button-update-investment'),
  ];
  await expect(visible(page, 'textinput-pan-input')).toHaveValue('XXXXXX456U');
  await expect(contact).toHaveValue('9000000011');
  await expect(text(page, '3 more times this month')).toBeVisible();

  // Nine digits fail in the form itself. The ten digits below pass it and are refused by the
  // service.
  await contact.fill('900000999');
  await expect(text(page, 'Enter a valid mobile number')).toBeVisible();
  await expect(next).toBeDisabled();
  await contact.fill('9000009999');
  await next.click();
  await expect(text(page, 'No folios were found')).toBeVisible();
  await page.getByRole('radio', {name: 'Email'}).click();
  await expect(contact).toHaveValue('barred@example.com');
  // A double click must send a single request. The count of 3 further down proves it: the refused
  // number, this one and the resend.
  await next.dblclick();
  await expect(text(page, 'Enter OTP')).toBeVisible();
  await expect(text(page, 'No folios were found')).toBeHidden();

  await confirm(page, '111111');
  await expect(text(page, 'Invalid OTP. Please try again.')).toBeVisible();
  await button(page, 'Resend OTP').click();
  // After a resend the refused code no longer counts, and Confirm stays disabled until a new one
  // is typed.
  await expect(button(page, 'Confirm')).toBeDisabled();
  await expect.poll(async () => (await bodiesOf(page, '/cas-request')).length).toBe(3);
  await confirm(page);
  await expect(text(page, 'Fetching your Mutual Fund Investments')).toBeVisible();
  // Leaves out the refused request with the mobile number. The other two must be exactly alike,
  // with the e-mail and the member but no PAN, so a resend repeats the same request.
  expect((await bodiesOf(page, '/cas-request')).slice(1)).toEqual(
    Array(2).fill({
      api_version: '3.0',
      data: {kind: 'CASRequest', member_id: 'member-uma', email: 'barred@example.com'},
    }),
  );

  await hurryUntil(page, () => text(page, 'External mutual funds are imported').isVisible());
  await shows(page, 'member_screen');
  await expect(text(page, 'External MF Account')).toBeVisible();
  await button(page, 'Take me to my Wealth').click();
  await expectWealthToFollow(page, before);
});

test('an import that never arrives ends with its countdown, and doesn’t take the investor out of another form', async ({
  page,
}) => {
  await logIn(page, '9000000004');
  const path = '/main/documents/v3/account-statement/cas-request/otp';
  // The code is answered with this status for both imports of the test, so neither gets as far as
  // delivering funds.
  await setAnswer(page, {path, body: {data: {status: 'otp_submitted'}}, times: 2});
  const begin = async () => {
    await button(page, 'Continue').click();
    await confirm(page);
    // The countdown has just begun if it shows 70 to 79.
    await expect(visible(page, 'timer-text')).toHaveText(/^7\d$/);
  };
  const profileLoads = async () => (await callsTo(page, '/users/profile')).length;

  await toFunds(page);
  await begin();
  // The first import is watched to its end. The notice then says that the funds "are being
  // imported", not that they are.
  await hurryUntil(page, () => text(page, 'External mutual funds are being imported').isVisible());
  await expect(page.getByTestId('app-loader')).toBeHidden();
  await button(page, 'Take me to my Wealth').click();

  // The second import is left running in the background while a link opens another form.
  await toFunds(page);
  await begin();
  await button(page, 'Explore Kovantra').click();
  await expect(page.getByTestId('app-loader')).toBeHidden();
  await follow(page, 'kovantra://go/generate_cas');
  // This is an incomplete address on purpose. The error after Continue shows that the typed text
  // is still in the form.
  await visible(page, 'input-box-email').fill('half@typed');
  const loads = await profileLoads();
  // Waits until the profile has been loaded once more. Without this the checks below could pass
  // before the background import had done anything.
  await hurryUntil(page, async () => (await profileLoads()) > loads);
  await button(page, 'Continue').click();
  await expect(text(page, 'Enter a valid email')).toBeVisible();
  await shows(page, 'generate_cas');
});

/**
 * Stops just before sending, because the button differs from form to form and each caller presses
 * its own.
 */
const upload = async (page: Page, route: string, field: string, password: string) => {
  // The upload is still under way while the next form is being filled.
  await setAnswer(page, {path: '/main/documents/v1/account-statement/request', delay: 6000, times: 1});
  await toMember(page);
  await open(page, route);
  await browse(page, 'his.pdf');
  await visible(page, field).fill(password);
};

// A row has a name, the notice to expect and two steps. The first starts an import for the first
// member and leaves it under way. The second half fills a form for the member at place 2 and
// returns which fields must keep which values.
for (const [name, notice, start, fill] of [
  [
    'MF Central’s funds',
    'External mutual funds are imported',
    async page => {
      await toFunds(page);
      await button(page, 'Continue').click();
      await confirm(page);
      await expect(visible(page, 'timer-text')).toBeVisible();
    },
    async page => {
      await toFunds(page, 2);
      await button(page, 'Continue').click();
      // Three digits leave the code unfinished, so the form stays open and its third box must
      // still hold 3 later.
      await typeCode(page, '123');
      return [[page.getByLabel('Digit 3').filter({visible: true}), '3']];
    },
  ],
  [
    'a statement of funds',
    'External mutual funds are imported',
    async page => {
      await upload(page, 'upload_cas', 'file-password-input', 'secret');
      await visible(page, 'add-external-fund').click();
    },
    async page => {
      await toMember(page, 2);
      await open(page, 'upload_cas');
      await browse(page, 'hers.pdf');
      await visible(page, 'file-password-input').fill('half');
      return [
        [visible(page, 'file-password-input'), 'half'],
        [visible(page, 'statement-file'), /hers\.pdf/],
      ];
    },
  ],
  [
    'a statement of stocks',
    'External stocks added',
    async page => {
      await upload(page, 'upload_nsdl', 'nsdl-pancard-input', 'NPQPB3456U');
      await button(page, 'Add External Stocks').click();
    },
    async page => {
      await toMember(page, 2);
      await button(page, 'Add Fixed Deposit').click();
      await visible(page, 'textinput-invested-amount').fill('25000');
      // The field groups the digits, so the typed 25000 reads 25,000.
      return [[visible(page, 'textinput-invested-amount'), '25,000']];
    },
  ],
] satisfies [
  string,
  string,
  (page: Page) => Promise<void>,
  (page: Page) => Promise<[Locator, string | RegExp][]>,
][])
  test(`${name} that arrive late don’t touch the next member’s form, and are announced on the right page`, async ({
    page,
  }) => {
    await logIn(page, '9000000011');
    await start(page);
    await open(page, 'home');
    const typed = await fill(page);
    const route = await page.evaluate(() => kovantra.route());
    // Counts the graph requests that mention DETAILED. One more of them after the form was filled
    // is the sign that the late import has arrived.
    const reloads = async () =>
      (await bodiesOf(page, '/graph')).filter(body => JSON.stringify(body).includes('DETAILED')).length;
    const before = await reloads();
    await hurryUntil(page, async () => (await reloads()) > before);
    await shows(page, route);
    // Plain strings are values of input fields, while a pattern is looked for in an element's
    // text, as with the name of the chosen file.
    for (const [place, value] of typed)
      if (typeof value === 'string') await expect(place).toHaveValue(value);
      else await expect(place).toContainText(value);

    await open(page, 'home');
    await toMember(page, 2);
    // Makes sure that the other member's page is drawn before the notice is found missing there.
    // Only then is the first member's page opened, where the notice must have waited.
    await expect(button(page, 'Remove Uma Bose')).toBeVisible();
    await expect(text(page, notice)).toBeHidden();
    await open(page, 'home');
    await toMember(page);
    await expect(text(page, notice)).toBeVisible();
  });

test('during an import home never shows new advice as a share of the old total', async ({page}) => {
  await logIn(page, '9000000012');
  // Matches both "% is healthy" and "% is unhealthy", so the card is still found if the verdict
  // changes.
  const health = text(page, /% is (un)?healthy/);
  const before = await health.innerText();
  await toFunds(page);
  await button(page, 'Continue').click();
  await confirm(page);
  await button(page, 'Explore Kovantra').click();
  // The card follows as soon as the first poll finds a new version. The import itself loads the totals only two polls later.
  let told = before;
  await expect
    .poll(async () => {
      // allInnerTexts returns at once, with an empty list if the card is gone for a moment, and
      // the old text then keeps the poll going. innerText would wait for the card instead and hide
      // the gap.
      told = (await health.allInnerTexts())[0] ?? before;
      return told;
    })
    .not.toBe(before);

  await page.reload();
  // The first text that differed must equal the one after a reload. A share worked out from new
  // advice and an old total would differ from it.
  await expect(health).toHaveText(told);
});

test('an import that was started from the financial plan returns to it', async ({page}) => {
  await logIn(page, '9000000004');
  // With this parameter the import ends in the planner's tab. Started from a member's page, as in
  // the tests above, it ends on that page.
  await open(page, 'add_mf', {type: 'new', shouldRedirectToFp: true});
  await button(page, 'Continue').click();
  await confirm(page);
  await hurryUntil(page, () => page.evaluate(() => kovantra.route() === 'financial_planner_tab'));
  await expect(page.getByTestId('app-loader')).toBeHidden();
});

test('a statement is requested by e-mail and uploaded, after invalid files and a wrong password', async ({
  page,
}) => {
  await logIn(page, '9000000012');
  const before = await wealthOf(page);
  // The address comes with the link, so the form can be sent without typing.
  await follow(page, 'kovantra://go/generate_cas?email=folios@example.com');
  await button(page, 'Continue').click();
  await expect(text(page, /^Requested on \d\d \w{3}, \d{4} for folios@example.com$/)).toBeVisible();
  await expect(button(page, 'Request CAS Again in 24 Hrs')).toBeDisabled();
  expect(await bodiesOf(page, '/v2/account-statement/cas-request')).toEqual([
    {cas_request: {customer_id: 'lead-folios', emails: ['folios@example.com']}},
  ]);
  await button(page, 'Open Email App').click();
  await expect(text(page, 'No email app found')).toBeVisible();

  await button(page, 'Upload CAS').click();
  const [password, send] = [visible(page, 'file-password-input'), visible(page, 'add-external-fund')];
  // 5 MB are 5 × 1024 × 1024 = 5,242,880 bytes, so the first file is one byte too large. The
  // second has the default 9 bytes and fails by its type alone.
  for (const [file, notice] of [
    [{size: 5_242_881}, 'File size should be less than 5MB.'],
    [{type: 'image/png'}, 'Only PDF supported.'],
  ] as const) {
    await browse(page, 'other.pdf', file);
    await expect(text(page, notice)).toBeVisible();
  }
  await password.fill('secret');
  // A password alone is not enough: the button stays disabled because neither of the refused files
  // was kept.
  await expect(send).toBeDisabled();
  await browse(page, 'damaged.pdf');
  await send.click();
  await expect(text(page, 'not a statement that we can read')).toBeVisible();

  await browse(page, 'consolidated-account-statement-2026.pdf');
  await password.fill('wrong');
  await send.click();
  await expect(text(page, 'Incorrect password')).toBeVisible();
  await visible(page, 'back-button').last().click();
  // Going back asks for confirmation here, and No must keep the chosen file.
  await button(page, 'No').click();
  // A long name is shortened in the middle. Its first 17 and last 9 characters remain, so the
  // ending stays readable.
  await expect(text(page, 'consolidated-acco...-2026.pdf')).toBeVisible();

  await password.fill('secret');
  await send.click();
  await expect(text(page, 'External mutual funds are imported')).toBeVisible();
  // Looks at the last request, since the damaged file and the wrong password have sent requests
  // before it.
  expect((await bodiesOf(page, '/account-statement/request')).at(-1)).toMatchObject({
    account_statement_request: {cas_type: 'cams', customer_id: 'lead-folios', password: 'secret'},
  });
  await button(page, 'Take me to my Wealth').click();
  await expectWealthToFollow(page, before);
});

test('an NSDL statement imports stocks only with its holder’s PAN', async ({page}) => {
  await logIn(page, '9000000012');
  const before = await wealthOf(page);
  // A statement needs no profile at the broker.
  const profile = {method: 'GET', path: '/main/user-accounts/v1/registration/profile'};
  await setAnswer(page, {...profile, status: 500, body: {}});
  await toStocks(page, 'statement');
  await expect(visible(page, 'text-upload-nsdl-email')).toBeVisible();
  const [pan, send] = [visible(page, 'nsdl-pancard-input'), button(page, 'Add External Stocks')];
  await browse(page, 'nsdl.pdf');
  // Eight characters are too few for a PAN, so the form refuses it without asking the service.
  await pan.fill('QRSPI567');
  await expect(text(page, 'Enter valid PAN number')).toBeVisible();
  await expect(send).toBeDisabled();
  // This one is well formed but not the holder's. The form lets it through and the refusal speaks
  // of a password, because the PAN takes the password's place for this statement.
  await pan.fill('AAAPA1000A');
  await send.click();
  await expect(text(page, 'Incorrect password')).toBeVisible();

  await browse(page, 'nsdl.pdf');
  await pan.fill('QRSPI5678K');
  await send.click();
  await expect(text(page, 'External stocks added')).toBeVisible();
  await expect(text(page, 'External Stock Account')).toBeVisible();
  // The notice lies over the member's page as a sheet and has to be closed before the way back to
  // the tabs.
  await leaveMember(page, 'External stocks added');
  await expectWealthToFollow(page, before);
});

test('the broker’s page links stocks, even at the second try', async ({page}) => {
  await logIn(page, '9000000012');
  const before = await wealthOf(page);
  await toStocks(page, 'broker');
  const answer = (name: string) => page.frameLocator('iframe').getByRole('button', {name}).click();
  await answer('Fail');
  await back(page);
  await shows(page, 'add_stocks');
  // The failed attempt must leave no frame behind. With two frames on the page, the next press
  // could not tell which one is meant.
  await expect(page.locator('iframe')).toHaveCount(0);
  await visible(page, 'card-import-mf-stocks-0').click();
  await answer('Succeed');
  await expect(text(page, 'Zerodha linked')).toBeVisible();
  await expect(text(page, 'Demat account')).toBeVisible();
  expect((await bodiesOf(page, '/registration/profile', 'PUT')).at(-1)).toMatchObject({
    data: {
      profile: {
        customer_id: 'lead-folios-member-kavya',
        investor_id: 'member-kavya',
        pan_number: 'XXXXXX678K',
      },
    },
  });
  await button(page, 'Take me to my Wealth').click();
  await expectWealthToFollow(page, before);
});

test('a minor’s funds can’t be imported, nor a broker be linked without a PAN', async ({page}) => {
  await logIn(page, '9000000001');
  // The member at place 2 is the minor for this customer. The refusal must come before any form
  // can be filled.
  await toFunds(page, 2);
  await expect(text(page, 'Mutual funds linking for minors not yet supported')).toBeVisible();
  await button(page, 'Okay').click();
  await visible(page, 'card-external-investment-1').click();
  // The forced click skips the checks that the element can receive it. It must have no effect, and
  // the empty list at the end shows that no link to a broker was asked for.
  await text(page, 'Please complete your registration').click({force: true});
  await visible(page, 'card-import-mf-stocks-1').click();
  await shows(page, 'upload_nsdl');
  expect(await bodiesOf(page, '/registration/profile', 'PUT')).toEqual([]);
});

test('an unknown PAN is given to a new member, whose funds are then imported', async ({page}) => {
  await logIn(page, '9000000012');
  const before = await wealthOf(page);
  await toFunds(page);
  // Lower case and spaces are accepted. The request at the end of the test carries the same PAN in
  // capitals and without gaps.
  await visible(page, 'textinput-pan-input').fill('wxy pi 1029z');
  // Only the next screen needs them, and asks for them itself.
  const lists = '/main/user-accounts/v1/registrations/pick-lists';
  await setAnswer(page, {path: lists, status: 500, body: {}, times: 2});
  await button(page, 'Continue').click();
  await expect(text(page, 'Please link the PAN WXxxxx029Z')).toBeVisible();
  // Until it is settled whose PAN this is, nothing may be requested from MF Central.
  expect(await bodiesOf(page, '/cas-request')).toEqual([]);

  await button(page, 'Add New Member').click();
  await visible(page, 'textinput-family-name-signup').fill('Ravi Iyer');
  await button(page, 'Try again').click();
  await button(page, 'Father').click();
  await pickBirthDate(page);
  // Each of the two calls fails once, so the first press of Add Member ends in an error and the
  // second gets through.
  for (const path of ['kra/kyc/status', 'users/profile'])
    await setAnswer(page, {path: `/main/user-accounts/v1/${path}`, status: 500, body: {}, times: 1});
  await button(page, 'Add Member').click();
  await expect(text(page, /couldn’t load your family/)).toBeVisible();
  await button(page, 'Add Member').click();
  await expect(text(page, '+91 9000000012')).toBeVisible();
  await confirm(page);
  await hurryUntil(page, () => text(page, 'Ravi Iyer’s mutual funds updated').isVisible());
  // The list must have exactly one entry, so pressing Add Member twice did not lead to two
  // imports.
  expect(await bodiesOf(page, '/cas-request')).toMatchObject([
    {data: {pan_number: 'WXYPI1029Z', mobile_number: '9000000012'}},
  ]);
  await expect(text(page, 'External MF Account')).toBeVisible();
  await leaveMember(page, 'mutual funds updated');
  await expectWealthToFollow(page, before);
});

test('an unknown PAN is given to a member of the family, whose funds are then requested from MF Central', async ({
  page,
}) => {
  await logIn(page, '9000000011');
  const giveToTara = async (pan: string) => {
    await visible(page, 'textinput-pan-input').fill(pan);
    await button(page, 'Continue').click();
    // The app has already picked this member for the PAN. The test relies on that choice and does
    // not make it itself.
    await expect(page.getByRole('radio', {name: 'Tara Bose'})).toBeChecked();
    await visible(page, 'button-link-pan').click();
  };

  // She has no date of birth yet and the KYC agencies don't know this PAN, so she can still be given another.
  await toFunds(page);
  await giveToTara('TARPB3333T');
  await visible(page, 'textinput-family-name-signup').fill('Tara Bose');
  await pickBirthDate(page);
  await button(page, 'Update Member').click();
  await expect(text(page, 'Enter OTP')).toBeVisible();
  // Leaves the code unentered and goes back through the form to the member's page, so the first
  // PAN is never confirmed.
  for (const route of ['setup_profile', 'member_screen']) {
    await back(page);
    await shows(page, route);
  }
  await leaveMember(page);

  await toFunds(page);
  // Now the code is asked for straight away, without the form for name and date of birth that the
  // first PAN led to.
  await giveToTara('TARPB1029T');
  await expect(text(page, '+91 9000000011')).toBeVisible();
  await confirm(page);
  await hurryUntil(page, () => text(page, 'External mutual funds are imported').isVisible());
  await expect(text(page, 'PAN XXXXXX029T')).toBeVisible();
  await expect(button(page, 'Remove Tara Bose')).toBeVisible();
  await expect(text(page, 'External MF Account')).toBeVisible();
  expect((await bodiesOf(page, '/cas-request')).at(-1)).toMatchObject({
    data: {pan_number: 'TARPB1029T', mobile_number: '9000000011'},
  });
});

test('with another member’s PAN the import ends on that member’s page', async ({page}) => {
  await logIn(page, '9000000011');
  await toFunds(page);
  // The form was opened for the first member, but this PAN belongs to the one at place 2.
  await visible(page, 'textinput-pan-input').fill('NPQPB3456U');
  // On a busy machine the family's list may still be sliding away, which would show her name twice.
  await expect(text(page, 'Uma Bose')).toHaveCount(1);
  await button(page, 'Continue').click();
  await expect(text(page, 'Enter OTP')).toBeVisible();
  await back(page);
  // After going back the field holds the PAN as it was typed, not masked as for a member's own
  // form.
  await expect(visible(page, 'textinput-pan-input')).toHaveValue('NPQPB3456U');
  await button(page, 'Continue').click();
  await confirm(page);
  await hurryUntil(page, () => text(page, 'External mutual funds are imported').isVisible());
  await expect(button(page, 'Remove Uma Bose')).toBeVisible();
  await expect(text(page, 'External MF Account')).toBeVisible();
});

test('the import is for the member whose form was opened, even if another was chosen meanwhile', async ({
  page,
}) => {
  await logIn(page, '9000000001');
  await toFunds(page);
  await expect(visible(page, 'textinput-mobile-number')).toHaveValue('9000000001');
  await follow(page, 'kovantra://go/select_external_account');
  await button(page, /Anita Mehta/).click();
  await shows(page, 'confirm_funds_to_move');
  // The other member was chosen in a flow that lies on top of the import's form. Two steps back
  // uncover that form again.
  for (const route of ['select_external_account', 'add_mf']) {
    await back(page);
    await shows(page, route);
  }
  await button(page, 'Continue').click();
  await expect(text(page, 'Enter OTP')).toBeVisible();
  // The request must name the member for whom the form was opened, not the one chosen last.
  expect(await bodiesOf(page, '/cas-request')).toMatchObject([{data: {member_id: 'member-rohan'}}]);
});

test('an import that a link leaves at its one-time password is asked for anew, for the next member and for the same', async ({
  page,
}) => {
  await logIn(page, '9000000011');
  // The second round changes the member and the third repeats the same one. Neither may take up
  // the import that the round before left at its code, so three requests are expected in this
  // order.
  for (const [place, pan] of [
    [2, 'XXXXXX456U'],
    [0, 'XXXXXX345N'],
    [0, 'XXXXXX345N'],
  ] as const) {
    await toFunds(page, place);
    await expect(visible(page, 'textinput-pan-input')).toHaveValue(pan);
    await button(page, 'Continue').click();
    await expect(text(page, 'Enter OTP')).toBeVisible();
    await follow(page, 'kovantra://go/home');
    await shows(page, 'home_tab');
  }
  expect(await bodiesOf(page, '/cas-request')).toMatchObject(
    ['uma', 'nikhil', 'nikhil'].map(name => ({data: {member_id: `member-${name}`}})),
  );
});

test('no log, report or event contains a statement’s password or a PAN', async ({page}) => {
  const printed: string[] = [];
  // Listening starts before the login, so lines printed at start-up are included.
  page.on('console', line => printed.push(line.text()));
  await logIn(page, '9000000012');
  const [pan, password] = ['QRSPI5678K', 'Open-Sesame7'];
  // The failing answer repeats the password and the PAN in its body. They would show up in the
  // records if the app kept such an answer as it came.
  const refuse = (path: string) =>
    setAnswer(page, {
      path: `/main/documents/${path}`,
      status: 500,
      body: {password, file_name: `CAS_${pan}.pdf`, error: {errors: [{message: `Nothing for ${pan}`}]}},
    });

  await refuse('v1/account-statement/request');
  await open(page, 'upload_cas');
  await browse(page, `CAS_${pan}.pdf`);
  await visible(page, 'file-password-input').fill(password);
  await visible(page, 'add-external-fund').click();
  await shows(page, 'server_error');

  await refuse('v3/account-statement/cas-request');
  await open(page, 'add_mf');
  await visible(page, 'textinput-pan-input').fill(pan);
  await button(page, 'Continue').click();
  await shows(page, 'server_error');

  const told = await page.evaluate(() => JSON.stringify([kovantra.events, localStorage, sessionStorage]));
  // Both refusals must have been recorded, with the PAN replaced. Without this, the next check
  // would also pass if nothing had been recorded at all.
  expect(told.match(/Nothing for \[FILTERED]/g)).toHaveLength(2);
  // Upper and lower case are treated alike, so a PAN that was changed to small letters is found
  // too.
  expect(told + printed.join()).not.toMatch(new RegExp(`${pan}|${password}`, 'i'));
});

test('a subscriber links a savings account', async ({page}) => {
  await logIn(page, '9000000010');
  // The feature is switched on in the running app, before the member's page that offers the bank
  // account is opened.
  await page.evaluate(() => Object.assign(kovantra.device.remoteValues, {exp_account_aggregator: true}));
  const before = await wealthOf(page);
  await toMember(page);
  await button(page, 'Add Bank Account').click();
  await text(page, 'Link your savings account to track your balance').click();
  await button(page, 'Continue').click();
  await page.frameLocator('iframe').getByRole('button', {name: 'Succeed'}).click();
  await shows(page, 'savings_bank_section');
  // One entry means that a single request was sent, for this member and with the number used to
  // log in.
  expect(await bodiesOf(page, '/account_aggregator')).toMatchObject([
    {data: {attributes: {id: 'member-priya', contact: {communication_id: '9000000010'}}}},
  ]);
  // The way back leads through the choice of accounts. Both steps are checked, so the linked
  // account is looked for on the member's page.
  for (const route of ['select_bank_accounts', 'member_screen']) {
    await back(page);
    await shows(page, route);
  }
  await expect(text(page, 'Sahyadri Bank')).toBeVisible();
  await leaveMember(page);
  await expectWealthToFollow(page, before);
});
