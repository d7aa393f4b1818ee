/*
 * Operates the catalogue's input controls by finger, mouse and keyboard, and checks the value that
 * each one ends on. Each test opens its own section, takes the middle of a control and hands that
 * point to drag or to the mouse. Points are viewport coordinates, so they hold only as long as the
 * page itself doesn't scroll.
 */
import {openSection} from './finding';
import {expect, type Page, test} from './walk';

/** Stops the finger before lifting it. Otherwise the content would go on gliding, as far as the machine's speed decides. */
async function drag(page: Page, from: {x: number; y: number}, across: number, down: number) {
  const finger = await page.context().newCDPSession(page);
  // Here the way is a fraction of the whole distance, from 0 to 1. With across = -100, a way of
  // 0.5 puts the finger 50 pixels left of its start.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', way: number) =>
    finger.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: type === 'touchEnd' ? [] : [{x: from.x + across * way, y: from.y + down * way}],
    });
  await touch('touchStart', 0);
  for (let step = 1; step <= 10; step++) await touch('touchMove', step / 10);
  await page.waitForTimeout(300);
  await touch('touchEnd', 1);
}

/**
 * Measuring doesn't scroll. An element further down the page has to be scrolled into view first,
 * or the point lies outside the window and the finger misses it.
 */
const middle = async (place: ReturnType<Page['getByText']>) => {
  const box = await place.boundingBox();
  if (!box) throw new Error('not on the page');
  return {x: box.x + box.width / 2, y: box.y + box.height / 2};
};

test('a choice behind "Others" can be searched, and replaces the last tag', async ({page}) => {
  await openSection(page, 'Tags Group - light');
  await page.getByText('Others').last().click();
  const sheet = page.getByRole('dialog');
  await sheet.getByTestId('search-box-input').press('Escape');
  await expect(sheet).toHaveCount(0);
  await page.getByText('Others').last().click();
  // The search ignores case, and the list must hold exactly these two names in this order.
  await sheet.getByTestId('search-box-input').fill('AL');
  await expect(sheet.getByRole('radio')).toHaveText(['Albania', 'Algeria']);
  await sheet.getByTestId('search-box-input').fill('atlantis');
  await expect(sheet.getByText('No results found')).toBeVisible();
  await sheet.getByTestId('search-box-input').fill('alb');
  await sheet.getByText('Albania').click();
  await expect(sheet).toHaveCount(0);
  // France has gone while Albania is there, so the choice took the place of a tag and wasn't
  // merely added.
  await expect(page.getByRole('button', {name: 'Albania', pressed: true})).toHaveCount(2);
  await expect(page.getByText('France')).toHaveCount(0);
});

test('a sheet can be closed by dragging its content down', async ({page}) => {
  await openSection(page, 'Action Sheet');
  await page.getByText('Show Action Sheet').click();
  const sheet = page.getByRole('dialog');
  const option = sheet.getByText('Arjun Iyer');
  await expect(option).toBeInViewport({ratio: 1});
  const at = await middle(option);
  // Pulling the content up must not close the sheet. The same point then serves for the pull
  // downwards that does.
  await drag(page, at, 0, -150);
  await expect(sheet).toBeVisible();
  await drag(page, at, 0, 190);
  await expect(sheet).toHaveCount(0);
});

test('a slider follows its thumb and the arrow keys, but not a touch on the track', async ({page}) => {
  await openSection(page, 'Step Slider');
  const slider = page.getByTestId('step-slider');
  const {x, y} = await middle(slider);
  await page.touchscreen.tap(x, y);
  // The tap hit the middle of the track, far from the value 1, so a slider that jumped to the
  // finger would show a higher number.
  await expect(slider).toHaveAttribute('aria-valuenow', '1');

  const left = (await slider.boundingBox())?.x ?? 0;
  // The touch has to begin on the thumb, which lies at the left end while the value is 1. That is
  // why it starts 20 pixels inside the edge and not in the middle.
  await drag(page, {x: left + 20, y}, 400, 0);
  await expect(slider).toHaveAttribute('aria-valuenow', '25');
  await slider.press('ArrowLeft');
  await expect(slider).toHaveAttribute('aria-valuenow', '24');
});

test('turning a wheel inside a sheet doesn’t close the sheet', async ({page}) => {
  await openSection(page, 'KvPicker');
  await page.getByText('Click to open Picker').click();
  const wheel = page.getByRole('radiogroup', {name: 'Day'});
  await wheel.getByText('7 th').click();
  await expect(wheel.getByRole('radio', {checked: true})).toHaveText('7 th');
  // The same downward movement closes other sheets. Here it must turn the wheel back from the 7th
  // to the 1st and leave the sheet open.
  await drag(page, await middle(wheel), 0, 200);
  await expect(wheel.getByRole('radio', {checked: true})).toHaveText('1 st');
  await expect(page.getByRole('dialog')).toBeVisible();
});

test('choices are made by the keyboard alone', async ({page}) => {
  await openSection(page, 'Radio Group');
  await page.getByRole('radio', {name: 'UPI'}).press('ArrowDown');
  await page.keyboard.press('Space');
  await expect(page.getByRole('radio', {checked: true})).toContainText('Netbanking');

  await page.getByRole('button', {name: 'DatePicker', exact: true}).press('Enter');
  // One radio is checked in each wheel, so this finds three elements: day, month and year.
  const date = page.getByRole('dialog', {name: 'Date'}).getByRole('radio', {checked: true});
  await expect(date).toHaveText(['19', 'November', '2023']);
  // Tab goes from wheel to wheel and ArrowUp steps back by one. The day goes from 19 to 18 and the
  // month from November to October, while the year stays untouched.
  await page.keyboard.press('Tab');
  await page.keyboard.press('ArrowUp');
  await page.keyboard.press('Tab');
  await page.keyboard.press('ArrowUp');
  await expect(date).toHaveText(['18', 'October', '2023']);
});

test('a ruler always stops on a tick, with a finger, the mouse and the keys', async ({page}) => {
  await openSection(page, 'Ruler Picker');
  const ruler = page.getByTestId('ruler-picker-component');
  // A ruler passes ticks while it is still gliding, so check that it stays on one.
  const lineLiesOnTick = () =>
    ruler.evaluate(async ({firstElementChild: list}) => {
      // Without a list the offset becomes 1, which is no multiple of 12, so the check fails
      // instead of passing by accident.
      const offset = list?.scrollLeft ?? 1;
      // Fifteen frames are about a quarter of a second at 60 frames a second, enough to notice a
      // ruler that is still gliding.
      for (let frame = 0; frame < 15; frame++) await new Promise(requestAnimationFrame);
      // Ticks lie 12 pixels apart: an offset of 96 is on the eighth, while 100 is 4 pixels past
      // it.
      return offset % 12 === 0 && list?.scrollLeft === offset;
    });
  await ruler.scrollIntoViewIfNeeded();
  const at = await middle(ruler);

  await drag(page, at, -100, 0);
  // Needed before the tick check, because a ruler that had never moved would rest at offset 0 and
  // pass it.
  await expect(ruler).not.toHaveAttribute('aria-valuenow', '0');
  await expect.poll(lineLiesOnTick).toBe(true);

  await page.mouse.move(at.x, at.y);
  await page.mouse.down();
  await page.mouse.move(at.x - 600, at.y, {steps: 5});
  await page.mouse.up();
  await expect(ruler).toHaveAttribute('aria-valuenow', '40');
  await ruler.press('ArrowLeft');
  await expect(ruler).toHaveAttribute('aria-valuenow', '39');
  await expect.poll(lineLiesOnTick).toBe(true);
});

test('a carousel moves by one card, and starts again after the last', async ({page}) => {
  await openSection(page, 'Carousel');
  // Taken without a name, this works only while a single card is exposed as a group, since the
  // calls below refuse a locator that matches several.
  const cards = page.getByRole('group');
  await cards.scrollIntoViewIfNeeded();
  const at = await middle(cards);
  for (const place of ['2 of 3', '3 of 3', '1 of 3']) {
    // Far more than half a card
    await drag(page, {x: at.x + 130, y: at.y}, -260, 0);
    await expect(page.getByRole('group', {name: place})).toBeVisible();
  }
  // Dragging the first card to the right goes backwards, so the round must close in that direction
  // too and show the last card.
  await page.mouse.move(at.x, at.y);
  await page.mouse.down();
  await page.mouse.move(at.x + 100, at.y, {steps: 5});
  await page.mouse.up();
  await expect(page.getByRole('group', {name: '3 of 3'})).toBeVisible();
});
