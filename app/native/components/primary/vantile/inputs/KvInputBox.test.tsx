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

// Each text is what a phone reports after a key. It may be ahead of what the app then shows.
test.each([
  ['paise', ['5000', '5,000.', '5,0000', '5,00000'], '5,000'],
  ['paise, typed faster than the app shows them', ['5000.', '5000.0', '5,0000', '5,00000'], '5,000'],
  ['another digit after one was deleted', ['5,000.', '5,0000', '5,00', '5001', '5,0010'], '50,010'],
  ['a digit in front', ['5,000.', '25,000', '25,0000'], '2,50,000'],
  ['another amount in its place', ['5,000.', '7', '70'], '70'],
  ['digits after a pasted fraction', ['12.5', '1200'], '1,200'],
  ['nothing in place of the 5 of 5,00,000', ['500000', ',00,000'], ''],
  ['nothing in place of the 5 of 50', ['50', '0'], '0'],
  ['a point before all digits', ['.', '5', '50'], '50'],
])('typing %s', (_, texts, shown) => {
  render(<Amount onChange={jest.fn()} />);
  const field = screen.getByLabelText<HTMLInputElement>('Amount');
  for (const value of texts) fireEvent.change(field, {target: {value}});
  expect(field.value).toBe(shown);
});

test('a typed point is forgotten when the field is left, or shows another amount', () => {
  const onChange = jest.fn();
  const amount = (value: string) => (
    <KvInputBox value={value} formatInputWithCommas onChangeValue={onChange} />
  );
  const {rerender} = render(amount('5000'));
  const field = screen.getByRole('textbox');
  const type = (value: string) => fireEvent.change(field, {target: {value}});
  type('5,000.');
  rerender(amount('10000'));
  type('10,0000');
  expect(onChange).toHaveBeenLastCalledWith('100000');

  type('10,000.');
  fireEvent.blur(field);
  type('10,0005');
  expect(onChange).toHaveBeenLastCalledWith('100005');
});

test.each([{keyboardType: 'email-address'}, {inputMode: 'email'}] as const)(
  'an address is reported without blanks (%j)',
  keyboard => {
    const onChange = jest.fn();
    render(<KvInputBox {...keyboard} onChangeValue={onChange} />);
    fireEvent.change(screen.getByRole('textbox'), {target: {value: ' ravi @example.com '}});
    expect(onChange).toHaveBeenCalledWith('ravi@example.com');
  },
);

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
