import {fireEvent} from '@testing-library/react-native';
import {Platform} from 'react-native';
import {id, press, row, service, type, until} from './phone';
import {webView} from './systemWebView';

export async function enterAmount(kind: 'SIP' | 'One Time', amount: number) {
  await press(row(kind));
  await type(id('input-investment-type'), String(amount));
  await press(id('button-continue'));
}

/** Reports to the service how a payment ended, as a bank or the gateway would. */
export const tellService = (path: string) => fetch(`${service.address}/invest/${path}`, {method: 'POST'});

/** Acts as the service's payment page: it loads, gets the app's message, and reports success as this phone's web view would. */
export async function succeedOnPage(pay?: () => Promise<unknown>) {
  webView.postMessage.mockClear();
  const view = await until(id('system-web-view'));
  const url: string = view.props.source.uri;
  fireEvent(view, 'loadEnd', {nativeEvent: {url}});
  await until(() =>
    expect(webView.postMessage).toHaveBeenCalledWith(expect.stringContaining('authAccessToken')),
  );
  await pay?.();
  const message = JSON.stringify({type: 'success'});
  const data = Platform.OS === 'ios' ? encodeURIComponent(encodeURIComponent(message)) : message;
  fireEvent(view, 'message', {nativeEvent: {url, data}});
}

export async function expectOneOrder(investor_id: string, amount: number, payment_type: string) {
  const orders = (await service.calls('/v5/instructions')).filter(({method}) => method === 'POST');
  expect(orders.map(({body}) => body)).toMatchObject([
    {investor_id, instruction: {payment_type, funds_splits: [{amount}]}},
  ]);
}
