/*
 * Checks a swipeable card in the design catalogue: a short swipe springs back, while a long one or
 * the Delete key opens it and brings up a dialog. The card's position is measured once at the
 * start, and leftOf is polled against that value to see that the card has returned. The card must
 * be closed after each opening, since the next step starts from its resting place.
 */
import {expect, open, type Page, test} from './walk';

const leftOf = async (page: Page) => (await page.getByText('4 Mutual funds').boundingBox())?.x;

test('a card opens on a long swipe or the delete key, reports it, and closes again', async ({page}) => {
  await page.goto('/');
  await page.getByRole('button', {name: 'Login'}).waitFor();
  await open(page, 'vantile');
  await page.getByRole('button', {name: 'Fund Cards', exact: true}).click();
  const line = page.getByText('4 Mutual funds');
  // The first cards are replaced as soon as they can be dragged, so scrolling may fail at first.
  await expect(() => line.scrollIntoViewIfNeeded()).toPass();
  const box = await line.boundingBox();
  if (!box) throw new Error('not on the page');

  // Playwright's own touchscreen can only tap, so the drag is sent as raw touch events through a
  // DevTools session, which exists only in Chromium.
  const finger = await page.context().newCDPSession(page);
  // The way is counted in pixels to the left: a swipe of 260 starts at x = 330 and ends at x = 70,
  // in ten moves of 26.
  async function swipe(way: number) {
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', moved: number) =>
      finger.send('Input.dispatchTouchEvent', {
        type,
        touchPoints: type === 'touchEnd' ? [] : [{x: 330 - moved, y: box?.y ?? 0}],
      });
    await touch('touchStart', 0);
    for (let step = 1; step <= 10; step++) await touch('touchMove', (way * step) / 10);
    // Hold the finger still: lifted while moving, it would throw the card open.
    await page.waitForTimeout(200);
    await touch('touchMove', way);
    await touch('touchEnd', way);
  }
  const opened = page.getByRole('alertdialog').filter({hasText: 'swiped right'});
  async function close() {
    await opened.getByRole('button', {name: 'OK'}).click();
    await expect.poll(() => leftOf(page)).toBe(box?.x);
  }

  // Too short to open the card, so it must slide back without a dialog.
  await swipe(60);
  await expect.poll(() => leftOf(page)).toBe(box.x);
  await expect(opened).toHaveCount(0);
  await swipe(260);
  await close();

  // Picks the nearest ancestor that can take the focus, since the text itself can't receive the
  // key.
  await line.locator('xpath=ancestor::*[@tabindex="0"][1]').press('Delete');
  await close();
});
