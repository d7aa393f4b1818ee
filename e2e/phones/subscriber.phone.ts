import {app, button, field, loggedIn, press, text, type, until, visit} from './phone';

loggedIn('9000000010');

test('the assistant’s streamed reply is drawn with its buttons', async () => {
  await visit('chat_screen');
  await type(field('Your message'), 'What is a SIP?');
  await press(button('Send'));
  await until(text('₹1,000'));
  await until(button('My notifications'));
});

test('a member on the regular plan is offered the direct one', async () => {
  app.open('select_product_account', {flow: 'invest'});
  await until(text('Switch to direct'));
});
