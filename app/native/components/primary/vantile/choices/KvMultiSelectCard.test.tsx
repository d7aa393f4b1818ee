import {fireEvent, render, screen} from '@testing-library/react';
import {KvMultiSelectCard} from './KvMultiSelectCard';
import {getInitialValue} from './multiSelect';

const options = () =>
  getInitialValue(
    'plan',
    [...'ABC'].map(name => ({key: name, name})),
  );
const names = () => screen.getAllByRole('checkbox').map(({textContent}) => textContent);
const checked = () => screen.queryAllByRole('checkbox', {checked: true}).map(({textContent}) => textContent);

test('what is checked moves up behind the option for all, until the caller passes another list', () => {
  const clickCard = jest.fn();
  const card = (multiData: ReturnType<typeof options>) => (
    <KvMultiSelectCard sortFilter categoryType="plan" multiData={multiData} clickCard={clickCard} />
  );
  const {rerender} = render(card(options()));
  fireEvent.click(screen.getByText('C'));
  expect(names()).toEqual(['All Plans', 'C', 'A', 'B']);
  expect(checked()).toEqual(['C']);
  const [reported, category, pressed] = clickCard.mock.lastCall;
  expect(reported.map(({key}: {key: string}) => key)).toEqual(['all_plans', 'C', 'A', 'B']);
  expect([category, pressed]).toEqual(['plan', {key: 'C', name: 'C'}]);
  rerender(card(options()));
  expect(names()).toEqual(['All Plans', 'A', 'B', 'C']);
  expect(checked()).toEqual([]);
});
