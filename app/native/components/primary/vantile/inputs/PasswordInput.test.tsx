import {fireEvent, render, screen} from '@testing-library/react';
import {MIN_LENGTH_INFO, PasswordInput, STRONG_INFO} from './PasswordInput';

test('a password is reported with its validity, and never holds a blank', () => {
  const onChangeText = jest.fn();
  const customValidator = jest.fn((text: string) => text.includes('1'));
  const password = (value = '') => (
    <PasswordInput
      value={value}
      onChangeText={onChangeText}
      customValidator={customValidator}
      showPasswordInfo
      isAutoFocus
    />
  );
  const {rerender} = render(password());
  const field = screen.getByPlaceholderText<HTMLInputElement>('Enter Password');
  const type = (value: string) => fireEvent.change(field, {target: {value}});

  type('1234567');
  expect(customValidator).not.toHaveBeenCalled();
  expect(onChangeText).toHaveBeenLastCalledWith('1234567', false);
  type('abcdefgh');
  expect(onChangeText).toHaveBeenLastCalledWith('abcdefgh', false);
  expect(screen.queryByText(MIN_LENGTH_INFO)).toBeTruthy();
  type('abcdefg1');
  expect(onChangeText).toHaveBeenLastCalledWith('abcdefg1', true);
  expect(screen.queryByText(STRONG_INFO)).toBeTruthy();

  onChangeText.mockClear();
  type('abcdefg1 ');
  expect(field.value).toBe('abcdefg1');
  rerender(password('another1'));
  expect(field.value).toBe('another1');
  expect(onChangeText).not.toHaveBeenCalled();
});
