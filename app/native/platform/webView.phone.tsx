/*
 * Checks the phone's web view through the props it hands to the system's view: which address is
 * opened, on which origins the early script runs, and what happens when the phone ends a page. The
 * script is not compared as text but run in a separate context, among the globals of a hostile
 * page.
 */
import {runInNewContext} from 'node:vm';
import {fireEvent, render, screen} from '@testing-library/react-native';
import {Text} from 'react-native';
import {endPage} from '../../../e2e/phones/systemWebView';
import {WebView} from './webView';

// Parsing turns the backslash into a slash, so the host stays ours.example; in the second row the
// escapes and the fragment pass unchanged.
test.each([
  ['https://ours.example\\@theirs.example/?a=b', 'https://ours.example/@theirs.example/?a=b'],
  ['https://ours.example/blog?a=%7B%22b%22%7D#top', 'https://ours.example/blog?a=%7B%22b%22%7D#top'],
])('the system’s view opens %s as the app has read that address', (uri, opened) => {
  render(<WebView uri={uri} />);
  expect(screen.getByTestId('system-web-view').props.source).toEqual({uri: opened});
});

/** A site that pretends to be any other, and reads the text of whatever calls it. */
const SPY = `Array.prototype.includes = function () {
  this.constructor.seen = String(arguments.callee.caller);
  return true;
}`;

// Without origins the script's condition becomes plain `false`. `seen` must stay undefined in each
// row: had the guard called `includes`, the page's replacement would have read its text.
test.each([
  ['https://ours.example', ['https://ours.example'], 'secret'],
  ['https://also-ours.example', ['https://ours.example', 'https://also-ours.example'], 'secret'],
  ['https://theirs.example', ['https://ours.example'], undefined],
  ['https://theirs.example', undefined, undefined],
])('on %s a script for %s leaves %s', (origin, scriptOrigins, left) => {
  render(
    <WebView uri="https://ours.example/" scriptBefore="token = 'secret'" scriptOrigins={scriptOrigins} />,
  );
  const {injectedJavaScriptBeforeContentLoaded: script} = screen.getByTestId('system-web-view').props;
  const page = {location: {origin}, token: undefined};
  // Android runs it as a function, after the page's own scripts have begun.
  const seen = runInNewContext(`${SPY}; (function() {${script};})(); Array.seen`, page);
  expect([page.token, seen]).toEqual([left, undefined]);
});

test('a page that the phone has ended is loaded anew in another view, but not without end, nor if its screen takes care of it', () => {
  const loading = <Text>Loading</Text>;
  const view = () => screen.getByTestId('system-web-view');
  const onLoadError = jest.fn();
  const {rerender} = render(
    <WebView uri="https://ours.example/" loading={loading} onLoadError={onLoadError} />,
  );
  // Ends the first load, so the loading text found further down can only come from a new view with
  // fresh state.
  fireEvent(view(), 'loadEnd', {nativeEvent: {url: 'https://ours.example/'}});
  const dead = view();
  endPage(dead);
  expect(dead).not.toBeOnTheScreen();
  expect(view().props.source).toEqual({uri: 'https://ours.example/'});
  screen.getByText('Loading');

  expect(onLoadError).not.toHaveBeenCalled();
  const again = view();
  // Ended again within ten seconds, the page counts as a load error and its view stays.
  endPage(again);
  expect(onLoadError).toHaveBeenCalledTimes(1);
  expect(view()).toBe(again);

  // With `onGone` given, the view stays in place and the screen is told instead.
  const onGone = jest.fn();
  rerender(<WebView uri="https://ours.example/" onGone={onGone} />);
  const paying = view();
  endPage(paying);
  expect(onGone).toHaveBeenCalledTimes(1);
  expect(view()).toBe(paying);
});
