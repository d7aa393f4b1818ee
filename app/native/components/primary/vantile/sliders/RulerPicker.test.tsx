import {act, fireEvent, render, screen} from '@testing-library/react';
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

describe('a ruler that is moved by hand', () => {
  function ruler() {
    jest.useFakeTimers();
    render(<KvRulerPicker min={0} max={40} />);
    const slider = screen.getByRole('slider');
    const list = slider.firstElementChild as HTMLElement;
    list.scroll = ((to: ScrollToOptions) => {
      list.scrollLeft = to.left ?? 0;
    }) as typeof list.scroll;
    const push = (x: number) => fireEvent.scroll(list, {target: {scrollLeft: x}});
    push(0);
    wait(500);
    return {slider, list, push};
  }
  const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
  afterEach(() => jest.useRealTimers());

  test('rests at the tick nearest to where it is, not to where it last said it was', () => {
    const {list, push} = ruler();
    push(70);
    wait(40);
    push(99);
    wait(500);
    expect(list.scrollLeft).toBe(96);
  });

  test('stays under the finger until that lets go', () => {
    const {list, push} = ruler();
    const finger = {changedTouches: [{identifier: 0}]};
    fireEvent.touchStart(list, {...finger, touches: finger.changedTouches});
    push(70);
    wait(500);
    expect(list.scrollLeft).toBe(70);
    fireEvent.touchEnd(list, {...finger, touches: []});
    wait(500);
    expect(list.scrollLeft).toBe(72);
  });

  test('loses no step of a key that is held down', () => {
    const {slider, list} = ruler();
    for (let press = 0; press < 3; press++) fireEvent.keyDown(slider, {key: 'ArrowRight'});
    expect(list.scrollLeft).toBe(36);
  });
});
