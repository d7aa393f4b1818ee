import {render, screen} from '@testing-library/react-native';
import {KvButton} from './buttons/KvButton';
import {KvTag} from './choices/KvTag';
import {KvDropdown} from './pickers/KvDropdown';
import {KvStepSlider} from './sliders/KvStepSlider';

const nothing = () => {};

test('screen readers are told what is chosen, how much, and what is busy', () => {
  render(
    <>
      <KvTag isSelected>Male</KvTag>
      <KvTag>Female</KvTag>
      <KvDropdown label="Start date" selectedValue="1 Jan 2027" dropdownClick={nothing} />
      <KvDropdown placeholder="Select a plan" selectedValue="Core" dropdownClick={nothing} />
      <KvDropdown label="Scheme" placeholder="Select a scheme" dropdownClick={nothing} />
      <KvButton isLoading>Invest ₹ {500}</KvButton>
      <KvStepSlider
        label="Step up"
        suffix="%"
        sliderValue={10}
        setSliderValue={nothing}
        minimumValue={0}
        maximumValue={25}
      />
    </>,
  );
  expect(screen.getByRole('button', {name: 'Male'})).toBeSelected();
  expect(screen.getByRole('button', {name: 'Female'})).not.toBeSelected();
  screen.getByRole('button', {name: 'Start date, 1 Jan 2027'});
  screen.getByRole('button', {name: 'Select a plan, Core'});
  screen.getByRole('button', {name: 'Scheme, Select a scheme'});
  expect(screen.getByRole('button', {name: 'Invest ₹ 500'})).toBeBusy();
  expect(screen.getByRole('adjustable', {name: 'Step up'})).toHaveAccessibilityValue({text: '10%'});
});
