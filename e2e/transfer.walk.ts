/*
 * Plays the move of a member's outside mutual funds through the app's screens, from picking funds
 * to sending forms, uploading documents and submitting them. The tests act on visible buttons and
 * texts, then read the calls that the local service got to check what was really sent. Faults are
 * arranged with `setAnswer` in the service or `page.route` in the browser, and have to be in place
 * before the press that causes the call. The first walk crosses restarts, the second goes through
 * refusals, retries and cancelling.
 */
import {button, text} from './finding';
import {back, callsTo, expect, logIn, type Page, restart, setAnswer, shows, test, visible} from './walk';

const TRANSFER = '/main/portfolios/v1/transfer-request';
const HISTORY = '/main/oms/v2/exports/investment-history';
const TICKET = '/main/advisory/arn_transfer_ticket';
const REGISTRATION = '/main/user-accounts/v1/registrations';

type Transfer = {transfer_request: {payload: {investments: {folio_number: string; fund_id: number}[]}}};
type Registration = {context: string; data: [object, {items: [{file_name: string}]}]};

const card = (page: Page) => visible(page, 'card-migrate-to-kovantra');

/**
 * Only the name and type cross into the page, since a `File` can't be passed to `evaluate`; it is
 * built there with one byte of content. It must be in `device.files` before the click that starts
 * the upload.
 */
async function choose(page: Page, document: string, name: string, type: string) {
  await page.evaluate(file => kovantra.device.files.push(new File(['1'], file.name, file)), {name, type});
  await visible(page, `${document}-upload-button`).click();
}

/**
 * Waits for the message to go as well, so that a later call can't take the old one for the answer
 * to a new press.
 */
async function dismissFormsSent(page: Page) {
  await expect(text(page, 'Transfer forms sent!')).toHaveCount(1);
  await back(page);
  await expect(text(page, 'Transfer forms sent!')).toHaveCount(0);
}

async function toOutsideFunds(page: Page) {
  await page.getByTestId('bottom-tab-wealth').click();
  await text(page, /^Products$/).click();
  await page.getByRole('button', {name: /^Mutual Funds.*₹/}).click();
  await shows(page, 'wealth_product_screen');
  await text(page, /^External$/).click();
}

test('a member’s outside fund is moved in three steps, with restarts between them', async ({page}) => {
  await logIn(page, '9000000001');
  await toOutsideFunds(page);
  await expect(card(page)).toHaveText('Start Moving');
  await card(page).click();
  await button(page, 'Next →').click();

  // The first member holds only direct funds, and the child none.
  await visible(page, 'member-2').click();
  await page.getByRole('button', {name: 'Rohan Mehta'}).click();
  await button(page, 'See Not Movable Funds').click();
  await expect(text(page, '1 fund not movable')).toBeVisible();
  await expect(button(page, 'Confirm Funds')).toBeDisabled();
  await back(page);
  await page.getByRole('button', {name: 'Anita Mehta'}).click();
  await expect(text(page, 'For Anita Mehta')).toBeVisible();
  const folio = (await text(page, /^Folio \*/).innerText()).slice(-4);
  // Stays a text with its commas, as the same figure is looked for in a sentence after the
  // restart. Without a match it is undefined, and that search fails.
  const total = /[\d,]+/.exec(await text(page, /^Transferring/).innerText())?.[0];
  // The delay keeps the first call under way while the second click of the double click lands. If
  // the button still took it, two requests would be in the list below instead of one.
  await setAnswer(page, {path: TRANSFER, delay: 300, times: 1});
  await button(page, 'Confirm Funds').dblclick();
  await dismissFormsSent(page);
  const request = {
    transfer_request: {
      customer_id: 'lead-1',
      investor_id: 'member-anita',
      payload: {investments: [{folio_number: expect.stringMatching(`${folio}$`), fund_id: 4108}]},
    },
  };
  // Asks the service anew each time, as its list grows and outlives a restart of the page: one
  // request here, two after the forms are sent again.
  const requests = async () => (await callsTo(page, TRANSFER)).map(({body}) => body);
  expect(await requests()).toEqual([request]);

  // After a restart the first member is the active one again. Home checks whether the funds have arrived.
  // That this fails must not keep anybody out.
  await restart(page, [{path: HISTORY, status: 500, times: 2}]);
  await toOutsideFunds(page);
  await expect(card(page)).toHaveText('Upload documents');
  await card(page).click();
  await expect(text(page, `Moving ₹ ${total} in 1 funds for Anita Mehta.`)).toBeVisible();
  await button(page, 'Next →').click();
  await expect(text(page, 'documents to move for Anita Mehta.')).toBeVisible();
  await button(page, 'Resend to Email').click();
  await dismissFormsSent(page);
  expect(await requests()).toEqual([request, request]);

  await choose(page, 'arn_transfer_form', 'forms.ZIP', 'application/zip');
  // Waits for the first registration before the next file is chosen. Otherwise the two might
  // arrive the other way round, and the names below are compared in order.
  await expect.poll(async () => (await callsTo(page, REGISTRATION, 'PUT')).length).toBe(1);
  await choose(page, 'pan_card', 'pan.png', 'image/png');
  await expect(button(page, 'Submit')).toBeEnabled();
  await button(page, 'Submit').dblclick();
  await expect(text(page, 'submitted successfully.')).toBeVisible();
  const recorded = (await callsTo<Registration>(page, REGISTRATION, 'PUT')).map(({body}) => body);
  const names = recorded.map(({data}) => data[1].items[0].file_name);
  // The chosen file was `forms.ZIP`, so the recorded name has to have its ending in lower case.
  expect(names).toEqual([expect.stringMatching(/\.zip$/), expect.stringMatching(/\.png$/)]);
  // `toMatchObject` allows further fields but not further array entries, so this also proves that
  // there were exactly two registrations with one item each.
  expect(recorded).toMatchObject(
    ['arn_transfer_form', 'pan_card'].map(document_type => ({
      context: 'ARN Transfer',
      data: [
        {kind: 'member', id: 'member-anita'},
        {kind: 'document', items: [{document_type, document_side: 'front', purpose: 'arn_transfer'}]},
      ],
    })),
  );
  const tickets = await callsTo<{data: {attributes: {description: string}}}>(page, TICKET);
  expect(tickets).toMatchObject([
    {body: {data: {kind: 'ticket', attributes: {investor_id: 'member-anita'}}}},
  ]);
  expect(tickets[0]?.body.data.attributes.description).toBe(`${names.join(',')}, investorid: member-anita`);

  // Cuts off the full stop, because the product screen shows the same sentence without it and the
  // pattern below matches the whole text.
  const expected = (await text(page, /^Expected completion by \d+ \w+ \d{4}\.$/).innerText()).slice(0, -1);
  await expect(button(page, 'Next →')).toHaveCount(0);
  await button(page, 'Close').click();
  await shows(page, 'wealth_product_screen');
  await expect(text(page, new RegExp(`^${expected}$`))).toBeVisible();
  await page.reload();
  await toOutsideFunds(page);
  // Scrolling waits until the text is there. Without that, the count of zero would also pass on a
  // screen that is still loading its cards.
  await text(page, new RegExp(`^${expected}$`)).scrollIntoViewIfNeeded();
  await expect(card(page)).toHaveCount(0);

  // The card disappears once the funds have arrived.
  const arrival = {instruction_type: 'Transferred In', on: new Date().toISOString()};
  await setAnswer(page, {path: HISTORY, body: {data: [arrival]}});
  await button(page, 'Learn More').click();
  await shows(page, 'learn_more_move_to_kovantra');
  await back(page);
  await shows(page, 'wealth_product_screen');
  await expect(text(page, /^Move to Kovantra$/)).toHaveCount(0);
});

test('only ticked funds move, only stored documents are submitted, and a transfer can be cancelled', async ({
  page,
}) => {
  await logIn(page, '9000000005');
  await page.evaluate(() => Object.assign(kovantra.device.remoteValues, {arn_cancel_button: true}));
  await button(page, 'Learn More').click();
  await button(page, 'Start Moving Investments').click();
  await expect(button(page, 'Next →')).toBeVisible();
  // The button is switched on above, yet stays away until a transfer has begun; it is pressed at
  // the end.
  await expect(button(page, 'Cancel Transfer')).toHaveCount(0);

  // He is the only member, so neither going on nor going back asks whose funds to move.
  await button(page, 'Next →').click();
  await expect(text(page, '2 funds movable')).toBeVisible();
  await back(page);
  await shows(page, 'steps_move_to_kovantra');
  await button(page, 'Next →').click();
  const box = (name: string) => page.getByRole('checkbox', {name});
  // Both funds start ticked. Unticking them leaves 0 and a disabled button, ticking one again
  // gives 1, and only that fund's id may be in the request.
  await box('Large Cap').uncheck();
  await box('Liquid').uncheck();
  await expect(button(page, 'Confirm Funds')).toBeDisabled();
  await box('Liquid').check();
  await expect(text(page, '1 fund movable')).toBeVisible();
  await button(page, 'Confirm Funds').click();
  await dismissFormsSent(page);
  const [sent] = await callsTo<Transfer>(page, TRANSFER);
  expect(sent?.body.transfer_request.payload.investments).toMatchObject([{fund_id: 4206}]);

  await button(page, 'Next →').click();
  await choose(page, 'arn_transfer_form', 'forms', 'application/zip');
  await expect(text(page, 'Invalid file uploaded')).toBeVisible();
  await setAnswer(page, {path: REGISTRATION, status: 422, body: {}, times: 1});
  await choose(page, 'pan_card', 'pan.pdf', 'application/pdf');
  await expect(text(page, 'Error in File upload.')).toBeVisible();
  await choose(page, 'pan_card', 'pan.pdf', 'application/pdf');
  await expect(text(page, 'Error in File upload.')).toHaveCount(0);
  // Submit could also be disabled because an upload is still running. Once no progress shows, the
  // missing forms are the reason left.
  await expect(page.getByRole('progressbar').filter({visible: true})).toHaveCount(0);
  await expect(button(page, 'Submit')).toBeDisabled();
  await back(page);
  await button(page, 'No').click();

  // The first upload is refused.
  await page.route('**/cdn/uploads/*', route => route.fulfill({status: 403}), {times: 1});
  await choose(page, 'arn_transfer_form', 'refused.zip', 'application/zip');
  await expect(text(page, 'refused.zip')).toBeVisible();
  await expect(text(page, 'Invalid file uploaded')).toBeVisible();
  await expect(button(page, 'Submit')).toBeDisabled();
  await choose(page, 'arn_transfer_form', 'forms.zip', 'application/zip');
  await expect(button(page, 'Submit')).toBeEnabled();

  // If the forms can't be sent, both documents stay.
  await setAnswer(page, {path: TRANSFER, status: 500, body: {}, times: 1});
  await button(page, 'Resend to Email').click();
  await expect(text(page, 'The forms were not sent, please try again')).toBeVisible();
  for (const [path, message] of [
    [/document_upload_url/, 'Invalid file uploaded'],
    [/\/registrations/, 'Error in File upload.'],
  ] as const) {
    // Fails one step per round, first the request for an upload address and then the registration.
    // `times: 1` uses the fault up, so that the next round and the choice after the loop get
    // through the earlier step.
    await page.route(path, route => route.fulfill({status: 500, json: {}}), {times: 1});
    await choose(page, 'pan_card', 'second.pdf', 'application/pdf');
    await expect(text(page, message)).toBeVisible();
  }
  await expect(text(page, 'forms.zip')).toBeVisible();
  await choose(page, 'pan_card', 'pan.pdf', 'application/pdf');

  await expect(button(page, 'Submit')).toBeEnabled();
  // Only the ticket fails. The second press must succeed without the documents being chosen again.
  await setAnswer(page, {path: TICKET, status: 500, body: {}, times: 1});
  await button(page, 'Submit').click();
  await expect(text(page, 'Upload failed, please try again')).toBeVisible();
  await button(page, 'Submit').click();
  await expect(text(page, 'submitted successfully.')).toBeVisible();

  await button(page, 'Cancel Transfer').click();
  await shows(page, 'home_tab');
  await expect(card(page)).toHaveText('Start Moving');
});
