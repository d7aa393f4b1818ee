import {fireEvent, render, screen} from '@testing-library/react';
import {KvRulerPicker} from './KvRulerPicker';
import {calculateCurrentValue} from './rulerValues';

test.each([
  {offset: 17, value: '1'},
  {offset: 18, value: '2'},
  {offset: -30, value: '0'},
  {offset: 9999, value: '40'},
  {offset: 30, step: 1000, max: 9000, value: '3000'},
  {offset: 12, min: 5, digits: 1, value: '6.0'},
])(
  'the amount under the line at $offset is $value',
  ({offset, min = 0, max = 40, step = 1, digits = 0, value}) => {
    expect(calculateCurrentValue(offset, 2, 10, min, max, step, digits)).toBe(value);
  },
);

test.each([
  {to: 2, reported: '5000'},
  {to: 34, reported: '87266.41'},
  {to: 34, total: 0, reported: '85000'},
])('tick $to of a ruler for $total rupees reports $reported', ({to, total = 87266.41, reported}) => {
  const onValueChange = jest.fn();
  render(
    <KvRulerPicker
      min={0}
      max={85000}
      step={2500}
      fractionDigits={0}
      totalPortfolioValue={total}
      onValueChange={onValueChange}
    />,
  );
  const list = screen.getByRole('slider').firstElementChild as HTMLElement;
  list.scrollLeft = to * 12;
  fireEvent.scroll(list);
  expect(onValueChange.mock.lastCall).toEqual([reported]);
});
