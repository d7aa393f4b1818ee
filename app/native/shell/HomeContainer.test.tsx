import {waitFor} from '@testing-library/react';
import {openUrl} from '#/platform/links';
import {KovaStore} from '#/services/kovaStore';
import {renderScreen} from '#/testing/renderScreen';
import {HomeContainer} from './HomeContainer';

const LINK = 'kovantra://go/impersonate?access_token=a';
jest.mock('#/platform/links', () => ({initialUrl: async () => LINK, openUrl: jest.fn()}));
jest.mock('./api', () => ({checkAppExpiry: async () => ({data: {success: true}})}));

test('a manager’s link opens the app once, and not again when that begins anew with another customer open', async () => {
  await KovaStore.update({app_intro_shown: true});
  const {store} = await renderScreen('home_loader', HomeContainer);
  await waitFor(() => expect(openUrl).toHaveBeenCalledWith(LINK));

  const {hasInitRedirected} = store.getState().appState;
  const {opened} = await renderScreen('home_loader', HomeContainer, {state: {appState: {hasInitRedirected}}});
  await waitFor(() => expect(opened).toMatchObject([{name: 'root'}]));
  expect(openUrl).toHaveBeenCalledTimes(1);
});
