import {act, fireEvent, render, screen} from '@testing-library/react';
import {freshStore} from '#/testing/freshStore';
import {verifyNftOtp} from '../changeRequests/api';
import {NomineeCode} from './NomineeCode';

jest.mock('../changeRequests/api', () => ({verifyNftOtp: jest.fn()}));

const refusal = {status: 400, data: {error: {errors: [{message: 'Incorrect OTP'}]}}};

beforeEach(freshStore);

test.each([
  ['was refused must be changed', refusal, false],
  ['got no answer can be sent again', {}, true],
])('a code that %s', async (_, failure, isOpen) => {
  jest.mocked(verifyNftOtp).mockRejectedValue(failure);
  render(<NomineeCode requestId="r1" onConfirmed={() => {}} />);
  fireEvent.change(screen.getByLabelText('Digit 1 of 6'), {target: {value: '123456'}});
  const next = screen.getByRole<HTMLButtonElement>('button', {name: 'Continue'});
  await act(async () => void fireEvent.click(next));
  expect(verifyNftOtp).toHaveBeenCalled();
  expect(next.disabled).toBe(!isOpen);
});
