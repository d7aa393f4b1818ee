import {button, id, loggedIn, press, text, until} from './phone';

loggedIn('9000000019');

test('the advisory tab draws its widgets and their sheets', async () => {
  await press(id('bottom-tab-advisory'));
  await until(text('Invest with Kovantra.'));
  await until(id('startegy-go-to-invest'));
  await press(id('see-what-else-you-missed'));
  await until(text('Updated Fund Recommendations'));
  expect(id('bottom-tab-advisory')).toThrow();
  await press(button('Got it!'));
  await until(id('bottom-tab-advisory'));
});
