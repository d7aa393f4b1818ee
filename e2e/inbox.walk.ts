/*
 * Walks through the notification inbox as a user would: the first test pages through the messages,
 * reads one and marks the rest, the second turns the WhatsApp switch on and off. Both log in with
 * the same number and enter by the bell, whose accessible name tells whether anything is new.
 * Replies that get lost or are refused are arranged before the press that needs them.
 */
import {back, expect, logIn, type Page, type Route, setAnswer, shows, test, visible} from './walk';

const messages = (page: Page) => page.getByTestId(/^card-notification-/);
const bell = (page: Page) => visible(page, 'icon-bell');

test('new messages are marked on the bell, and can be read one by one or all at once', async ({page}) => {
  await logIn(page, '9000000001');
  await expect(bell(page)).toHaveAccessibleName('Notifications, new messages');
  await bell(page).click();
  await expect(messages(page)).toHaveCount(10);
  // The wheel turns whatever is under the pointer, so the pointer has to rest on the list first.
  // Scrolling loads 4 more: 10 + 4 = 14.
  await messages(page).nth(5).hover();
  await page.mouse.wheel(0, 3000);
  await expect(messages(page)).toHaveCount(14);

  // The pages loaded in this tab must not keep the other tab from showing its own.
  await page.mouse.wheel(0, -3000);
  const unread = page.getByTestId('tab-item-1').filter({visible: true});
  await unread.click();
  await expect(messages(page)).toHaveCount(3);
  await messages(page).first().click();
  await shows(page, 'transactions_screen');
  await back(page);
  // Opening one of the 3 has made it read, which leaves 2 in both the label and the list.
  await expect(unread).toHaveText('Unread2');
  await expect(messages(page)).toHaveCount(2);

  // Without an answer the inbox stays, for another press.
  const path = '/main/notifications/v1/leads/lead-1/inbox/messages/mark_all_as_read';
  await setAnswer(page, {method: 'POST', path, drop: true});
  const markAll = async () => {
    await page.getByTestId('icon-more').click();
    await page.getByTestId('card-stack-mark').click();
  };
  await markAll();
  await shows(page, 'server_error');
  await back(page);
  await markAll();
  await expect(page.getByText('All notifications marked as read')).toBeVisible();
  await expect(page.getByText('You have read all your notifications.')).toBeVisible();
  await page.getByTestId('tab-item-0').filter({visible: true}).click();
  await expect(messages(page)).toHaveCount(10);
  await back(page);
  await expect(bell(page)).toHaveAccessibleName('Notifications');
});

test('the WhatsApp switch shows what the service has saved', async ({page}) => {
  await logIn(page, '9000000001');
  await bell(page).click();
  const preference = page.getByRole('switch', {name: 'Get updates on Whatsapp'});
  // The refusal comes only after the switch has been seen in its new position.
  const held: Route[] = [];
  await page.route('**/user-accounts/v1/registrations*', route => held.push(route), {times: 1});
  await preference.click();
  await expect(preference).toBeChecked();
  // The switch may move before its request gets here. Without this wait held[0] could be
  // undefined, and the refusal would be skipped silently.
  await expect.poll(() => held.length).toBe(1);
  await held[0]?.fulfill({status: 422, json: {}});
  await expect(preference).not.toBeChecked();
  await setAnswer(page, {method: 'PUT', path: '/main/user-accounts/v1/registrations', drop: true});
  await preference.click();
  await shows(page, 'server_error');
  await back(page);
  // The answer was lost, and not the change.
  await expect(preference).toBeChecked();

  await preference.click();
  await expect(page.getByText('Notification preferences updated')).toBeVisible();
  await expect(preference).not.toBeChecked();
  await preference.click();
  await expect(preference).toBeChecked();
  await back(page);
  await bell(page).click();
  await expect(messages(page)).toHaveCount(10);
  // Once saved as on, the switch is no longer offered. The messages are awaited first, since it
  // would also be hidden while nothing has loaded.
  await expect(preference).toBeHidden();
});
