/*
 * Walks through requests to change a customer's contacts, address, bank account and nominees, and
 * through the orders that ask for nominees first. The usual path is from the profile to a member's
 * records, into a form, through codes where they are asked for, and back to the records, where the
 * old value stays until the change is processed. Tests then read the bodies posted to the service,
 * to prove what was sent, for whom and how often. Late, refused and empty answers are staged by
 * intercepting requests, which must be set up before the step that triggers them.
 */
import {button, enterAsManager, letPass, openedLinks, sees, toProfile} from './profile';
import {
  back,
  callsTo,
  expect,
  follow,
  logIn,
  open,
  type Page,
  type Route,
  setAnswer,
  shows,
  test,
  typeCode,
  visible,
} from './walk';
import {begin, saveAmount} from './withdrawing';

const ACCOUNTS = '/main/user-accounts/v1';
const REJECTED = 'Your last request was rejected.';

const field = (page: Page, name: string) => visible(page, `textinput-nft-${name}`);
/**
 * The icon beside a field that opens its change. It is absent while a change of that field is in
 * progress, which the address test relies on.
 */
const action = (page: Page, name: string) => visible(page, `icon-dismiss-textinput-nft-${name}`);
/**
 * The bodies of the requests filed so far, oldest first. It reads once without waiting, so call it
 * after the screen has confirmed the request.
 */
const filed = async (page: Page) =>
  (await callsTo<{data: {folios: unknown[]}}>(page, '/nfts', 'POST')).map(({body}) => body);

/** Goes from the profile to a member's bank accounts, addresses and nominees. */
async function toRecords(page: Page, place: number) {
  // Places count from 0: for the family used here, 0 is Rohan and 1 is Anita.
  await visible(page, `member-menu-${place}`).click();
  await page.getByText('Manage bank, address, nominee').click();
  await expect(field(page, 'pan-number')).toBeVisible();
}

async function toAnitasRecords(page: Page) {
  await logIn(page, '9000000001');
  await toProfile(page);
  await toRecords(page, 1);
  await sees(page, 'Anita Mehta');
}

/**
 * Opens the bank form from the records and fills it in, but leaves sending to the caller, so that
 * a test can change the branch code first.
 */
async function fillInBank(page: Page, holder: string, kind = 'Savings') {
  await action(page, 'bank-account').click();
  await visible(page, 'change-bank').click();
  await visible(page, 'dropdown-select-account-type').click();
  await page.getByRole('radio', {name: kind}).click();
  await visible(page, 'textinput-add-account-holder-name').fill(holder);
  // Typed key by key, so that the field handles each character as it comes. Only digits may
  // remain: "-50100.12e3 4567" becomes 501001234567, which the bank test finds in the request.
  await visible(page, 'textinput-add-account-number').pressSequentially('-50100.12e3 4567');
  await visible(page, 'textinput-add-ifsc-code').fill('SHYB0000411');
}

test('changing a contact needs a code from the old one and one from the new', async ({page}) => {
  // Starts a change of the email address up to the first code. The current address is tried first
  // and must leave the button disabled; the new one is then sent with a double click, which may
  // file only one request.
  async function ask(address: string) {
    await action(page, 'email-id').click();
    await visible(page, 'input-nft-email').fill('family@example.com');
    await expect(visible(page, 'button-nft-request')).toBeDisabled();
    await visible(page, 'input-nft-email').fill(address);
    await visible(page, 'button-nft-request').dblclick();
    await sees(page, /current email.*family@example.com/);
  }
  // Enters a wrong code, holds back its check and types another code meanwhile. The refusal of the
  // first code then arrives late and must not disturb the second. Only one check is held, so the
  // second goes through at once.
  async function correctWhileChecked() {
    const held: Route[] = [];
    await page.route('**/verify_otp', route => held.push(route), {times: 1});
    await typeCode(page, '111111');
    // Waits until the wrong code has really been sent; correcting it earlier would not create the
    // overlap.
    await expect.poll(() => held.length).toBe(1);
    await page.getByLabel('Digit 1').filter({visible: true}).click();
    await page.keyboard.type('123456');
    await held[0]?.continue();
  }
  // Takes the request through both codes, first for the current address and then for the new one.
  // The field must keep the old address until Refresh. The caller can replace how the first code
  // is entered.
  async function confirmAndRefresh(address: string, enterFirst = () => typeCode(page)) {
    await enterFirst();
    await sees(page, new RegExp(`new email.*${address}`));
    await typeCode(page);
    await sees(page, 'Update Initiated');
    await sees(page, 'Change in progress');
    await expect(field(page, 'email-id')).toHaveValue('family@example.com');
    await button(page, 'Refresh').click();
  }
  await toAnitasRecords(page);

  await ask('left@example.com');
  await typeCode(page, '111111');
  await sees(page, 'Incorrect OTP. Please try again.');
  // Moves the time on until the code has expired, so that even the right code is refused now.
  await letPass(page, 11);
  // One Backspace for each of the six digits, so the next code starts in empty boxes.
  for (let digit = 0; digit < 6; digit++) await page.keyboard.press('Backspace');
  await typeCode(page);
  await sees(page, 'This OTP has expired. Please go back and start again.');
  await back(page);
  // Leaving in the middle needs a confirmation. This is the one request given up, and the single
  // call to expire at the end belongs to it.
  await button(page, 'Yes').click();

  await ask('reject@example.com');
  await confirmAndRefresh('reject@example.com', correctWhileChecked);
  await sees(page, REJECTED);

  await ask('anita@example.com');
  await confirmAndRefresh('anita@example.com');
  await expect(field(page, 'email-id')).toHaveValue('anita@example.com');
  // A later change that succeeds must also remove the notice about the rejected one.
  await expect(page.getByText(REJECTED)).toHaveCount(0);

  expect(await callsTo(page, '/expire')).toHaveLength(1);
  const bodies = await filed(page);
  // One body each for the abandoned, the rejected and the accepted address, despite the double
  // clicks.
  expect(bodies).toHaveLength(3);
  // The outer email is the address in force when the request was filed; the wanted one is only
  // inside the item.
  expect(bodies[2]).toEqual({
    context: 'Create NFT - email',
    data: {
      nft_type: 'email',
      member_id: 'member-anita',
      folios: expect.arrayContaining([{amc_code: expect.any(String), folio_number: expect.any(String)}]),
      email: 'family@example.com',
      item: {kind: 'contact', contact_type: 'email', communication_id: 'anita@example.com'},
    },
  });
  // Earlier attempts also checked codes, so only the last two calls count: first the old contact,
  // then the new.
  expect((await callsTo(page, '/verify_otp')).slice(-2)).toMatchObject([
    {body: {context: 'Verify OTP for current contact'}},
    {body: {context: 'Verify OTP for new contact'}},
  ]);
});

test('a refused request keeps what was typed, and an empty answer confirms nothing', async ({page}) => {
  await toAnitasRecords(page);
  await action(page, 'mobile-number').click();
  const json = {error: {code: 400, errors: [{message: 'No code can be sent now'}]}};
  // Refuses only the first attempt. The second click sends without filling in the number again, so
  // it works only if the form kept it.
  await page.route(/\/submit$/, route => route.fulfill({status: 400, json}), {times: 1});
  await visible(page, 'input-nft-phone').fill('9811111113');
  await visible(page, 'button-nft-request').click();
  await sees(page, 'No code can be sent now');
  await visible(page, 'button-nft-request').click();
  // A successful status with no data in it. The app must end on the error page and not take the
  // status for a confirmation.
  await page.route(/verify_otp$/, route => route.fulfill({json: {data: {}}}));
  await typeCode(page);
  await shows(page, 'server_error');
  await expect(page.getByText('Update Initiated')).toHaveCount(0);
});

test('an address is sent with the city and state of the PIN code that is in the field', async ({page}) => {
  await toAnitasRecords(page);
  await action(page, 'address').click();
  await visible(page, 'dropdown-select-address-proof').click();
  await page.getByRole('radio', {name: 'Passport'}).click();
  await visible(page, 'textinput-add-bank-account').fill('1234567');
  await visible(page, 'textinput-expiry-date-bank-account').click();
  // Accepts the date that the picker proposes, so the request below is checked only for the form
  // of the date, not its value.
  await visible(page, 'button-date-continue').click();
  await visible(page, 'textinput-enter-address').fill('2, Hill Road');
  const [pin, update] = [visible(page, 'textinput-add-pincode'), visible(page, 'button-add-bank-continue')];
  await pin.fill('900001');
  await sees(page, 'Enter a valid pincode');

  await setAnswer(page, {path: `${ACCOUNTS}/registrations/location`, delay: 600});
  // Both waits start before the PIN code is typed, or a quick request could pass unnoticed.
  const [asked, late] = [page.waitForRequest(/110001/), page.waitForResponse(/110001/)];
  await pin.fill('110001');
  await asked;
  // Typed while the answer for 110001 is still under way. Once that late answer is in, the city
  // must be the one of 560001.
  await pin.fill('560001');
  await late;
  await expect(visible(page, 'textinput-add-city')).toHaveValue('Bengaluru');
  // Leaves 56000, which is one digit short, so the city found before must no longer allow sending.
  await pin.press('Backspace');
  await expect(update).toBeDisabled();
  await pin.fill('560002');
  // The click waits until the button is enabled, that is until 560002 has been looked up. The
  // double click may still file one request only.
  await update.dblclick();
  await sees(page, 'Update Initiated');
  await sees(page, 'Change in progress');
  await expect(action(page, 'address')).toHaveCount(0);
  const item = {
    premises: '2, Hill Road',
    pincode: '560002',
    city_name: 'Bengaluru',
    state_name: 'Karnataka',
    country_name: 'India',
    address_proof_expiry_date: expect.stringMatching(/^\d{4}-\d\d-\d\d$/),
  };
  expect(await filed(page)).toMatchObject([
    {data: {member_id: 'member-anita', mobile: '9000000001', email: 'family@example.com', item}},
  ]);

  // Enough time for the change to be processed. The records are then opened afresh to read the new
  // address.
  await letPass(page, 6);
  await back(page);
  await toRecords(page, 1);
  await expect(field(page, 'address')).toHaveValue('2, Hill Road, Bengaluru, Karnataka - 560002');
});

test('a bank account: a late answer about the branch, a second request, and a rejection', async ({page}) => {
  await toAnitasRecords(page);
  // Kept for the end: after the rejection the field and the message about the mandate must show
  // this number again.
  const before = await field(page, 'bank-account').inputValue();
  await fillInBank(page, 'Anita Reject');
  const [ifsc, add] = [visible(page, 'textinput-add-ifsc-code'), visible(page, 'button-add-bank-account')];
  await sees(page, 'SAHYADRI BANK, CAMP, PUNE');
  await ifsc.fill('XXXX0000411');
  await sees(page, 'Enter valid IFSC code');
  await expect(add).toBeDisabled();
  await setAnswer(page, {path: `${ACCOUNTS}/registrations/bank-branch`, delay: 600});
  // The same overlap as with the PIN code: the answer for MLWB is delayed, KNKB is typed
  // meanwhile, and the late answer must not put the wrong bank beside the code.
  const [asked, late] = [page.waitForRequest(/MLWB/), page.waitForResponse(/MLWB/)];
  await ifsc.fill('MLWB0000411');
  await asked;
  await ifsc.fill('KNKB0000411');
  await late;
  await expect(visible(page, 'text-add-account-bank-name')).toHaveText('KONKAN BANK, CAMP, PUNE');
  // The second click of the pair must not file another request; the check below expects exactly
  // one.
  await add.dblclick();
  await sees(page, 'Change in progress');
  const item = {
    account_number: '501001234567',
    ifsc_code: 'KNKB0000411',
    account_holder_name: 'Anita Reject',
    bank_account_type: 'savings',
    resident_type: 'resident',
  };
  expect(await filed(page)).toMatchObject([
    {data: {member_id: 'member-anita', nft_type: 'bank_account', item}},
  ]);

  // The link opens the form although a change is pending, so the refusal has to come when the
  // second request is sent.
  await follow(page, 'kovantra://go/update_bank_nft?memberId=member-anita');
  await visible(page, 'dropdown-select-account-type').click();
  await page.getByRole('radio', {name: 'Savings'}).click();
  await visible(page, 'textinput-add-account-number').fill('501009999');
  await ifsc.fill('KNKB0000411');
  await add.click();
  await sees(page, 'Request in progress. Please try again once it has been processed.');
  // After that refusal the button stays disabled, so the same request can't be repeated from this
  // form.
  await expect(add).toBeDisabled();
  await letPass(page, 6);
  await back(page);
  await button(page, 'Yes').click();
  await sees(page, REJECTED);
  await expect(field(page, 'bank-account')).toHaveValue(before);

  await action(page, 'bank-account').click();
  await visible(page, 'cancel-bank-mandate').click();
  // The message is encoded in the link, so it is decoded before the search. The latest link is the
  // one just opened, and if there were none the empty text would fail the check.
  expect(decodeURIComponent((await openedLinks(page)).at(-1) ?? '')).toContain(
    `Bank Account Number: ${before}`,
  );
});

test('nominees are changed from the overview, which then still shows the same member', async ({page}) => {
  await toAnitasRecords(page);
  await visible(page, 'button-nominee-nft-edit-refresh').click();
  await visible(page, 'input-nft-nominee-name').fill('Meera Mehta');
  await visible(page, 'button-nft-nominee-edit').click();
  await typeCode(page);
  await button(page, 'Continue').click();
  await sees(page, 'Change in progress');
  // The new nominee must not appear before the change is processed and the records are refreshed.
  await expect(visible(page, 'card-nft-nominee-0')).not.toContainText('Meera');
  await button(page, 'Refresh').click();
  await expect(visible(page, 'card-nft-nominee-0')).toContainText('Meera Mehta');
  // A single nominee gets the whole share, 100 percent.
  expect(await filed(page)).toMatchObject([
    {data: {member_id: 'member-anita', item: {nominees: [{full_name: 'Meera Mehta', percentage: 100}]}}},
  ]);
});

test('a link sends no request, and only our own web page gets the session', async ({page}) => {
  await logIn(page, '9000000001');
  // The link brings a new number along, but the field must stay empty: the customer has to type
  // it.
  await follow(
    page,
    'kovantra://go/nft_change?memberId=member-rohan&nftType=phone&flow=profile&newContact=9811111111',
  );
  await expect(visible(page, 'input-nft-phone')).toHaveValue('');
  // Names one member but the account of another. That mismatch must lead home and not to a form.
  await follow(page, 'kovantra://go/update_bank_nft?memberId=member-rohan&accountId=account-member-anita');
  await shows(page, 'home_tab');
  expect(await filed(page)).toEqual([]);

  await open(page, 'update_nft', {memberId: 'member-rohan', nftType: 'bank'});
  await sees(page, 'Change Bank Account');
  // The button is inside the embedded page, so pressing it shows that the app reacts to the frame
  // by going home.
  await page.frameLocator('iframe').getByRole('button', {name: 'Done'}).click();
  await shows(page, 'home_tab');
});

test('a manager may send a request for the customer', async ({page}) => {
  await enterAsManager(page, '9000000001');
  await toProfile(page);
  await toRecords(page, 0);
  await fillInBank(page, 'Rohan Mehta');
  await visible(page, 'button-add-bank-account').click();
  await sees(page, 'Change in progress');
  expect(await filed(page)).toMatchObject([{data: {member_id: 'member-rohan'}}]);
});

/** Goes through the invest wizard, and presses the button that leads to the payment. */
async function invest(page: Page, member: string) {
  // The ids follow from the member's name: nalini gives member-nalini and account-member-nalini.
  // What comes after the last press depends on the nominees: a question about them, the payment or
  // an error.
  const plan = {offeringCode: 'debt', offeringTemplate: 'debt', instructionType: 'onetime', amount: 20_000};
  const investor = {investorId: `member-${member}`, productAccountId: `account-member-${member}`};
  await open(page, 'invest_mf', {...plan, ...investor});
  await visible(page, 'button-continue').click();
  await visible(page, 'FUND_SPLIT_PRIMARY').click();
  await visible(page, 'button-choose-a-payment-mode').click();
}

test('in a manager’s order the customer confirms the nominees, and is asked once for all orders', async ({
  page,
}) => {
  // Answers the question about nominees up to the code, which the caller enters rightly or
  // wrongly.
  async function completeNominee() {
    await visible(page, 'button-set-nominee-details').click();
    await visible(page, 'input-email-address').fill('leela@example.com');
    await visible(page, 'button-nft-nominee-edit').click();
    await sees(page, /^Verify your email/);
  }
  // Triples the time limit, since two orders and two rounds of codes are walked through in one
  // test.
  test.slow();
  await enterAsManager(page, '9000000021');
  await invest(page, 'nalini');
  await completeNominee();
  await typeCode(page, '111111');
  await button(page, 'Continue').click();
  await sees(page, 'Incorrect OTP. Please try again.');
  // The customer declines.
  await back(page);
  // Starts the question anew after the refusal, which files a second request.
  await visible(page, 'button-choose-a-payment-mode').click();
  await completeNominee();
  await typeCode(page);
  await button(page, 'Continue').click();
  await shows(page, 'payment_wizard');

  // The nominees are confirmed now, so pressing the button again must lead straight to the
  // payment. The switch that follows must not ask either.
  await back(page);
  await visible(page, 'button-choose-a-payment-mode').click();
  await shows(page, 'payment_wizard');
  await begin(page, 'switch', 'Nalini');
  await page.getByText('Choose an invested fund to switch from').click();
  await visible(page, 'card-fund-4101').click();
  await button(page, 'Switch from this Fund').click();
  await page.getByText('Choose a new fund to switch with').click();
  await page.getByText('HDFC Liquid Fund (G)', {exact: true}).click();
  // A manager sees neither the chart nor the tax.
  await button(page, 'OK').click();
  await button(page, 'Switch to this Fund').click();
  await saveAmount(page, '1000');
  await button(page, 'Continue').click();
  await button(page, 'OK').click();
  await button(page, 'Confirm Switch').click();
  await sees(page, 'Send RM change request approval to customer?');

  const request = {context: 'Create NFT - nominee', data: {member_id: 'member-nalini'}};
  // The two requests are the declined and the confirmed one. A third would mean that a later order
  // had asked again.
  expect(await filed(page)).toMatchObject([request, request]);
  expect(await callsTo(page, '/submit')).toHaveLength(2);
});

test('an order asks for no nominees that were named elsewhere, nor if it can’t be checked', async ({
  page,
}) => {
  const account = /product-accounts\/account-member-vikram/;
  let isFailing = false;
  // While the flag is off, the account comes with its nominees removed, so at login the app learns
  // of none. Once it is on, the same request fails. The flag is read at each request.
  await page.route(account, async route => {
    if (isFailing) return route.fulfill({status: 500});
    const {data} = await (await route.fetch()).json();
    return route.fulfill({json: {data: {...data, nominees: []}}});
  });
  await logIn(page, '9000000004');
  isFailing = true;
  await invest(page, 'vikram');
  await sees(page, 'Couldn’t check your nominees. Try again.');
  // A failed check must not be taken for missing nominees, so the button to name them must not
  // appear.
  await expect(visible(page, 'button-set-nominee-details')).toHaveCount(0);
  // From here the service answers for itself, and the order goes on to the payment without a
  // question, although the list was empty at login.
  await page.unroute(account);
  await visible(page, 'button-choose-a-payment-mode').click();
  await shows(page, 'payment_wizard');
});

test('with two accounts, only the chosen one changes', async ({page}) => {
  // Locators look the element up when they are used, so they can be made before the login.
  const [first, second] = [visible(page, 'account-member-imran'), visible(page, 'account-member-imran-2')];
  async function toChoice() {
    await visible(page, 'member-menu-0').click();
    await page.getByText('Manage bank, address, nominee').click();
  }
  await logIn(page, '9000000030');
  await toProfile(page);
  await toChoice();
  await first.click();
  // Remembered to tell the accounts apart, and to prove at the end that the first one hasn't
  // changed.
  const firstBank = await field(page, 'bank-account').inputValue();
  await back(page);
  await second.click();
  await expect(field(page, 'bank-account')).not.toHaveValue(firstBank);
  await action(page, 'mobile-number').click();
  await visible(page, 'input-nft-phone').fill('9811111130');
  await visible(page, 'button-nft-request').click();
  await sees(page, /current mobile number.*9000000030/);
  await back(page);
  await button(page, 'Yes').click();
  await expect(visible(page, 'button-nft-nominee')).toBeVisible();

  await fillInBank(page, 'Imran Shaikh', 'NRO');
  await visible(page, 'button-add-bank-account').click();
  await sees(page, 'Change in progress');
  // Both requests, for the phone and the bank, may carry only the folio of the second account. A
  // folio of the first would make the list longer and fail the match.
  const folios = [{folio_number: '50077301'}];
  expect(await filed(page)).toMatchObject([{data: {folios}}, {data: {folios}}]);

  await letPass(page, 6);
  await back(page);
  await toChoice();
  await second.click();
  // The typed number 501001234567 has twelve digits: eight are masked and the last four stay.
  await expect(field(page, 'bank-account')).toHaveValue('XXXXXXXX4567');
  await back(page);
  await first.click();
  await expect(field(page, 'bank-account')).toHaveValue(firstBank);
});

test.describe('somebody who can’t send a request is told why', () => {
  test('an advisory customer goes to the support team', async ({page}) => {
    await logIn(page, '9000000010');
    await open(page, 'nft_form');
    await action(page, 'address').click();
    await visible(page, 'button-contact-support-phone').click();
    expect(await openedLinks(page)).toEqual([expect.stringMatching(/^tel:\d+$/)]);

    // Each entry ends in a question mark or an ampersand, so that the member can be appended
    // directly.
    for (const form of [
      'update_bank_nft?',
      'update_address_nft?',
      'nft_change?nftType=email&flow=profile&',
    ]) {
      // Closes the notice of the previous round, or the one opened above in the first. Its absence
      // is checked, so that the text found after the link belongs to a new notice.
      await back(page);
      await expect(visible(page, 'button-contact-support-phone')).toHaveCount(0);
      await follow(page, `kovantra://go/${form}memberId=member-priya`);
      await sees(page, 'Need to Update Your Details?');
      await shows(page, 'nft_form');
    }
  });

  test('an account that isn’t open yet can’t be changed', async ({page}) => {
    await logIn(page, '9000000003');
    await open(page, 'nft_form', {source: 'link'});
    await sees(page, 'You cannot add or change the nominee until your account has been activated.');
    await button(page, 'Close').click();
    // Returns home first, so that the second message comes from the link and not from the form
    // opened before.
    await open(page, 'home');
    await follow(page, 'kovantra://go/update_bank_nft?memberId=member-sana');
    await sees(page, 'You cannot add or change the bank account until your account has been activated.');
  });
});
