import {fireEvent, render, screen} from '@testing-library/react';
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

test('a button takes the entry that a wheel shows, though it still turns', () => {
  const onChoose = jest.fn();
  render(<Picker onChoose={onChoose} />);
  const list = screen.getByRole('radio', {name: '1'}).parentElement?.parentElement as HTMLElement;
  const button = screen.getByRole('button', {name: 'Continue'});
  fireEvent.scroll(list, {target: {scrollTop: 80}});
  const touches = [{identifier: 1, target: button}];
  fireEvent.touchStart(button, {touches, changedTouches: touches});
  fireEvent.click(button);
  expect(onChoose.mock.calls).toEqual([[2]]);
});
