import {fireEvent, render, screen} from '@testing-library/react';
import {type TimelineStep, TimelineSteps} from './TimelineSteps';

const onButtonPress = jest.fn();
const chosen = {
  title: 'Choose',
  description: 'now',
  completedDescription: '3 funds',
  statusDescription: 'ok',
};
const failed: TimelineStep = {title: 'Send', description: 'by mail', status: 'failed', onButtonPress};
const last = {title: 'Wait', completedDescription: 'done', onButtonPress};
const steps = [chosen, failed, last];

test.each([
  {name: 'no step is current', props: {}, shown: ['Choose', 'ok', 'Send', 'Wait']},
  {
    name: 'the current step failed',
    props: {currentStepIndex: 1, completedSteps: [0]},
    shown: ['Choose', 'ok', 'Send', 'by mail', 'Retry', 'Wait'],
  },
  {
    name: 'completed steps are collapsed',
    props: {currentStepIndex: 2, completedSteps: [0], showCompletedStepsCollapsed: true},
    shown: ['Choose', '3 funds', 'Send', 'Wait', 'Next →'],
  },
  {
    name: 'the last step has more to say',
    props: {lastStepCompletedDescription: <em>by Friday</em>, showLastStepCompletedDescription: true},
    shown: ['Choose', 'ok', 'Send', 'Wait', 'by Friday'],
  },
])('$name', ({props, shown}) => {
  const {container} = render(<TimelineSteps steps={steps} {...props} />);
  expect(container.textContent).toBe(shown.join(''));
});

test('the button is the current step’s', () => {
  render(<TimelineSteps steps={steps} currentStepIndex={1} />);
  fireEvent.click(screen.getByRole('button', {name: 'Retry'}));
  expect(onButtonPress).toHaveBeenCalledTimes(1);
});
