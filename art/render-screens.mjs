// Draws the README's strip of screens into art/screens.png, from the app that `npm start` serves (or that at PORT).
import {chromium} from 'playwright-core';
import {chromium as browser} from '../scripts/chromium.mjs';

const viewport = {width: 390, height: 800};
const GAP = 24;

const screens = [
  {mobile: '9000000001', taps: []},
  {mobile: '9000000001', taps: ['Wealth']},
  {mobile: '9000000001', taps: ['Wealth', 'Core Mutual Fund Portfolio']},
  {mobile: '9000000001', taps: ['Advisory']},
  {mobile: '9000000010', taps: ['Financial Plan']},
];

const chrome = await chromium.launch({executablePath: browser()});

async function picture({mobile, taps}) {
  const page = await chrome.newPage({viewport, isMobile: true, hasTouch: true});
  await page.goto(`http://localhost:${process.env.PORT ?? 4010}`);
  await page.getByRole('button', {name: 'Login'}).click();
  await page.getByTestId('textinput-login-mobile-email').fill(mobile);
  await page.keyboard.press('Enter');
  await page.getByLabel('Digit 1').focus();
  await page.keyboard.type('123456');
  await page.getByRole('button', {name: 'Ask me later'}).click();
  await page.getByTestId('bottom-tab-mutual-funds').waitFor();
  for (const tap of taps) await page.getByText(tap, {exact: true}).filter({visible: true}).last().click();
  // Until figures have come and charts have grown.
  await page.waitForTimeout(5000);
  const image = await page.screenshot();
  await page.close();
  return `<img src="data:image/png;base64,${image.toString('base64')}" style="border-radius: 24px">`;
}

const images = [];
for (const screen of screens) images.push(await picture(screen));
const strip = await chrome.newPage({
  viewport: {width: screens.length * (viewport.width + GAP) + GAP, height: viewport.height + 2 * GAP},
});
await strip.setContent(
  `<body style="margin: ${GAP}px; display: flex; gap: ${GAP}px; background: #dcdce2">${images.join('')}`,
);
await strip.screenshot({path: 'art/screens.png'});
await chrome.close();
