import {Platform} from 'react-native';
import {asPress} from '#/state/presses';
import {localService} from '#/testing/localService';
import {BASE_URL, type HttpOptions} from './client';
import {Http} from './http';

const service = localService();

test('Android is told which calls it must not repeat, also after an expired session; iOS never is', async () => {
  service.logIn('lead-1');
  const mark = async (options: HttpOptions = {}) => {
    const call = new Http(BASE_URL.KOVANTRA_API_URL, '', {service: '/probe', ...options});
    const {data} = await call.httpPost<{headers: Record<string, string>}>('/order');
    return data.headers['x-send-once'];
  };
  const order = () => mark({movesMoney: true});
  const marks = [await order(), await mark({createsAnew: true}), await asPress(() => mark())];
  await service.control('expire');
  marks.push(await order());
  expect(marks).toEqual(Array(4).fill(Platform.OS === 'android' ? 'true' : undefined));
  expect(await mark()).toBeUndefined();
});
