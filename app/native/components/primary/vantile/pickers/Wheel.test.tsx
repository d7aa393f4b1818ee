import {act, fireEvent, render, screen} from '@testing-library/react';
import {useState} from 'react';
import {KvButton} from '../buttons/KvButton';
import {DateSpinner} from './DateSpinner';
import {Wheel} from './Wheel';

function Picker({onChoose}: {onChoose: (day: number) => void}) {
  const [day, setDay] = useState(0);
  return (
    <>
      <Wheel label="Day" entries={['1', '2', '3']} selected={day} onSelect={setDay} />
      <KvButton onPress={() => onChoose(day)}>Continue</KvButton>
    </>
  );
}

const touchOn = (target: Element) => {
  const changedTouches = [{identifier: 1, target}];
  return {changedTouches, touches: changedTouches};
};

function open() {
  const onChoose = jest.fn();
  render(<Picker onChoose={onChoose} />);
  const list = screen.getByRole('radio', {name: '1'}).parentElement?.parentElement as HTMLElement;
  return {list, button: screen.getByRole('button', {name: 'Continue'}), onChoose};
}

test('a button takes the entry that a wheel shows, though it still turns', () => {
  jest.useFakeTimers();
  const {list, button, onChoose} = open();
  // No finger presses what has only just come into sight.
  act(() => jest.advanceTimersByTime(1000));
  fireEvent.scroll(list, {target: {scrollTop: 80}});
  fireEvent.touchStart(button, touchOn(button));
  fireEvent.click(button);
  expect(onChoose.mock.calls).toEqual([[2]]);
});

test('a wheel chooses nothing while a finger holds it', () => {
  jest.useFakeTimers();
  const {list} = open();
  const chosen = () => screen.getByRole('radio', {checked: true}).textContent;
  fireEvent.touchStart(list, touchOn(list));
  fireEvent.scroll(list, {target: {scrollTop: 44}});
  act(() => jest.runAllTimers());
  expect(chosen()).toBe('1');
  fireEvent.touchEnd(list, {...touchOn(list), touches: []});
  act(() => jest.runAllTimers());
  expect(chosen()).toBe('2');
});

test('a button takes the whole date, though all of its wheels still turn', () => {
  function DatePicker() {
    const [date, setDate] = useState(new Date(2020, 11, 1));
    const range = {minDate: new Date(2020, 0, 1), maxDate: new Date(2021, 11, 20)};
    return (
      <>
        <DateSpinner {...range} date={date} onChange={setDate} onCancel={() => {}} />
        <KvButton>{date.toDateString()}</KvButton>
      </>
    );
  }
  render(<DatePicker />);
  const turn = (first: string, steps: number) => {
    const list = screen.getByText(first).closest('[role=radio]')?.parentElement?.parentElement as HTMLElement;
    fireEvent.scroll(list, {target: {scrollTop: 44 * steps}});
  };
  turn('1', 29);
  turn('January', 4);
  turn('2020', 1);
  const button = screen.getByText('Tue Dec 01 2020');
  fireEvent.touchStart(button, touchOn(button));
  screen.getByText('Sun May 30 2021');
});
