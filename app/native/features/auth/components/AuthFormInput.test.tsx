import {fireEvent, screen} from '@testing-library/react';
import {renderScreen} from '#/testing/renderScreen';
import {AuthFormInput} from './AuthFormInput';

// Phones fill in their own number with the country's code or a 0, and a copied one may have invisible marks around it.
test.each([
  ['+91 90000 00001', '9000000001', true],
  ['090000 00001', '9000000001', true],
  ['\u202a+91-90000-00001\u202c', '9000000001', true],
  ['0091 91987 65432', '9198765432', true],
  ['91987 65432', '9198765432', true],
  ['+91 50000 00001', '+915000000001', false],
  ['09000000001@example.com', '09000000001@example.com', true],
  // Typed up to the last key before
  ['09000000001', '9000000001', true, '0900000000'],
  ['91987654321', '9198765432', true, '9198765432'],
])('%s becomes %s', async (text, shown, isReady, before = '') => {
  await renderScreen('authentication', () => (
    <AuthFormInput textInputLabel="Mobile number or email" placeholder="" buttonLabel="Login" />
  ));
  const field = screen.getByRole<HTMLInputElement>('textbox');
  for (const value of [before, text]) fireEvent.change(field, {target: {value}});
  expect(field.value).toBe(shown);
  expect(screen.getByRole<HTMLButtonElement>('button', {name: 'Login'}).disabled).toBe(!isReady);
});
