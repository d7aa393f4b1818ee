import {AccessibilityInfo} from 'react-native';
import {app, button, field, loggedIn, press, text, type, until, visit} from './phone';

loggedIn('9000000010');

test('the assistant’s streamed reply is drawn with its buttons, and told', async () => {
  const tell = jest.spyOn(AccessibilityInfo, 'announceForAccessibility');
  await visit('chat_screen');
  await type(field('Your message'), 'What is a SIP?');
  await press(button('Send'));
  await until(text('₹1,000'));
  await until(button('My notifications'));
  await until(() => expect(tell).toHaveBeenCalledWith(expect.stringContaining('₹1,000')));
});

test('a member on the regular plan is offered the direct one', async () => {
  app.open('select_product_account', {flow: 'invest'});
  await until(text('Switch to direct'));
});
