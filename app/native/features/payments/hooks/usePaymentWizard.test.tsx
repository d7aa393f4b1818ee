import {act, fireEvent, screen, waitFor} from '@testing-library/react';
import {useState} from 'react';
import {Text} from 'react-native';
import {loadAfterOrder} from '#/features/transactions/loadAfterOrder';
import {renderScreen} from '#/testing/renderScreen';
import type {PaymentParams} from '../params';
import {usePaymentWizard} from './usePaymentWizard';

let mockAnswer = (_?: object) => {};
function mockOrder(named: object) {
  return new Promise(resolve => {
    mockAnswer = (data = named) => resolve({status: 200, data: {data}});
  });
}
jest.mock('../api', () => ({
  instructionsApi: () => mockOrder({transaction_id: 'new'}),
  editInstructionsApi: () => mockOrder({new_instruction: {transaction_id: 'changed'}}),
  initiatePaymentsApi: () => new Promise(() => {}),
}));
jest.mock('../instructionRequest', () => ({buildInstructionRequest: () => ({})}));
jest.mock('#/features/portfolio/api');
jest.mock('#/features/portfolio/user/loadUserData', () => ({
  fetchUserActionItems: async () => {},
  fetchUserDetails: async () => {},
}));
jest.mock('#/features/transactions/loadAfterOrder');

function Wizard(order: PaymentParams) {
  const {payBy} = usePaymentWizard(order, {});
  return (
    <>
      <Text onPress={() => payBy('net_banking')}>Pay now</Text>
      <Text onPress={() => payBy('schedule')}>Schedule</Text>
    </>
  );
}

const leave = () => fireEvent.click(screen.getByText('Leave'));
const answer = () => mockAnswer();

test.each([
  ['waits for its payment isn’t', 'Pay now', [leave, answer], {}, 0],
  ['waits for its payment, which was being started, isn’t', 'Pay now', [answer, leave], {}, 0],
  ['is paid by a mandate is', 'Schedule', [leave, answer], {}, 1],
  ['changes an instalment is', 'Schedule', [leave, answer], {isModifyFlow: true, instructionId: '1'}, 1],
])('an order whose wizard was left and that %s called placed', async (_, way, steps, change, toasts) => {
  jest.mocked(loadAfterOrder).mockClear();
  function Payment() {
    const [isOpen, setOpen] = useState(true);
    return (
      <>
        <Text onPress={() => setOpen(false)}>Leave</Text>
        {isOpen && <Wizard investorId="member-vikram" {...change} />}
      </>
    );
  }
  await renderScreen('payment_wizard', Payment, {state: {payment: {runId: 'run'}}});
  fireEvent.click(screen.getByText(way));
  for (const step of steps) await act(async () => step());
  await waitFor(() => expect(loadAfterOrder).toHaveBeenCalled());
  expect(screen.queryAllByText('Your order was placed.')).toHaveLength(toasts);
});

test('an order whose transaction the service doesn’t name is looked for until the list has it', async () => {
  jest.mocked(loadAfterOrder).mockClear();
  const Payment = () => <Wizard investorId="member-vikram" />;
  await renderScreen('payment_wizard', Payment, {state: {payment: {runId: 'run'}}});
  fireEvent.click(screen.getByText('Schedule'));
  await act(async () => mockAnswer({instruction_id: 'new'}));
  await waitFor(() => expect(loadAfterOrder).toHaveBeenCalledTimes(1));
});
