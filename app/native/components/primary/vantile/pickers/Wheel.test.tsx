import {act, fireEvent, render, screen} from '@testing-library/react';
import {useState} from 'react';
import {KvButton} from '../buttons/KvButton';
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
  const {list, button, onChoose} = open();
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
