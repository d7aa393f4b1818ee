import {act, renderHook} from '@testing-library/react';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {syncDeviceTokenApi} from '#/features/portfolio/api';
import {getAppsFlyerID} from '#/services/analytics/device';
import {freshStore} from '#/testing/freshStore';
import {useCustomerServices} from './useCustomerServices';

jest.mock('#/features/portfolio/api');
jest.mock('#/services/analytics/device', () => ({
  ...jest.requireActual('#/services/analytics/device'),
  getAppsFlyerID: jest.fn(),
}));

/** Draws the home stack for this person, as each login does anew, and takes it away. */
async function serve(leadID: string) {
  const store = freshStore({user: {leadID}});
  const wrapper = ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>;
  const {unmount} = await act(async () => renderHook(useCustomerServices, {wrapper}));
  unmount();
  return jest.mocked(syncDeviceTokenApi).mock.calls.length;
}

test('whoever logs in is registered once for this phone’s push messages', async () => {
  jest.mocked(getAppsFlyerID).mockImplementation(async tell => tell({error: '', appsFlyerUID: 'phone'}));
  jest
    .mocked(syncDeviceTokenApi)
    .mockRejectedValueOnce({status: 500})
    .mockResolvedValue({status: 204, data: {}});
  expect(await serve('')).toBe(0);
  expect(await serve('first')).toBe(1);
  // That has failed.
  expect(await serve('first')).toBe(2);
  expect(await serve('first')).toBe(2);
  expect(await serve('second')).toBe(3);
  expect(await serve('first')).toBe(4);
});
