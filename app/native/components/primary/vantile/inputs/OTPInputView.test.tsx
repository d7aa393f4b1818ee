import {fireEvent, render, screen} from '@testing-library/react';
import {useState} from 'react';
import {OTP_INPUT_ID, OTPInputView} from './OTPInputView';

function Otp({start, onCodeFilled}: {start: string; onCodeFilled?: (code: string) => void}) {
  const [code, setCode] = useState(start);
  return <OTPInputView code={code} onCodeChanged={setCode} onCodeFilled={onCodeFilled} />;
}

const cells = () => screen.getAllByTestId<HTMLInputElement>(OTP_INPUT_ID);
const code = () =>
  cells()
    .map(cell => cell.value)
    .join('');
const focused = () => cells().indexOf(document.activeElement as HTMLInputElement);

test.each([
  // what stands there, in which cell, the cell's text after it, the code, the cell that has the focus then
  ['a digit moves on', '', 0, '1', '1', 1],
  ['a filled cell keeps its digit', '12', 0, '19', '19', 2],
  ['a whole code takes every place', '12', 2, '654321', '654321', 3],
  ['also beside the digit that stands there', '1', 0, '1654321', '654321', 1],
  ['also before it', '1', 0, '6543211', '654321', 1],
  ['also instead of it, as autofill writes it', '123456', 5, '654321', '654321', -1],
  ['what is too long is cut', '', 0, '7654321', '765432', -1],
  ['from the third cell there is room for four', '12', 2, '7654321', '127654', -1],
  ['an emptied cell takes the last digit away', '1234', 0, '', '123', -1],
])('%s', (_, start, index, text, result, focus) => {
  render(<Otp start={start} />);
  fireEvent.change(cells()[index] as HTMLInputElement, {target: {value: text}});
  expect(code()).toBe(result);
  expect(focused()).toBe(focus);
});

test.each([
  // in which cell, its text after the key, the code that is reported, the cell that has the focus then
  ['the first cell begins a new code', false, 0, '19', '9', 1],
  ['the same digit counts too', false, 0, '11', '1', 1],
  ['so does one before the old digit', false, 0, '91', '9', 1],
  ['and one in place of it', false, 0, '9', '9', 1],
  ['a cell in the middle keeps what stands before it', true, 2, '39', '129', 3],
  ['what goes on after the last cell isn’t sent', false, 5, '69', undefined, 5],
  ['unless the code was refused', true, 5, '69', '9', 1],
  ['a new code may be pasted anywhere', true, 5, '6654321', '654321', 5],
  ['deleting takes the last digit away', true, 0, '', '12345', 0],
] as const)('in a full row %s', (_, isRefused, index, text, result, focus) => {
  const onCodeChanged = jest.fn();
  render(<OTPInputView code="123456" isRefused={isRefused} onCodeChanged={onCodeChanged} />);
  cells()[index]?.focus();
  fireEvent.change(cells()[index] as HTMLInputElement, {target: {value: text}});
  expect(onCodeChanged.mock.calls).toEqual(result === undefined ? [] : [[result]]);
  expect(code()).toBe(result ?? '123456');
  expect(focused()).toBe(focus);
});

test('a complete code is reported, and the keyboard closes', () => {
  const onCodeFilled = jest.fn();
  render(<Otp start="12345" onCodeFilled={onCodeFilled} />);
  cells()[5]?.focus();
  fireEvent.change(cells()[5] as HTMLInputElement, {target: {value: '6'}});
  expect(onCodeFilled).toHaveBeenCalledWith('123456');
  expect(focused()).toBe(-1);
});

test('backspace in an empty cell takes the last digit away and goes back', () => {
  render(<Otp start="123" />);
  fireEvent.keyDown(cells()[3] as HTMLInputElement, {key: 'Backspace'});
  expect(code()).toBe('12');
  expect(focused()).toBe(2);
});
