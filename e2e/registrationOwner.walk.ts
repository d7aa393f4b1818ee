/*
 * Walks through adding relatives as investors and checks, from the recorded calls to the
 * registrations endpoint, whose record the answers were written to. The walks fill the form
 * through addRelative or describeRelative, which stop before the button that sends it, so that a
 * link, a late answer or a lost one can come in between. membersOf then gives the members sent for
 * one purpose in the order of the calls: a member without an id asks for a new record, and a
 * repeated id means the same record. The walks take members by position, so an extra or missing
 * call fails them as well.
 */
import {pickYear} from './finding';
import {button, toProfile} from './profile';
import {addBankAccount, choosePersonalFacts, enterPan, giveBasicDetails, press, tag} from './registering';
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
  visible,
} from './walk';

// Many screens, and the app's own wait for the bank, take long on a busy machine.
test.slow();

const REGISTRATIONS = '/main/user-accounts/v1/registrations';

/**
 * Reckoned from today so that the relative stays a small child whenever the walk runs: in 2030
 * this is '2028'. It is a string because pickYear takes the year as text.
 */
const CHILD = String(new Date().getFullYear() - 2);

/**
 * One call carries several parts, told apart by kind. A member part without an id stands for
 * somebody who has no record yet.
 */
type Write = {context?: string; data: {kind: string; id?: string; first_name?: string}[]};

/** The member named by each registration call with this purpose. */
async function membersOf(page: Page, context: string) {
  const calls = await callsTo<Write>(page, REGISTRATIONS);
  // Keeps one entry for each matching call, undefined where the call names no member, so the
  // length of the result counts the calls. The tests therefore read ids with a question mark.
  return calls
    .filter(({body}) => body.context === context)
    .map(({body}) => body.data.find(({kind}) => kind === 'member'));
}

/** Goes from the profile through the relative's details, up to the button that adds them. */
async function addRelative(page: Page, name: string, relationship: string, year?: string) {
  // Leaves the year undefined if the caller gave none, and describeRelative then falls back to its
  // own default.
  await toProfile(page, 'Add an Investor');
  await describeRelative(page, name, relationship, year);
}

/**
 * Needs the form to be open already, so it also serves after a link or on a form that still holds
 * somebody else's details, which it types over. The default year makes the relative an adult; a
 * child needs a year such as CHILD.
 */
async function describeRelative(page: Page, name: string, relationship: string, year = '1990') {
  await visible(page, 'textinput-family-name-signup').fill(name);
  await tag(page, relationship);
  await pickYear(page, 'dropdown-family-member-dob', year);
}

test('a relative’s answers are saved for her, whatever the investor changes for himself meanwhile', async ({
  page,
}) => {
  await logIn(page, '9000000004');
  await addRelative(page, 'Meera Rao', 'Wife');
  await press(page, 'button-add-family-member');
  await press(page, 'button-minor-details');
  await enterPan(page, 'ABCPR1234F');
  await press(page, 'button-investment-account');
  await press(page, 'button-kyc-success');
  await visible(page, 'textinput-enter-father-name').fill('Mohan Rao');
  await choosePersonalFacts(page);

  // Two answers arrive late: one about her, one about him. Neither may change the screen, or whom the registration is for.
  const answered = () => page.waitForResponse(answer => answer.url().endsWith('/registrations'));
  await setAnswer(page, {path: REGISTRATIONS, delay: 3000});
  // The wait must begin before the press that causes the answer, and is awaited only after the
  // link has been followed. Awaiting it here would hang, as nothing has been sent yet.
  const late = answered();
  await press(page, 'button-kyc-details');
  await follow(page, 'kovantra://go/notifications');
  await shows(page, 'notifications');
  await late;
  // A wait ends with one answer, so the investor's own change needs a fresh one.
  const saved = answered();
  await page.getByRole('switch', {name: 'Get updates on Whatsapp'}).click();
  await saved;
  // Both answers are in by now, and the screen must still be the one that the investor opened
  // himself.
  await shows(page, 'notifications');
  await back(page);
  // Sends her details a second time. If his change had taken over the form, this call would carry
  // his id instead of hers.
  await press(page, 'button-kyc-details');
  await shows(page, 'basic_details');
  const [hers] = await membersOf(page, 'Save PAN');
  // Matching against an array also checks its length: exactly two calls, both with the id under
  // which her PAN was saved.
  expect(await membersOf(page, 'Add Kyc details')).toMatchObject([{id: hers?.id}, {id: hers?.id}]);
});

test('a late answer about the investor doesn’t replace the father whom she is adding', async ({page}) => {
  await logIn(page, '9000000003');
  await page.getByRole('button', {name: 'Complete Signup'}).click();
  await press(page, 'button-minor-details');
  await visible(page, 'textinput-enter-father-name').fill('Ravi Iyer');
  await choosePersonalFacts(page);
  await press(page, 'button-kyc-details');
  await giveBasicDetails(page);
  // Long enough for the investor to leave, open the relative's form and fill it before the answer
  // to the bank account step comes in.
  await setAnswer(page, {path: REGISTRATIONS, delay: 9000});
  await addBankAccount(page);
  const late = page.waitForResponse(answer => answer.url().endsWith('/registrations'));
  await follow(page, 'kovantra://go/home');
  await shows(page, 'home_tab');
  await addRelative(page, 'Ravi Iyer', 'Father');
  // The answer has to arrive between filling the form and sending it, since that is when it could
  // put the investor's id into the relative's form.
  await late;
  await press(page, 'button-add-family-member');
  await shows(page, 'get_started');
  // The pattern matches a member whose id is missing, as expect.anything() accepts whatever is
  // neither null nor undefined. One such entry means one call, which asks for a new record.
  expect(await membersOf(page, 'Add an Investor')).toEqual([
    expect.not.objectContaining({id: expect.anything()}),
  ]);
});

// Makes two tests. With no steps the investor's form stays as it was opened; with the two steps it
// is left for home and opened again by a link. The ending added to the title keeps the titles
// apart, which Playwright demands within a file.
for (const steps of [[], ['home', 'kyc_details']])
  test(`a relative whom a link adds over the investor’s form has one of his own${steps.length ? ', opened by a link too' : ''}`, async ({
    page,
  }) => {
    await logIn(page, '9000000003');
    await page.getByRole('button', {name: 'Complete Signup'}).click();
    await press(page, 'button-minor-details');
    // A locator looks for its element anew at each use, so this one reads the investor's field now
    // and the relative's field at the end.
    const father = visible(page, 'textinput-enter-father-name');
    await father.fill('Ravi Iyer');
    for (const step of steps) {
      await follow(page, `kovantra://go/${step}`);
      await shows(page, step === 'home' ? 'home_tab' : step);
    }
    // The investor's draft must have survived the links, otherwise the empty field at the end
    // would prove nothing.
    await expect(father).toHaveValue('Ravi Iyer');

    await follow(page, 'kovantra://go/add_family_member');
    await describeRelative(page, 'Ravi Iyer', 'Father');
    await press(page, 'button-add-family-member');
    await press(page, 'button-minor-details');
    await enterPan(page, 'ABCPR1234F');
    await press(page, 'button-investment-account');
    await press(page, 'button-kyc-success');
    await shows(page, 'kyc_details');
    await expect(father).toHaveValue('');
  });

test('adding another relative doesn’t overwrite the one whose last answer is still pending', async ({
  page,
}) => {
  await logIn(page, '9000000001');
  await addRelative(page, 'Mira Mehta', 'Daughter', CHILD);
  // The relative is a child, so a guardian and the guardian's relationship are chosen before she
  // can be added.
  await press(page, 'dropdown-select-guardian');
  await page.getByRole('radio', {name: 'Anita Mehta'}).click();
  await page.getByRole('button', {name: 'Mother'}).last().click();
  await press(page, 'button-add-family-member');
  await press(page, 'button-minor-details');
  await page.getByRole('button', {name: 'Female'}).click();
  // Runs inside the browser, where the file must be in the device's list before Browse File is
  // pressed.
  await page.evaluate(() => kovantra.device.files.push(new File(['1'], 'birth.png', {type: 'image/png'})));
  await page.getByRole('button', {name: 'Browse File'}).click();
  await page.getByRole('button', {name: 'Continue'}).click();
  await shows(page, 'add_bank_account');

  // Requests kept here stay unanswered until continue() is called on them, which lets the walk
  // choose the moment, where a fixed delay could be too short or too long.
  const held: Route[] = [];
  await page.route('**/registrations', route => {
    // Picks the last call by its purpose. The question mark covers a request without a body, for
    // which postDataJSON() gives null.
    const isLast = route.request().postDataJSON()?.context === 'Polling for registration status';
    if (isLast) held.push(route);
    else route.continue();
  });
  await addBankAccount(page);
  // Makes sure that the last call is really under way before the investor leaves. Otherwise it
  // might be sent, and answered, at some other moment.
  await expect.poll(() => held.length).toBe(1);
  await page.getByRole('button', {name: 'Take me back to profile'}).click();
  await button(page, 'Add an Investor').click();
  await describeRelative(page, 'Kamla Mehta', 'Mother');
  // Listens before the held call is let go, so its answer can't slip past. It then arrives while
  // Kamla's details are typed but not yet sent.
  const late = page.waitForResponse('**/registrations');
  await held[0]?.continue();
  await late;
  await press(page, 'button-add-family-member');
  await shows(page, 'get_started');
  // If the pending answer had reached the open form, the second call would carry Mira's id and
  // overwrite her.
  expect(await membersOf(page, 'Add an Investor')).toEqual([
    expect.objectContaining({first_name: 'Mira Mehta'}),
    expect.not.objectContaining({id: expect.anything()}),
  ]);
});

// The key ends the test's title, and the function tells how the first relative is left. Either one
// must end on the open form, because the test goes straight on to describe the next relative
// there.
for (const [cause, leave] of Object.entries({
  'whose answer was lost': async (page: Page) => {
    await setAnswer(page, {method: 'PUT', path: REGISTRATIONS, drop: true});
    await press(page, 'button-add-family-member');
    await button(page, 'Home').click();
    await toProfile(page, 'Add an Investor');
    // After a lost answer the form keeps what was typed. The next relative is typed over it, and
    // must still count as somebody new.
    await expect(visible(page, 'textinput-family-name-signup')).toHaveValue('Meera Rao');
  },
  'whom the investor left while she was being added': async (page: Page) => {
    await setAnswer(page, {method: 'PUT', path: REGISTRATIONS, delay: 2000});
    const begun = page.waitForRequest('**/registrations');
    const late = page.waitForResponse(answer => answer.url().endsWith('/registrations'));
    await press(page, 'button-add-family-member');
    // Going back before the request has left might cancel nothing but an unsent form. The walk
    // needs the relative to be on her way to the service.
    await begun;
    await back(page);
    await shows(page, 'accounts');
    await late;
    await button(page, 'Add an Investor').click();
    // Here the answer did arrive, after the investor had left, so the form starts empty for the
    // next relative.
    await expect(visible(page, 'textinput-family-name-signup')).toHaveValue('');
  },
}))
  test(`another relative isn’t written over the one ${cause}`, async ({page}) => {
    await logIn(page, '9000000004');
    await addRelative(page, 'Meera Rao', 'Wife');
    await leave(page);
    await describeRelative(page, 'Tara Rao', 'Mother', '1960');
    await press(page, 'button-add-family-member');
    await shows(page, 'get_started');
    // Two calls and no id in either: the second relative got a record of her own.
    expect(await membersOf(page, 'Add an Investor')).toEqual([
      expect.not.objectContaining({id: expect.anything()}),
      expect.not.objectContaining({id: expect.anything()}),
    ]);
  });

test('a relative whose answers are lost is added once, with the name as corrected, and the next one beside her', async ({
  page,
}) => {
  await logIn(page, '9000000004');
  await addRelative(page, 'Meera Rao', 'Wife');
  // Loses the answers to the first two attempts, the one with the first name and the one with the
  // corrected name. The third, after the restart, gets through.
  await setAnswer(page, {method: 'PUT', path: REGISTRATIONS, drop: true, times: 2});
  await press(page, 'button-add-family-member');
  await shows(page, 'server_error');
  await back(page);
  await visible(page, 'textinput-family-name-signup').fill('Meera Bose');
  await press(page, 'button-add-family-member');
  await shows(page, 'server_error');

  // The phone ends the app, which remembers nothing of the form then.
  await page.goto('/');
  await addRelative(page, 'Meera Bose', 'Wife');
  await press(page, 'button-add-family-member');
  await press(page, 'button-maybe-later');
  await addRelative(page, 'Tara Rao', 'Mother', '1960');
  await press(page, 'button-add-family-member');
  await shows(page, 'get_started');
  // Four calls are expected: the first try, the corrected name, the same relative after the
  // restart, and the next relative.
  const [first, corrected, again, next] = await membersOf(page, 'Add an Investor');
  expect([first?.id, next?.id]).toEqual([undefined, undefined]);
  // The correction already carries an id, although the answer to the first call never arrived, so
  // it changes that record and doesn't add a second one.
  expect(corrected).toMatchObject({first_name: 'Meera Bose', id: expect.stringMatching(/^member-/)});
  // The id is found again after the restart too, when the form itself has been forgotten.
  expect(again?.id).toBe(corrected?.id);
});

test('a relative whose later step fails is listed and added once, and the next one typed over her has a PAN of her own', async ({
  page,
}) => {
  await logIn(page, '9000000004');
  await addRelative(page, 'Meera Rao', 'Wife');
  await press(page, 'button-add-family-member');
  await press(page, 'button-minor-details');
  await enterPan(page, 'ABCPR1234F');
  // Set after she has been added and her PAN entered, so it is the step behind the next button
  // that fails.
  await setAnswer(page, {method: 'PUT', path: REGISTRATIONS, drop: true});
  await press(page, 'button-investment-account');
  await button(page, 'Home').click();
  await open(page, 'select_product_account', {flow: 'invest'});
  await expect(page.getByRole('radio', {name: 'Meera Rao'})).toBeEnabled();
  await back(page);
  await toProfile(page);
  // Given an array, toHaveText checks the number and order of the cards too, so a doubled relative
  // would fail here.
  await expect(visible(page, 'text-family-card-name')).toHaveText(['Vikram Rao', 'Meera Rao']);

  await button(page, 'Add an Investor').click();
  // The same name and relationship once more: this must lead to the record that she already has.
  await describeRelative(page, 'Meera Rao', 'Wife');
  await press(page, 'button-add-family-member');
  await shows(page, 'get_started');
  await button(page, 'Close').click();
  await shows(page, 'add_family_member');
  // The form was reopened by closing the next screen, so it belongs to a relative with an id.
  // Typing another person over her must drop that id.
  await describeRelative(page, 'Tara Rao', 'Mother', '1960');
  await press(page, 'button-add-family-member');
  await press(page, 'button-minor-details');
  await enterPan(page, 'ABCPT1234F');
  await press(page, 'button-investment-account');
  await press(page, 'button-kyc-success');
  const [first, again, next] = await membersOf(page, 'Add an Investor');
  // The PANs were saved one for each relative, so the two calls must name different members, and
  // the first must name the one found again above.
  const [hers, nextOnes] = await membersOf(page, 'Save PAN');
  expect([first?.id, next?.id]).toEqual([undefined, undefined]);
  expect(again?.id).toBe(hers?.id);
  expect(nextOnes?.id).not.toBe(hers?.id);
});

test('the form of a relative whom a link adds is neither the investor’s own nor the next relative’s', async ({
  page,
}) => {
  await logIn(page, '9000000003');
  await follow(page, 'kovantra://go/add_family_member');
  await describeRelative(page, 'Meera Iyer', 'Wife');
  await follow(page, 'kovantra://go/complete_registration');
  // The screen takes the back key only once its code is loaded.
  await visible(page, 'button-minor-details').waitFor();
  await back(page);
  await shows(page, 'home_tab');

  await follow(page, 'kovantra://go/add_family_member');
  // Nothing is typed before this press, so it works only if the draft about Meera outlived the
  // visit to the investor's own registration.
  await press(page, 'button-add-family-member');
  await shows(page, 'get_started');
  await follow(page, 'kovantra://go/add_family_member');
  // Once a relative has been added, the same link must open an empty form.
  await expect(visible(page, 'textinput-family-name-signup')).toHaveValue('');
  await describeRelative(page, 'Tara Iyer', 'Mother', '1960');
  await press(page, 'button-add-family-member');
  await shows(page, 'get_started');
  expect(await membersOf(page, 'Add an Investor')).toEqual([
    expect.not.objectContaining({id: expect.anything()}),
    expect.not.objectContaining({id: expect.anything()}),
  ]);
});

test('a relative whom a link adds while the investor’s own registration is loaded gets a record of his own', async ({
  page,
}) => {
  await logIn(page, '9000000003');
  await setAnswer(page, {path: REGISTRATIONS, delay: 4000});
  const asked = page.waitForRequest('**/registrations');
  await page.getByRole('button', {name: 'Complete Signup'}).click();
  // The link must be followed while the investor's registration is still on its way, so the walk
  // waits for the request, not for its answer.
  await asked;
  await follow(page, 'kovantra://go/add_family_member');
  await describeRelative(page, 'Ravi Iyer', 'Father', '1960');
  await press(page, 'button-add-family-member');
  await shows(page, 'get_started');
  expect(await membersOf(page, 'Add an Investor')).toEqual([
    expect.not.objectContaining({id: expect.anything()}),
  ]);
});
