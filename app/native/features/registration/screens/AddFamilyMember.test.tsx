import {cleanup, fireEvent, screen, waitFor} from '@testing-library/react';
import {userDetailsApi} from '#/features/portfolio/api';
import {call} from '#/services/call';
import {renderScreen} from '#/testing/renderScreen';
import {updateRegistrationDetails} from '../api';
import {AddFamilyMember} from './AddFamilyMember';

jest.mock('../api');
jest.mock('#/features/portfolio/api');
jest.mock('#/components/primary/vantile/pickers/DateField', () => ({
  DateField: ({value, onChange}: {value: string; onChange: (day: string) => void}) => (
    <input aria-label="Date of birth" value={value} onChange={({target}) => onChange(target.value)} />
  ),
}));
// The feature flags, which no test here is about.
jest.spyOn(call, 'get').mockRejectedValue({});

const value = [{code: 'wife', label: 'Wife'}];
const signUp = {filterPicklist: [{kind: 'primary_member_relationship', value}]};
const profile = (registration_status: string) => ({
  lead_id: 'lead',
  members: [
    {id: 'self', is_primary: true, first_name: 'Meera Rao', date_of_birth: '1990-01-05'},
    {
      id: 'meera',
      first_name: 'Meera Rao',
      date_of_birth: '1990-01-05',
      product_accounts: [{registration_status}],
    },
  ],
});

const open = (registration_status?: string, registration = {}) =>
  renderScreen('add_family_member', AddFamilyMember, {
    state: {
      signUp: {...signUp, ...registration},
      user: {
        leadID: 'lead',
        userDetailsResponse:
          registration_status === undefined ? null : (profile(registration_status) as never),
      },
    },
  });
const nameField = () => screen.getByTestId<HTMLInputElement>('textinput-family-name-signup');
const sent = () =>
  jest.mocked(updateRegistrationDetails).mock.calls.map(([{data}]) => (data[0] as {id?: string}).id);

test('a relative whose answer was lost is corrected, however often that fails, and her form ends with her registration', async () => {
  jest
    .mocked(userDetailsApi)
    .mockResolvedValueOnce({status: 200, data: {data: {lead_id: 'lead', members: []}}} as never)
    .mockResolvedValue({status: 200, data: {data: profile('initiated')}} as never);
  // The service has taken the first one.
  jest.mocked(updateRegistrationDetails).mockRejectedValueOnce({}).mockRejectedValue({status: 422});
  await open();
  fireEvent.change(screen.getByLabelText('Date of birth'), {target: {value: 'Jan 05, 1990'}});
  fireEvent.click(screen.getByText('Wife'));
  for (const [place, name] of ['Meera Rao', 'Meera Bose', 'Meera Das'].entries()) {
    fireEvent.change(nameField(), {target: {value: name}});
    fireEvent.click(await screen.findByText('Continue'));
    await waitFor(() => expect(sent()).toHaveLength(place + 1));
  }
  expect(sent()).toEqual([undefined, 'meera', 'meera']);

  fireEvent.change(nameField(), {target: {value: 'Meera Rao'}});
  for (const [status, name] of [
    ['initiated', 'Meera Rao'],
    ['', 'Meera Rao'],
    ['activated', ''],
  ] as const) {
    cleanup();
    await open(status);
    expect(nameField().value).toBe(name);
  }
});

test('what is changed after a relative was added doesn’t begin the next one’s form', async () => {
  jest
    .mocked(updateRegistrationDetails)
    .mockReset()
    .mockResolvedValue({status: 200, data: {data: [{kind: 'member', id: 'meera'}]}} as never);
  const {opened} = await open();
  fireEvent.change(nameField(), {target: {value: 'Meera Rao'}});
  fireEvent.change(screen.getByLabelText('Date of birth'), {target: {value: 'Jan 05, 1990'}});
  fireEvent.click(screen.getByText('Wife'));
  fireEvent.click(await screen.findByText('Continue'));
  await waitFor(() => expect(opened).toContainEqual(expect.objectContaining({name: 'get_started'})));
  fireEvent.change(nameField(), {target: {value: 'Meera Bose'}});
  cleanup();
  await open();
  expect(nameField().value).toBe('');
});

const child = {
  kind: 'member',
  id: 'child',
  first_name: 'Mira Rao',
  date_of_birth: `${new Date().getFullYear() - 2}-01-05`,
};
test.each([
  ['a new relative’s is the next one', {}, [undefined, 'added', undefined]],
  [
    'a minor’s, whose guardian was missing, is still the minor',
    {memberId: 'child', registrationResponse: [child]},
    ['child', 'child', 'child'],
  ],
])('whoever has another name and birthday in the form of %s', async (_, registration, ids) => {
  jest
    .mocked(userDetailsApi)
    .mockResolvedValue({status: 200, data: {data: {lead_id: 'lead', members: []}}} as never);
  jest
    .mocked(updateRegistrationDetails)
    .mockReset()
    .mockResolvedValue({status: 200, data: {data: [{kind: 'member', id: 'added'}]}} as never);
  await open(undefined, registration);
  fireEvent.click(screen.getByText('Wife'));
  for (const [place, [name, day]] of [
    ['Meera Rao', 'Jan 05, 1990'],
    ['Meera Rao', 'Jan 05, 1991'],
    ['Tara Bose', 'Jan 05, 1960'],
  ].entries()) {
    fireEvent.change(nameField(), {target: {value: name}});
    fireEvent.change(screen.getByLabelText('Date of birth'), {target: {value: day}});
    fireEvent.click(await screen.findByText('Continue'));
    await waitFor(() => expect(sent()).toHaveLength(place + 1));
  }
  expect(sent()).toEqual(ids);
});
