import {StackActions} from '@react-navigation/native';
import {act, screen} from '@testing-library/react';
import {events} from '#/platform/recorder';
import type {WebViewProps} from '#/platform/webViewTypes';
import {WEB_DOMAIN} from '#/services/config';
import {navigationRef} from '#/state/navigationRef';
import {renderScreen} from '#/testing/renderScreen';
import {LandingPage} from './LandingPage';
import {VideoLandingPage} from './VideoLandingPage';
import {WebPage} from './WebPage';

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
const asked = () => events.filter(({service}) => service === 'share' || service === 'links');

beforeEach(() => {
  window.open = jest.fn();
  events.length = 0;
});

test('a page asks the app for something, as long as it is the service’s own', async () => {
  const {store, opened} = await renderScreen('landing_page', LandingPage, {
    params: {uri: `${WEB_DOMAIN}/blog/x`},
  });
  const share = {type: 'SHARE_LINK', title: 'T', shareUrl: 'U', shareOptions: {subject: 'S'}};
  const contact = {type: 'SHOW_CONTACT_MODAL', dataset: {whatsappText: 'Hi'}};
  const article = {deeplink: `${WEB_DOMAIN}/blog/y`};
  const outside = {type: 'BROWSER_LINK', deeplink: 'https://other.example/'};

  for (const message of [share, contact, article, outside]) await say(message, 'https://other.example');
  for (const message of ['no JSON', 'null', {type: 'SHARE_LINK'}, {type: 'SHOW_CONTACT_MODAL'}, {}])
    await say(message);
  for (const deeplink of ['kovantra://go/impersonate?access_token=a', `${WEB_DOMAIN}/go/impersonate`])
    for (const type of [undefined, 'BROWSER_LINK']) await say({type, deeplink});
  expect([asked(), opened, store.getState().contactUs.isOpen]).toEqual([[], [], false]);
  expect(mockPage.uri).toContain('/blog/x');

  for (const message of [share, contact, outside, article]) await say(message);
  expect(asked().map(({args}) => args)).toEqual([['T : U', 'T', {subject: 'S'}], ['https://other.example/']]);
  expect(store.getState().contactUs).toMatchObject({isOpen: true, whatsappText: 'Hi'});
  expect(navigationRef.getRootState()?.routes.map(({params}) => params)).toEqual([
    {uri: `${WEB_DOMAIN}/blog/x`},
    {uri: article.deeplink, fromDeeplink: true},
  ]);
});

test('the next video is offered near the end, as long as there is one', async () => {
  const videos = [1, 2].map(rank => ({link: `${WEB_DOMAIN}/videos/${rank}`, rank}));
  await renderScreen('video_landing_page', VideoLandingPage, {
    params: {uri: videos[0]?.link, index: 0, videos},
  });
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

test('a page that can’t be loaded leads home, but not away from a screen that is open above it', async () => {
  const path = `${WEB_DOMAIN}/invest`;
  const {opened} = await renderScreen('web_page', WebPage, {params: {path}});
  const covered = mockPage;
  await act(async () => navigationRef.dispatch(StackActions.push('web_page', {path})));
  await act(async () => covered.onLoadError?.());
  expect(opened).toEqual([]);
  await act(async () => navigationRef.goBack());
  expect(opened).toEqual([expect.objectContaining({routes: [{name: 'home'}]})]);
});
