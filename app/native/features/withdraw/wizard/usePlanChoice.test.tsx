import {act, fireEvent, screen} from '@testing-library/react';
import {dispatch, getState, useAppSelector} from '#/state/store';
import {renderScreen} from '#/testing/renderScreen';
import {withdrawActions} from '../slice';
import {usePlanChoice} from './usePlanChoice';

let mockAnswer = () => {};
jest.mock('../api', () => ({
  ...jest.requireActual('../api'),
  transactionWithdrawalJsonApi: () =>
    new Promise(resolve => {
      mockAnswer = () => resolve({data: {data: {investments: []}}});
    }),
}));

function Plans() {
  const {handleDiyAction} = usePlanChoice('core');
  return (
    <button type="button" onClick={() => handleDiyAction()}>
      Core
    </button>
  );
}

function Wizard() {
  const step = useAppSelector(state => state.withdrawMf.withdrawStep);
  return step === 'SELECT_PLAN' && <Plans />;
}

test.each([
  ['leads on', false, 'SEARCH_FUND'],
  ['is no longer wanted once another investor is to be chosen', true, 'SELECT_INVESTOR'],
])('a plan’s late answer %s', async (_, hasLeft, step) => {
  await renderScreen('withdraw_mf', Wizard);
  act(() => void dispatch(withdrawActions.setStep('SELECT_PLAN')));
  fireEvent.click(screen.getByText('Core'));
  if (hasLeft) act(() => void dispatch(withdrawActions.goBack()));
  expect(getState().withdrawMf.isLoading).toBe(!hasLeft);
  await act(async () => mockAnswer());
  expect(getState().withdrawMf.withdrawStep).toBe(step);
});
