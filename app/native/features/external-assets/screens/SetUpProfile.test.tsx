import {fireEvent, screen, waitFor} from '@testing-library/react';
import {userDetailsApi} from '#/features/portfolio/api';
import {registrationPickList, updateRegistrationDetails} from '#/features/registration/api';
import {renderScreen} from '#/testing/renderScreen';
import {savePan} from '../savePan';
import {SetUpProfile} from './SetUpProfile';

jest.mock('../savePan', () => ({savePan: jest.fn(async () => 'This PAN is taken')}));
jest.mock('#/features/portfolio/api');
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

const answerFamily = (...members: object[]) =>
  jest
    .mocked(userDetailsApi)
    .mockResolvedValue({status: 200, data: {data: {lead_id: 'lead', members}}} as never);

test.each([
  [{type: 'Update', memberId: 'chosen'}, 'chosen', 0],
  [{type: 'Add'}, 'added', 1],
] as const)(
  'with %j a refused PAN is tried again for the same member',
  async (params, memberId, additions) => {
    jest.clearAllMocks();
    answerFamily();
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

test('a member whose answer was lost isn’t added again, though a corrected name is refused', async () => {
  answerFamily();
  const write = jest.mocked(updateRegistrationDetails).mockReset().mockRejectedValue({status: 422});
  await renderScreen('setup_profile', SetUpProfile, {params: {type: 'Add'}, state});
  answerFamily({id: 'added', first_name: 'Ravi Iyer', date_of_birth: '1980-01-05'});
  fireEvent.change(screen.getByLabelText('Date of birth'), {target: {value: 'Jan 05, 1980'}});
  fireEvent.click(screen.getByText('Father'));
  for (const [place, name] of ['Ravi Iyer', 'Ravi Bose', 'Ravi Das'].entries()) {
    fireEvent.change(screen.getByLabelText('Name'), {target: {value: name}});
    fireEvent.click(await screen.findByText('Add Member'));
    await waitFor(() => expect(write).toHaveBeenCalledTimes(place + 1));
  }
  expect(write.mock.calls.map(([{data}]) => data[0])).toEqual([
    expect.not.objectContaining({id: expect.anything()}),
    expect.objectContaining({id: 'added'}),
    expect.objectContaining({id: 'added'}),
  ]);
});

test.each([
  ['no PAN', null, 'added'],
  ['this PAN', 'XXXXXX029Z', 'added'],
  ['another PAN', 'XXXXXX999Z', undefined],
])('a member with %s, whom a form has added that was closed since', async (_, masked_pan, id) => {
  answerFamily({id: 'added', first_name: 'Ravi Iyer', date_of_birth: '1980-01-05', masked_pan});
  // The connection that lost the first answer may still be down when the form opens again.
  jest.mocked(userDetailsApi).mockRejectedValueOnce({status: 500});
  const write = jest.mocked(updateRegistrationDetails).mockReset().mockRejectedValue({status: 422});
  await renderScreen('setup_profile', SetUpProfile, {params: {type: 'Add'}, state});
  fireEvent.change(screen.getByLabelText('Name'), {target: {value: 'Ravi Iyer '}});
  fireEvent.change(screen.getByLabelText('Date of birth'), {target: {value: 'Jan 05, 1980'}});
  fireEvent.click(screen.getByText('Father'));
  fireEvent.click(await screen.findByText('Add Member'));
  await waitFor(() => expect(write).toHaveBeenCalledTimes(1));
  expect(write.mock.calls.map(([{data}]) => (data[0] as {id?: string}).id)).toEqual([id]);
});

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
