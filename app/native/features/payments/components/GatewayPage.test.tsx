import {render} from '@testing-library/react';
import {useImperativeHandle} from 'react';
import type {WebViewProps} from '#/platform/webViewTypes';
import {AppConfig} from '#/services/config';
import {storeTokenInMemory} from '#/services/loginSession';
import {GatewayPage} from './GatewayPage';

const mockPost = jest.fn();
let mockView: WebViewProps;
function MockView(props: WebViewProps) {
  'use no memo';
  mockView = props;
  useImperativeHandle(props.ref, () => ({post: mockPost}) as never);
  return null;
}
jest.mock('#/platform/webView', () => ({WebView: (props: WebViewProps) => <MockView {...props} />}));

const OWN = new URL(AppConfig.HOST_NAME).origin;

test('the tokens go once to the service’s own page, and only its word counts', () => {
  jest.useFakeTimers();
  storeTokenInMemory({access_token: 'access', refresh_token: 'refresh'});
  const onOutcome = jest.fn();
  render(
    <GatewayPage
      uri={`${AppConfig.HOST_NAME}/start`}
      start={{paymentType: 'upi'}}
      onOutcome={onOutcome}
      onGone={() => {}}
    />,
  );

  for (const url of ['https://bank.example/', `${OWN}.bank.example/`, `${OWN}/start`, `${OWN}/end`])
    mockView.onLoadEnd?.(url);
  jest.runAllTimers();
  const start = {authAccessToken: 'access', authRefreshToken: 'refresh', paymentType: 'upi'};
  expect(mockPost.mock.calls).toEqual([[JSON.stringify(start), OWN]]);

  mockView.onMessage?.('{"type":"success"}', 'https://bank.example');
  mockView.onMessage?.('success', OWN);
  mockView.onMessage?.('{"type":"failure"}', OWN);
  expect(onOutcome.mock.calls).toEqual([['failure']]);
});
