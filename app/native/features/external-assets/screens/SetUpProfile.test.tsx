import {fireEvent, screen, waitFor} from '@testing-library/react';
import {registrationPickList, updateRegistrationDetails} from '#/features/registration/api';
import {renderScreen} from '#/testing/renderScreen';
import {savePan} from '../savePan';
import {SetUpProfile} from './SetUpProfile';

jest.mock('../savePan', () => ({savePan: jest.fn(async () => 'This PAN is taken')}));
jest.mock('#/features/registration/api');
jest.mock('#/components/primary/vantile/pickers/DateField', () => ({
  DateField: ({onChange}: {onChange: (day: string) => void}) => (
    <input aria-label="Date of birth" onChange={({target}) => onChange(target.value)} />
  ),
}));

const state = {
  externalInvestment: {newPanNumber: 'WXYPI1029Z'},
  signUp: {
    memberId: 'being-registered',
    filterPicklist: [{kind: 'primary_member_relationship', value: [{code: 'father', label: 'Father'}]}],
  },
};

test.each([
  [{type: 'Update', memberId: 'chosen'}, 'chosen', 0],
  [{type: 'Add'}, 'added', 1],
] as const)(
  'with %j a refused PAN is tried again for the same member',
  async (params, memberId, additions) => {
    jest.clearAllMocks();
    jest
      .mocked(updateRegistrationDetails)
      .mockResolvedValue({status: 200, data: {data: [{kind: 'member', id: 'added'}]}} as never);
    await renderScreen('setup_profile', SetUpProfile, {params, state});
    fireEvent.change(screen.getByLabelText('Name'), {target: {value: 'Ravi Iyer'}});
    fireEvent.change(screen.getByLabelText('Date of birth'), {target: {value: 'Jan 05, 1980'}});
    if (additions) fireEvent.click(screen.getByText('Father'));

    for (const attempt of [1, 2]) {
      fireEvent.click(await screen.findByText(`${params.type} Member`));
      await waitFor(() => expect(savePan).toHaveBeenCalledTimes(attempt));
      await screen.findByText('This PAN is taken');
      expect(savePan).toHaveBeenLastCalledWith(
        {pan: 'WXYPI1029Z', memberId, dateOfBirth: 'Jan 05, 1980'},
        'profile',
      );
    }
    expect(updateRegistrationDetails).toHaveBeenCalledTimes(additions);
  },
);

test('the relationships are asked for again if they can’t be loaded', async () => {
  const lists = state.signUp.filterPicklist.map(({kind, value}) => ({kind, items: value}));
  jest
    .mocked(registrationPickList)
    .mockRejectedValueOnce({status: 500})
    .mockResolvedValueOnce({status: 200, data: {data: {items: lists}}} as never);
  await renderScreen('setup_profile', SetUpProfile, {
    params: {type: 'Add'},
    state: {...state, signUp: {...state.signUp, filterPicklist: []}},
  });
  fireEvent.change(screen.getByLabelText('Name'), {target: {value: 'Ravi Iyer'}});
  fireEvent.click(await screen.findByText('Try again'));
  await screen.findByText('Father');
  expect(screen.queryByText('Try again')).toBeNull();
  expect(screen.getByLabelText<HTMLInputElement>('Name').value).toBe('Ravi Iyer');
});
