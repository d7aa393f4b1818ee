import {cleanup} from '@testing-library/react';
import {renderScreen} from '#/testing/renderScreen';
import type {NomineeEntry} from '../records';
import {CompleteRegistration} from './CompleteRegistration';

jest.mock('../api');

async function begin(params: object, signUp: object) {
  cleanup();
  const {store} = await renderScreen('complete_registration', CompleteRegistration, {
    params,
    state: {signUp},
  });
  return store.getState().signUp;
}

test('a relative begins without the investor’s nominees, which are there again for the investor', async () => {
  const nomineeList = [{fullName: 'Ila'} as NomineeEntry];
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

test.each([
  ['m1', {name: 'invest_mf', params: {investorId: 'm1'}}, 'invest_mf'],
  ['m2', {name: 'invest_mf', params: {investorId: 'm1'}}, undefined],
  ['m2', {name: 'member_screen'}, 'member_screen'],
])('after the registration of %s, what waits in %j leads to %s', async (memberId, initialRoute, name) => {
  const signUp = await begin({memberId, registrationStatus: 'initiated'}, {initialRoute});
  expect(signUp.initialRoute.name).toBe(name);
});

test.each([
  ['m1', true],
  ['m2', false],
])('%s has contacts that belong to another login: %s', async (memberId, isTaken) => {
  const flags = {isMobilePresentAlready: true, isEmailPresentAlready: true};
  const signUp = await begin({memberId}, {memberId: 'm1', ...flags});
  expect([signUp.isMobilePresentAlready, signUp.isEmailPresentAlready]).toEqual([isTaken, isTaken]);
});
