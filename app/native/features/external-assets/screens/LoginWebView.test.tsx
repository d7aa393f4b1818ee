import {WebView} from '#/platform/webView';
import {AppConfig} from '#/services/config';
import {originOf} from '#/services/webPages';
import {renderScreen} from '#/testing/renderScreen';
import {LoginWebView} from './LoginWebView';

jest.mock('#/platform/webView', () => ({WebView: jest.fn(() => null)}));

test('only the broker’s page can be opened, without anybody’s earlier login, and only its messages are passed on', async () => {
  // React Navigation warns about a function among the parameters.
  jest.spyOn(console, 'warn').mockImplementation();
  const onMessage = jest.fn();
  const show = (webviewUrl: string) =>
    renderScreen('zerodha_login_view', LoginWebView, {params: {webviewUrl, onMessage}});

  await show('https://stranger.example/broker');
  expect(WebView).not.toHaveBeenCalled();

  await show(`${AppConfig.BASTIONE_API_URL}/stock/session/new`);
  const page = jest.mocked(WebView).mock.lastCall?.[0];
  expect(page?.isPrivate).toBe(true);
  page?.onMessage?.('forged', 'https://stranger.example');
  page?.onMessage?.('true', originOf(AppConfig.BASTIONE_API_URL));
  expect(onMessage.mock.calls).toEqual([['true']]);
});
