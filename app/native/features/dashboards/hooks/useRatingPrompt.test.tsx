import {act, renderHook} from '@testing-library/react';
import {callUserDetails} from '#/features/portfolio/user/userActions';
import {initiateStoreRating} from '#/services/analytics/storeRating';
import {KovaStore, KovaStoreGetAsync} from '#/services/kovaStore';
import {store} from '#/shell/store';
import {useRatingPrompt} from './useRatingPrompt';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));
jest.mock('#/services/config', () => ({
  ...jest.requireActual('#/services/config'),
  RATING_PROMPT_LEAD_IDS: ['lead-a'],
}));
jest.mock('#/services/analytics/storeRating', () => ({initiateStoreRating: jest.fn()}));

test('only listed customers are asked for a rating, and only once', async () => {
  const visit = async (lead_id: string) => {
    store.dispatch(callUserDetails.fulfilled({data: {id: 'user', lead_id}}, ''));
    await act(async () => renderHook(useRatingPrompt));
    return jest.mocked(initiateStoreRating).mock.calls.length;
  };
  await KovaStore.update({app_intro_shown: true});
  expect(await visit('LEAD-A')).toBe(0);
  expect(await visit('lead-a')).toBe(1);
  expect(await visit('lead-a')).toBe(1);
  expect(await KovaStoreGetAsync()).toMatchObject({app_intro_shown: true, appRatingPopUpShown: true});
});
