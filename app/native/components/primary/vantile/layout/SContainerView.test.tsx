/*
 * Checks that header and page together pad the notch's 47 units only once. The page is rendered
 * inside `headerAwareLayout` under each kind of header.
 */
import {render, screen} from '@testing-library/react';
import {SafeAreaInsetsContext} from 'react-native-safe-area-context';
import {SContainerView} from './SContainerView';
import {headerAwareLayout} from './useScreenInsets';

test.each([
  ['an opaque header', {headerTransparent: false}, '0px'],
  ['a transparent header', {headerTransparent: true}, '47px'],
  ['no header', {headerShown: false}, '47px'],
])('with %s the notch is kept clear once', (_, options, paddingTop) => {
  render(
    <SafeAreaInsetsContext value={{top: 47, bottom: 0, left: 0, right: 0}}>
      {headerAwareLayout({options, children: <SContainerView noHeaderMargin testID="page" />})}
    </SafeAreaInsetsContext>,
  );
  // An opaque header already covers the notch, so the page adds nothing; otherwise it pads the
  // full 47.
  expect(screen.getByTestId('page').style.paddingTop).toBe(paddingTop);
});
