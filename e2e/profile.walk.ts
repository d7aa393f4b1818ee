import {button, enterAsManager, letPass, openedLinks, sees, toProfile} from './profile';
import {
  back,
  callsTo,
  enterContact,
  expect,
  logIn,
  open,
  type Page,
  setAnswer,
  shows,
  test,
  typeCode,
  visible,
} from './walk';

const USERS = '/v1/users';

async function toPersonalInfo(page: Page, mobile: string) {
  await logIn(page, mobile);
  await toProfile(page, 'Personal Information');
}

async function confirm(page: Page, code?: string) {
  await expect(page.getByTestId('loading')).toHaveCount(0);
  await typeCode(page, code);
  await button(page, 'Confirm').click();
}

test('the name can be changed, and the app lock only by passing the phone’s own', async ({page}) => {
  await toPersonalInfo(page, '9000000004');
  await sees(page, /On Kovantra since 20\d\d/);
  await visible(page, 'menuitem-profile-base-0').click();
  const name = visible(page, 'textinput-name');
  await expect(visible(page, 'button-name-submit')).toBeDisabled();
  await name.fill('');
  await sees(page, 'Name can not be empty');
  await name.pressSequentially(' vikram 2rao.');
  await back(page);
  await button(page, 'No').click();
  const refusal = {error: {code: 422, errors: [{message: 'Not this name'}]}};
  await setAnswer(page, {method: 'PUT', path: `/main/user-accounts${USERS}`, status: 422, body: refusal});
  await visible(page, 'button-name-submit').click();
  await sees(page, 'Not this name');
  await visible(page, 'button-name-submit').click();
  await sees(page, 'Name updated');
  await expect(visible(page, 'text-personal-info-name')).toHaveText('Vikram Rao');
  expect((await callsTo(page, USERS, 'PUT')).at(-1)?.body).toMatchObject({
    data: [{kind: 'user', name: 'vikram rao'}],
  });

  const lock = page.getByRole('switch', {name: 'App Lock'});
  const device = (answers: object) =>
    page.evaluate(given => void Object.assign(kovantra.device, given), answers);
  await lock.click();
  await button(page, 'Go to Settings').click();
  await expect(lock).not.toBeChecked();
  await device({biometrics: 'fingerprint', biometricsAccepted: false});
  await lock.click();
  await expect(lock).not.toBeChecked();
  await device({biometricsAccepted: true});
  await lock.click();
  await sees(page, 'App Lock set successfully');
  await lock.click();
  await button(page, 'No').click();
  await back(page);
  await button(page, 'Personal Information').click();
  await expect(lock).toBeChecked();
  await lock.click();
  await button(page, 'Yes').click();
  await sees(page, 'App Lock removed');
});

test('a new e-mail address needs a correct and recent code, and the user stays logged in', async ({page}) => {
  await toPersonalInfo(page, '9000000001');
  await visible(page, 'menuitem-profile-base-1').click();
  await expect(visible(page, 'button-submit-email')).toBeDisabled();
  await visible(page, 'textinput-email').fill('first@example.com');
  await visible(page, 'button-submit-email').click();
  await visible(page, 'LATER-BTN').click();
  await sees(page, 'first@example.com');
  await expect(page.getByTestId('loading')).toHaveCount(0);
  await back(page);
  await expect(visible(page, 'LATER-BTN')).toBeVisible();
  await back(page);
  await visible(page, 'textinput-email').fill('rohan@example.org');
  await visible(page, 'button-submit-email').click();
  await visible(page, 'NFT-REQUEST-BTN').click();

  await confirm(page, '111111');
  await sees(page, 'Incorrect OTP. Please try again.');
  await button(page, 'Resend OTP').click();
  await expect(page.getByText('Incorrect OTP')).toHaveCount(0);
  await expect(page.getByTestId('loading')).toHaveCount(0);
  await letPass(page, 11);
  await confirm(page);
  await sees(page, 'This OTP has expired. Please ask for a new one.');
  await button(page, 'Resend OTP').click();
  await confirm(page);
  await sees(page, 'Email updated');
  await expect(visible(page, 'menuitem-profile-base-1')).toContainText('rohan@example.org');
  expect((await callsTo(page, USERS, 'PUT')).at(-1)?.body).toMatchObject({
    api_version: '1.1.0',
    data: [
      {communication_id: 'rohan@example.org', contact_type: 'email', trigger_nft: true},
      {otp: '123456'},
    ],
  });
  await page.reload();
  await shows(page, 'home_tab');
});

test('an address that was never verified needs only its code', async ({page}) => {
  await toPersonalInfo(page, '9000000030');
  await expect(visible(page, 'menuitem-profile-base-1')).toContainText('Verify');
  await visible(page, 'menuitem-profile-base-1').click();
  await sees(page, 'Verify your email.');
  await expect(visible(page, 'button-submit-email')).toHaveText('Verify');
  await visible(page, 'button-submit-email').click();
  await confirm(page);
  await sees(page, 'Email verified');
  await expect(visible(page, 'menuitem-profile-base-1')).toContainText('unverified@example.com');
  expect(await callsTo(page, USERS, 'PUT')).toMatchObject([
    {body: {data: [{communication_id: 'unverified@example.com', trigger_nft: false}, {otp: '123456'}]}},
  ]);
});

for (const [name, login, added, field] of [
  ['Email', '9811100031', 'added@example.com', 'textinput-email'],
  ['Mobile Number', 'only@example.com', '9811100032', 'textinput-mobile'],
] as const)
  test(`who signed up with ${login} adds the other contact`, async ({page}) => {
    await enterContact(page, login);
    await typeCode(page);
    await expect
      .poll(() => page.evaluate(() => kovantra.route()))
      .toMatch(/complete_registration|get_started/);
    await open(page, 'personal_info');
    await page.getByText(`Add ${name}`).click();
    await expect(button(page, 'Add')).toBeDisabled();
    await visible(page, field).fill(added);
    await button(page, 'Add').click();
    await confirm(page);
    await sees(page, `${name} added`);
    await shows(page, 'personal_info');
    await sees(page, added);
    expect(await callsTo(page, USERS, 'PUT')).toMatchObject([
      {body: {data: [{communication_id: added, is_primary: true, trigger_nft: false}, {otp: '123456'}]}},
    ]);
  });

test('a family’s new number: a refused one, somebody else’s, and one for all investors', async ({page}) => {
  await toPersonalInfo(page, '9000000001');
  await visible(page, 'menuitem-profile-base-2').click();
  async function ask(number: string) {
    await visible(page, 'textinput-mobile').fill(number);
    await visible(page, 'button-mobile-submit').click();
    await button(page, 'Update all investments').click();
  }
  const body = {error: {code: 422, errors: [{message: 'This number can’t be reached'}]}};
  await setAnswer(page, {path: '/main/auth/v1/user/otp/send', status: 422, body});
  await ask('9811111110');
  await sees(page, 'This number can’t be reached');
  await ask('9000000004');
  await button(page, 'Go back').click();
  await expect(button(page, 'Go back')).toHaveCount(0);
  await back(page);
  await expect(visible(page, 'LATER-BTN')).toBeVisible();
  await back(page);
  await ask('9811111111');
  await confirm(page);
  await sees(page, 'Update Investors’ Information');
  expect(await callsTo(page, USERS, 'PUT')).toMatchObject([
    {
      body: {
        data: [{communication_id: '9811111111', region_code: '91', trigger_nft: false}, {otp: '123456'}],
      },
    },
  ]);
  expect(await callsTo(page, '/nfts', 'POST')).toEqual([]);
});

test('a single investor’s new number is then changed on the folios too', async ({page}) => {
  await toPersonalInfo(page, '9000000012');
  await visible(page, 'menuitem-profile-base-2').click();
  await visible(page, 'textinput-mobile').fill('9811111112');
  await visible(page, 'button-mobile-submit').click();
  await confirm(page);
  await sees(page, /current mobile number.*9000000012/);
  await expect(page.getByLabel('Digit 1')).toHaveCount(1);
  await typeCode(page);
  await sees(page, /new mobile number.*9811111112/);
  await typeCode(page);
  await sees(page, 'Change in progress');
  await expect(visible(page, 'textinput-nft-mobile-number')).toHaveValue('9000000012');
  expect(await callsTo(page, '/nfts', 'POST')).toMatchObject([
    {body: {data: {mobile: '9000000012', item: {communication_id: '9811111112', region_code: '91'}}}},
  ]);
  await back(page);
  await shows(page, 'accounts');
});

test('notifications: the phone decides about push, the service about everything else', async ({page}) => {
  await logIn(page, '9000000004');
  await page.evaluate(() => {
    Object.assign(kovantra.device, {permissions: {notifications: 'denied'}, permissionAnswer: 'denied'});
  });
  await toProfile(page, 'Notification Preferences');
  const channel = (name: string) => page.getByRole('switch', {name: `${name} Notifications`});
  await channel('Push').click();
  await expect(channel('Push')).not.toBeChecked();
  await page.evaluate(() => void Object.assign(kovantra.device, {permissionAnswer: 'granted'}));
  await channel('Push').click();
  await expect(channel('Push')).toBeChecked();

  const path = '/main/user-accounts/v1/registrations';
  await setAnswer(page, {method: 'PUT', path, status: 422, body: {error: {code: 422, errors: []}}});
  await channel('SMS').click();
  await expect(channel('SMS')).toBeChecked();
  await setAnswer(page, {method: 'PUT', path, delay: 300});
  await channel('SMS').click();
  await channel('Email').click();
  await sees(page, 'Notification preferences updated');
  await expect
    .poll(async () => (await callsTo(page, path, 'PUT')).at(-1)?.body)
    .toMatchObject({data: [{name: '', preferences: {sms_subscription: false, email_subscription: false}}]});
  await expect(channel('SMS')).not.toBeChecked();
  await expect(channel('Email')).not.toBeChecked();
});

test('what was changed is told, and goes on, though nothing can be loaded behind it', async ({page}) => {
  await toPersonalInfo(page, '9000000012');
  for (const loaded of [/\/users\/profile/, /\/members\/[\w-]+\/nfts$/])
    await page.route(loaded, route => route.fulfill({status: 500}));
  await visible(page, 'menuitem-profile-base-0').click();
  await visible(page, 'textinput-name').fill('Kavya');
  await visible(page, 'button-name-submit').click();
  await sees(page, 'Name updated');

  await visible(page, 'menuitem-profile-base-2').click();
  await visible(page, 'textinput-mobile').fill('9811111112');
  await visible(page, 'button-mobile-submit').click();
  await confirm(page);
  await sees(page, /current mobile number.*9000000012/);

  await open(page, 'notification_preferences');
  const sms = page.getByRole('switch', {name: 'SMS Notifications'});
  await sms.click();
  await sees(page, 'Notification preferences updated');
  await expect(sms).not.toBeChecked();

  await open(page, 'nft_change', {memberId: 'member-kavya', nftType: 'nominee'});
  await visible(page, 'input-nft-nominee-name').fill('Leela');
  await visible(page, 'button-nft-nominee-edit').click();
  await sees(page, /^Verify your email/);
});

test('inviting friends, asking for deletion, and the labs behind the about page', async ({page}) => {
  await logIn(page, '9000000004');
  await toProfile(page, 'Refer Kovantra to a Friend');
  await sees(page, '50,000+');
  await expect(page.getByTestId('loader-trust-markers')).toHaveCount(0);
  await visible(page, 'button-refer').click();
  const shared = await page.evaluate(() => kovantra.events.find(({service}) => service === 'share')?.args[0]);
  expect(shared).toMatch(/Get started today\.\n.*\/download-app\?utm_source=referral/);

  await back(page);
  await button(page, 'Personal Information').click();
  await button(page, 'Delete Account').click();
  await expect(visible(page, 'DELETE-ACCOUNT')).toBeDisabled();
  await visible(page, 'DELETE-REASON').click();
  await page.getByRole('radio', {name: 'App is slow'}).click();
  await visible(page, 'TEXT_AREA_INPUT').fill('Slow &bcc=x@example.com');
  await visible(page, 'DELETE-ACCOUNT').click();
  const mail = new URL((await openedLinks(page)).at(-1) ?? '').searchParams;
  expect([...mail.keys()]).toEqual(['subject', 'body']);
  expect(mail.get('body')).toContain(
    'deletion - App is slow\n\nFeedback: Slow &bcc=x@example.com  \n\nPlease',
  );

  await page.reload();
  await toProfile(page, 'About Kovantra');
  await sees(page, 'Rs 18,500+ crores');
  await visible(page, 'logo-about').click({clickCount: 3});
  const unified = page.getByRole('switch', {name: 'Unified Portfolio'});
  const was = await unified.isChecked();
  await unified.click();
  await sees(page, 'Switching your experience');
  await page.waitForEvent('load');
  const flags = [
    {key: 'genesis_web'},
    {key: 'project_genesis', value: !was},
    {key: 'assisted_service', value: false},
  ];
  expect(await callsTo(page, '/user/feature', 'PATCH')).toMatchObject([
    {body: {data: {attributes: {flags}}}},
  ]);
});

test('a manager can change neither the login nor the customer’s settings, and every screen can be left', async ({
  page,
}) => {
  async function isBlocked() {
    await sees(page, 'Request blocked');
    await button(page, 'OK').click();
    await expect(page.getByTestId('loading')).toHaveCount(0);
  }
  await enterAsManager(page, '9000000004');
  await toProfile(page, 'Refer Kovantra to a Friend');
  await sees(page, '50,000+');
  await expect(page.getByTestId('loader-trust-markers')).toHaveCount(0);
  await expect(visible(page, 'button-refer')).toBeDisabled();
  await back(page);

  await button(page, 'Personal Information').click();
  await visible(page, 'menuitem-profile-base-0').click();
  await visible(page, 'textinput-name').fill('Somebody');
  await visible(page, 'button-name-submit').click();
  await isBlocked();
  await back(page);
  await button(page, 'Yes').click();
  await visible(page, 'menuitem-profile-base-1').click();
  await visible(page, 'textinput-email').fill('manager@example.com');
  await visible(page, 'button-submit-email').click();
  await isBlocked();
  await back(page);
  await expect(visible(page, 'textinput-email')).toBeEditable();
  await back(page);
  await button(page, 'Yes').click();
  await shows(page, 'personal_info');
  await back(page);

  await button(page, 'About Kovantra').click();
  await visible(page, 'logo-about').click({clickCount: 3});
  await page.getByRole('switch', {name: 'Report only app'}).click();
  await shows(page, 'home_tab');
  expect([
    ...(await callsTo(page, /\/users$|otp\/send/)),
    ...(await callsTo(page, '/feature', 'PATCH')),
  ]).toEqual([]);
});

test('another investor is added through the registration', async ({page}) => {
  await logIn(page, '9000000001');
  await toProfile(page);
  await visible(page, 'menuitem-add-family').click();
  await expect(visible(page, 'textinput-family-name-signup')).toBeVisible();
  await back(page);
  await shows(page, 'accounts');
});

test('the rows that open something outside the app', async ({page}) => {
  await logIn(page, '9000000004');
  await toProfile(page);
  page.on('popup', popup => popup.close());
  for (const row of ['Rate us on Play Store', 'Check for Updates', 'Share your Feedback', 'FAQ'])
    await button(page, row).click();
  const storePage = expect.stringContaining('/store/apps/details?id=');
  await expect.poll(() => openedLinks(page)).toEqual([storePage, storePage]);
  const told = await page.evaluate(() => JSON.stringify(kovantra.events));
  for (const event of ['Rate Kovantra Click', 'Share Feedback Click', 'FAQ Click'])
    expect(told).toContain(event);
  await button(page, 'OK').click();
  await button(page, 'Contact Us').click();
  await sees(page, 'support@kovantra.example');
});
