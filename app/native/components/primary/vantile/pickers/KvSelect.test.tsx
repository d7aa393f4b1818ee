import {fireEvent, render, screen} from '@testing-library/react';
import {KvSelect} from './KvSelect';

const options = ['a', 'b', 'c'].map(key => ({key, name: `Fund ${key}`}));

test.each([
  ['one choice', false, ['a', 'b', 'b'], [['a'], ['b'], []]],
  ['several', true, ['a', 'b', 'a'], [['a'], ['a', 'b'], ['b']]],
])('%s', (_, isMultiple, presses, reports) => {
  const onChange = jest.fn();
  render(<KvSelect options={options} onChange={onChange} isMultiple={isMultiple} maxOptionsCount={7} />);
  for (const key of presses) fireEvent.click(screen.getByText(`Fund ${key}`));
  expect(onChange.mock.calls.map(([keys]) => keys)).toEqual(reports);
});

test('after everything was chosen, a single option stands alone', () => {
  const onChange = jest.fn();
  render(
    <KvSelect
      options={options}
      selected={['a', 'b']}
      onChange={onChange}
      isMultiple
      maxOptionsCount={1}
      allOptionLabel="All funds"
    />,
  );
  expect(screen.queryByText('Fund b')).toBeNull();
  fireEvent.click(screen.getByText('See 2 more options'));
  fireEvent.click(screen.getByText('All funds'));
  expect(onChange).toHaveBeenLastCalledWith(['a', 'b', 'c']);
  expect(screen.getAllByRole('checkbox', {checked: true})).toHaveLength(1);
  fireEvent.click(screen.getByText('Fund b'));
  expect(onChange).toHaveBeenLastCalledWith(['b']);
  expect(screen.getByRole('checkbox', {checked: true}).textContent).toBe('Fund b');
});
