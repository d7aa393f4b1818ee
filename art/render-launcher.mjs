// Draws the app's icon, the adaptive icon's front, the splash picture and the notification icon into app/assets/launcher.
import {chromium} from 'playwright-core';
import {chromium as browser} from '../scripts/chromium.mjs';

// The mark of the logo stands between 1 and 17 from the left and 2 and 22 from above.
const mark = (stem, leaf) => `
  <path fill="${stem}" d="M2.1 2h2.8a1.1 1.1 0 0 1 1.1 1.1v17.8a1.1 1.1 0 0 1-1.1 1.1h-2.8a1.1 1.1 0 0 1-1.1-1.1v-17.8a1.1 1.1 0 0 1 1.1-1.1zM7.5 12.5v3.61a5.89 5.89 0 0 0 5.89 5.89h3.61v-3.61a5.89 5.89 0 0 0-5.89-5.89z"/>
  <path fill="${leaf}" d="M7.5 11.5v-3.61a5.89 5.89 0 0 1 5.89-5.89h3.61v3.61a5.89 5.89 0 0 1-5.89 5.89z"/>`;

const pictures = [
  {name: 'icon', size: 1024, height: 0.5, stem: 'white', leaf: '#FFE4C9', isFilled: true},
  {name: 'adaptive', size: 1024, height: 0.34, stem: 'white', leaf: '#FFE4C9'},
  {name: 'splash', size: 512, height: 0.6, stem: '#F58024', leaf: '#F7A62C'},
  {name: 'ic_notif', size: 96, height: 0.8, stem: 'white', leaf: 'white'},
];

const chrome = await chromium.launch({executablePath: browser()});
for (const {name, size, height, stem, leaf, isFilled} of pictures) {
  const scale = (size * height) / 20;
  const page = await chrome.newPage({viewport: {width: size, height: size}});
  await page.setContent(`<body style="margin: 0"><svg width="${size}" height="${size}" style="display: block">
    <linearGradient id="ground" x2="0" y2="1"><stop stop-color="#FC6522"/><stop offset="1" stop-color="#F5822A"/></linearGradient>
    ${isFilled ? '<rect width="100%" height="100%" fill="url(#ground)"/>' : ''}
    <g transform="translate(${size / 2} ${size / 2}) scale(${scale}) translate(-9 -12)">${mark(stem, leaf)}</g></svg>`);
  await page.screenshot({path: `app/assets/launcher/${name}.png`, omitBackground: true});
}
await chrome.close();
