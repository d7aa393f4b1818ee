/*
 * Fills in the shares of two nominees, checks which pairs unlock the button, and then reads from
 * the mocked request what was saved.
 */
import {act, fireEvent, screen} from '@testing-library/react';
import {renderScreen} from '#/testing/renderScreen';
import {updateRegistrationDetails} from '../api';
import type {NomineeEntry} from '../records';
import {PercentageAllocation} from './PercentageAllocation';

jest.mock('../api');

const button = () => screen.getByTestId<HTMLButtonElement>('button-confirm-percentage-allocation');

test('the shares are saved once they are whole and nobody goes without', async () => {
  // The cast lets the test give only the fields that matter here.
  const nominee = (fullName: string, percentageAllocation: number) =>
    ({fullName, percentageAllocation, dob: 'Jan 01, 1990'}) as NomineeEntry;
  await renderScreen('add_percentage_allocation', PercentageAllocation, {
    params: {showNomineeSOA: 'true'},
    state: {signUp: {nomineeList: [nominee('Ila', 50), nominee('Arun', 50)]}},
  });
  // Types one share into each field, whose test IDs count from 1, and tells whether the button is
  // enabled.
  const canSave = (...shares: string[]) => {
    for (const [place, value] of shares.entries())
      fireEvent.change(screen.getByTestId(`textinput-nominee-percentage-${place + 1}`), {target: {value}});
    return !button().disabled;
  };
  // The first pair comes to 90, the next two leave Arun with nothing, and the last adds up to 100
  // only by means of a negative share.
  expect([canSave('60', '30'), canSave('100', '0'), canSave('100', ''), canSave('-60', '160')]).toEqual(
    Array(4).fill(false),
  );
  // A leading zero and a percent sign are accepted, and the request below carries plain numbers.
  expect(canSave('060', '40%')).toBe(true);
  await act(async () => void fireEvent.click(button()));
  expect(jest.mocked(updateRegistrationDetails).mock.lastCall?.[0].data[1]).toMatchObject({
    items: [
      {full_name: 'Ila', percentage: 60, nominee_in_soa: true},
      {full_name: 'Arun', percentage: 40},
    ],
  });
});
