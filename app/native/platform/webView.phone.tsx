import {render, screen} from '@testing-library/react-native';
import {WebView} from './webView';

test.each([
  ['https://ours.example\\@theirs.example/?a=b', 'https://ours.example/@theirs.example/?a=b'],
  ['https://ours.example/blog?a=%7B%22b%22%7D#top', 'https://ours.example/blog?a=%7B%22b%22%7D#top'],
])('the system’s view opens %s as the app has read that address', (uri, opened) => {
  render(<WebView uri={uri} />);
  expect(screen.getByTestId('system-web-view').props.source).toEqual({uri: opened});
});
