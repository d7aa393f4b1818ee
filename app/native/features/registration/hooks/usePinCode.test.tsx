import {act, renderHook} from '@testing-library/react';
import {useState} from 'react';
import {NO_PIN_CODE, usePinCode} from './usePinCode';

const PLACES: Record<string, object> = {
  411045: {state: 'Maharashtra', cities: ['Pune', 'Mumbai']},
  600001: {state: 'Tamil Nadu', cities: ['Chennai']},
};
const mockAnswers: Record<string, (isLost?: boolean) => void> = {};
jest.mock('../api', () => ({
  fetchLocationDetails: (code: string) =>
    new Promise((resolve, reject) => {
      mockAnswers[code] = isLost =>
        PLACES[code] && !isLost
          ? resolve({data: {data: PLACES[code]}})
          : reject({status: isLost ? undefined : 404});
    }),
}));

test('the place shown is always that of the code in the field', async () => {
  const {result} = renderHook(() => usePinCode(useState(NO_PIN_CODE)));
  const type = (code: string) => act(async () => void result.current.changePinCode(code));
  const answer = (code: string, isLost = false) => act(async () => mockAnswers[code]?.(isLost));

  await type('411045');
  await type('600001');
  await answer('600001');
  await answer('411045');
  expect(result.current).toMatchObject({state: 'Tamil Nadu', city: 'Chennai', isComplete: true});

  await type('411045');
  expect(result.current.isComplete).toBe(false);
  await answer('411045');
  act(() => result.current.setCity('Mumbai'));
  expect(result.current).toMatchObject({state: 'Maharashtra', city: 'Mumbai', isComplete: true});

  await type('999999');
  await answer('999999');
  expect(result.current).toMatchObject({unknown: '999999', state: '', city: '', isComplete: false});

  // A lookup without an answer says nothing about the code, and can be repeated.
  await type('600001');
  await answer('600001', true);
  expect(result.current).toMatchObject({unknown: '', isLost: true, isComplete: false});
  act(() => void result.current.lookUpAgain());
  await answer('600001');
  expect(result.current).toMatchObject({isLost: false, city: 'Chennai', isComplete: true});
});
