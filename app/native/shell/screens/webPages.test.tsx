import {act, render, screen} from '@testing-library/react';
import type {ComponentProps} from 'react';
import {Provider} from 'react-redux';
import {events} from '#/platform/recorder';
import type {WebViewProps} from '#/platform/webViewTypes';
import {WEB_DOMAIN} from '#/services/config';
import {store} from '#/shell/store';
import {LandingPage} from './LandingPage';
import {VideoLandingPage} from './VideoLandingPage';

let mockPage: WebViewProps;
jest.mock('#/platform/webView', () => ({
  WebView: (props: WebViewProps) => {
    mockPage = props;
    return null;
  },
}));

const own = new URL(WEB_DOMAIN).origin;
const say = (message: object | string, origin = own) =>
  act(() => mockPage.onMessage?.(typeof message === 'string' ? message : JSON.stringify(message), origin));
const navigation = {getState: () => ({routeNames: ['landing_page']}), dispatch: jest.fn(), goBack: jest.fn()};
const asked = () => events.filter(({service}) => service === 'share' || service === 'links');

beforeEach(() => {
  window.open = jest.fn();
  events.length = 0;
});

test('a page asks the app for something, as long as it is the service’s own', async () => {
  const props = {navigation, route: {params: {uri: `${WEB_DOMAIN}/blog/x`}}};
  render(
    <Provider store={store}>
      <LandingPage {...(props as unknown as ComponentProps<typeof LandingPage>)} />
    </Provider>,
  );
  const share = {type: 'SHARE_LINK', title: 'T', shareUrl: 'U', shareOptions: {subject: 'S'}};
  const contact = {type: 'SHOW_CONTACT_MODAL', dataset: {whatsappText: 'Hi'}};
  const article = {deeplink: `${WEB_DOMAIN}/blog/y`};
  const outside = {type: 'BROWSER_LINK', deeplink: 'https://other.example/'};

  for (const message of [share, contact, article, outside]) await say(message, 'https://other.example');
  for (const message of ['no JSON', 'null', {type: 'SHARE_LINK'}, {type: 'SHOW_CONTACT_MODAL'}, {}])
    await say(message);
  expect([asked(), navigation.dispatch.mock.calls, store.getState().contactUs.isOpen]).toEqual([
    [],
    [],
    false,
  ]);

  for (const message of [share, contact, article, outside]) await say(message);
  expect(asked().map(({args}) => args)).toEqual([['T : U', 'T', {subject: 'S'}], ['https://other.example/']]);
  expect(store.getState().contactUs).toMatchObject({isOpen: true, whatsappText: 'Hi'});
  expect(navigation.dispatch).toHaveBeenCalledWith(
    expect.objectContaining({
      type: 'PUSH',
      payload: {name: 'landing_page', params: {uri: article.deeplink, fromDeeplink: true}},
    }),
  );
});

test('the next video is offered near the end, as long as there is one', () => {
  const videos = [1, 2].map(rank => ({link: `${WEB_DOMAIN}/videos/${rank}`, rank}));
  const props = {navigation, route: {params: {uri: videos[0]?.link, index: 0, videos}}};
  render(<VideoLandingPage {...(props as unknown as ComponentProps<typeof VideoLandingPage>)} />);
  const next = () => screen.queryByRole('button', {name: 'Watch Next Video'});
  const seen = (share: number) => say({action: 'VideoEvent', data: {_ev: share}});

  seen(90);
  expect(next()).toBeNull();
  seen(91);
  act(() => next()?.click());
  expect(mockPage.uri).toContain('/videos/2');
  seen(91);
  expect(next()).toBeNull();
});
