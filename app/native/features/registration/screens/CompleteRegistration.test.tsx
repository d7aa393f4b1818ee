import {cleanup} from '@testing-library/react';
import {renderScreen} from '#/testing/renderScreen';
import type {NomineeEntry} from '../records';
import {CompleteRegistration} from './CompleteRegistration';

jest.mock('../api');

test('a relative begins without the investor’s nominees, which are there again for the investor', async () => {
  const nomineeList = [{fullName: 'Ila'} as NomineeEntry];
  const begin = async (params: object, signUp: object) => {
    cleanup();
    const {store} = await renderScreen('complete_registration', CompleteRegistration, {
      params,
      state: {signUp},
    });
    return store.getState().signUp;
  };
  const relative = await begin(
    {isFamilyMember: true},
    {memberId: 'm1', nomineeList, areNomineesUnsaved: true},
  );
  expect(relative.nomineeList).toEqual([]);
  const investor = await begin(
    {memberId: 'm1', registrationStatus: 'initiated', isFamilyMember: 'false'},
    relative,
  );
  expect(investor).toMatchObject({nomineeList, areNomineesUnsaved: true});
});
