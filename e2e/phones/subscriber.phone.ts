import {AccessibilityInfo} from 'react-native';
import {app, button, field, loggedIn, press, shows, text, type, until, visit} from './phone';

loggedIn('9000000010');

test('the assistant’s streamed reply is drawn with its buttons, and told', async () => {
  const tell = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  await visit('chat_screen');
  await type(field('Your message'), 'What is a SIP?');
  await press(button('Send'));
  await until(text('₹1,000'));
  await until(button('My notifications'));
  await until(() => expect(tell).toHaveBeenCalledWith(expect.stringContaining('₹1,000'), {queue: true}));
});

test('what shows by itself is told once: the slides of the welcome, and the guide’s messages', async () => {
  const tell = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions').mockClear();
  const told = () => tell.mock.calls.map(([words]) => words);
  app.open('splash_screen');
  await shows('my_subscription');
  expect(told()).toEqual([
    expect.stringMatching(/^Welcome to Kovantra Direct/),
    'You can now invest in direct mutual funds',
  ]);
  tell.mockClear();
  app.open('what_if');
  await until(() =>
    expect(told()).toEqual([
      expect.stringContaining('This is your Kovantra guide'),
      'Tap on any one of the options below to begin.',
      expect.stringMatching(/^Choose one of the options\nWhat does it take/),
    ]),
  );
});

test('a member on the regular plan is offered the direct one', async () => {
  app.open('select_product_account', {flow: 'invest'});
  await until(text('Switch to direct'));
});
