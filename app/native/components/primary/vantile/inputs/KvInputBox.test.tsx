import {act, fireEvent, render, screen, waitFor} from '@testing-library/react';
import {useState} from 'react';
import {KvInputBox} from './KvInputBox';

function Amount({onChange, start = ''}: {onChange: (text: string) => void; start?: string | number}) {
  const [value, setValue] = useState(start);
  return (
    <KvInputBox
      label="Amount"
      value={value}
      formatInputWithCommas
      onChangeValue={text => {
        setValue(text);
        onChange(text);
      }}
    />
  );
}

test.each([
  ['1234567', '1234567', '12,34,567'],
  ['1,00,000.75', '100000', '1,00,000'],
  ['007', '7', '7'],
  ['123a', '123', '123'],
  ['0', '0', '0'],
  ['abc', '', ''],
  ['-5', '', ''],
])('typed as %s, an amount is reported as "%s" and shown as "%s"', (typed, reported, shown) => {
  const onChange = jest.fn();
  render(<Amount onChange={onChange} />);
  const field = screen.getByLabelText<HTMLInputElement>('Amount');
  fireEvent.change(field, {target: {value: typed}});
  expect(onChange).toHaveBeenCalledWith(reported);
  expect(field.value).toBe(shown);
});

test('the number 0 is no amount yet', () => {
  render(<Amount onChange={jest.fn()} start={0} />);
  expect(screen.getByLabelText<HTMLInputElement>('Amount').value).toBe('');
});

test('editing ends when the field is left, by Enter too', async () => {
  const onEndEdit = jest.fn();
  render(<KvInputBox label="Amount" onEndEdit={onEndEdit} />);
  const field = screen.getByLabelText('Amount');
  fireEvent.blur(field);
  expect(onEndEdit).toHaveBeenCalledTimes(1);
  act(() => field.focus());
  fireEvent.keyDown(field, {key: 'Enter'});
  await waitFor(() => expect(onEndEdit).toHaveBeenCalledTimes(2));
});
