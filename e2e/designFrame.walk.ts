/*
 * Checks the parts that frame a screen in the design catalogue: sheets, toasts and the header's
 * title. Every test begins on the catalogue's page, opened afresh by the hook below. The sheet
 * test runs the same round for each way out, so every round also proves that the one before left
 * the screen usable.
 */
import {expect, open, type Page, test} from './walk';

const route = (page: Page) => page.evaluate(() => kovantra.route());

test.beforeEach(async ({page}) => {
  await page.goto('/');
  await page.getByRole('button', {name: 'Login'}).waitFor();
  await open(page, 'vantile');
});

test('a sheet keeps the focus, can be closed in every way, and leaves its screen usable', async ({page}) => {
  const sheet = page.getByRole('dialog');
  await page.getByRole('button', {name: 'KvPicker', exact: true}).click();
  const opener = page.getByText('Click to open Picker');

  // In turn: the Escape key, the browser's way back, a click above the sheet, and pulling its
  // handle down by 210 pixels. The pull is made in small steps so that it arrives as a movement
  // and not as a jump.
  const waysOut = [
    () => page.keyboard.press('Escape'),
    () => page.goBack(),
    () => page.mouse.click(195, 20),
    async () => {
      const {y} = (await sheet.getByTestId('sheet-handle').boundingBox()) ?? {y: 0};
      await page.mouse.move(195, y + 10);
      await page.mouse.down();
      await page.mouse.move(195, y + 40, {steps: 4});
      await page.mouse.move(195, y + 220, {steps: 8});
      await page.mouse.up();
    },
  ];
  for (const leave of waysOut) {
    await opener.click();
    // Waits until the row is wholly in view. Before that the sheet may still be moving, and the
    // handle would be measured in the wrong place.
    await expect(sheet.getByText('5 th')).toBeInViewport({ratio: 1});
    // Eight presses give the focus ample opportunity to leave the sheet if nothing holds it.
    for (let press = 0; press < 8; press++) await page.keyboard.press('Tab');
    expect(await sheet.evaluate(node => node.contains(document.activeElement))).toBe(true);
    await leave();
    await expect(sheet).toHaveCount(0);
    // Going back must take away the sheet alone and not the screen beneath it.
    expect(await route(page)).toBe('vantile');
  }
});

test('a toast is replaced by the next one, and disappears by itself', async ({page}) => {
  const toast = page.getByTestId('toast-enable');
  await page.getByRole('button', {name: 'Toast', exact: true}).click();
  await page.getByRole('button', {name: 'Show Toast From top'}).click();
  await expect(toast).toHaveText('Toast Example');
  const above = await toast.boundingBox();
  await page.getByRole('button', {name: 'Show Toast From bottom'}).click();
  // Polled, because the first toast may still be showing. The next must stand more than 400 pixels
  // lower.
  await expect.poll(async () => (await toast.boundingBox())?.y).toBeGreaterThan((above?.y ?? 0) + 400);
  await expect(toast).toHaveCount(0, {timeout: 4000});
});

test('the page’s title moves into the header once it has scrolled away', async ({page}) => {
  const title = page.getByRole('heading', {name: 'Vantile Components'});
  await expect(title).toHaveCount(1);
  // The wheel acts where the mouse is, so the mouse is first put over the page.
  await page.getByRole('button', {name: 'Buttons-Light', exact: true}).hover();
  await page.mouse.wheel(0, 300);
  // The title now exists twice, in the page and in the header. The count includes headings that
  // are scrolled out of view.
  await expect(title).toHaveCount(2);
  await page.mouse.wheel(0, -2000);
  await expect(title).toHaveCount(1);
});
