import {fireEvent, render, screen} from '@testing-library/react-native';
import {Slider} from './Slider';

const onMiddle = {nativeEvent: {locationX: 112, pageX: 112}};
const onEnd = {nativeEvent: {locationX: 220, pageX: 220}};

test('the page stays where it is under a finger on the thumb, and scrolls under one beside it', () => {
  render(<Slider value={0.5} onValueChange={() => {}} trackClickable={false} />);
  const slider = screen.getByRole('adjustable');
  fireEvent(slider, 'layout', {nativeEvent: {layout: {width: 224}}});
  expect(fireEvent(slider, 'responderGrant', onMiddle)).toBe(true);
  expect(fireEvent(slider, 'responderTerminationRequest')).toBe(false);
  expect(fireEvent(slider, 'responderGrant', onEnd)).toBe(false);
  expect(fireEvent(slider, 'responderTerminationRequest')).toBe(true);
});
