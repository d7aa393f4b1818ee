import {act, fireEvent, screen} from '@testing-library/react';
import {pickOwnNumber} from '#/platform/phoneHint';
import {renderScreen} from '#/testing/renderScreen';
import {UpdateUserNumber} from '../screens/UpdateUserNumber';

jest.mock('#/platform/phoneHint', () => ({pickOwnNumber: jest.fn()}));

test.each([
  ['+91 98111-11111', '9811111111', false],
  ['+1 415 555 0100', '', true],
])('the phone’s own number %s fills the field with "%s"', async (picked, shown, isRefused) => {
  jest.mocked(pickOwnNumber).mockResolvedValue(picked);
  await renderScreen('update_user_number', UpdateUserNumber);
  const field = screen.getByTestId<HTMLInputElement>('textinput-mobile');
  await act(async () => fireEvent.focus(field));
  expect(field.value).toBe(shown);
  expect(screen.queryByText('Enter a valid mobile number') !== null).toBe(isRefused);
});
