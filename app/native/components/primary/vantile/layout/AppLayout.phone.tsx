/*
 * Mounts the page with a foot or without one, opens a keyboard by hand and works out how much
 * height the page has left. The helper feeds in a layout, then the keyboard events, and reads the
 * style that results.
 */
import {render, screen} from '@testing-library/react-native';
import {act} from 'react';
import {DeviceEventEmitter, Platform, StyleSheet, Text} from 'react-native';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import {AppLayout} from './AppLayout';

const frame = {x: 0, y: 0, width: 360, height: 640};
const NAVIGATION_BAR = 48;

/** How much of the page is left above a keyboard that begins at 340. */
async function heightAboveKeyboard(footerSection?: React.ReactNode) {
  render(
    <SafeAreaProvider initialMetrics={{frame, insets: {top: 24, right: 0, bottom: NAVIGATION_BAR, left: 0}}}>
      <AppLayout keyboardAvoidingView footerSection={footerSection} />
    </SafeAreaProvider>,
  );
  const page = () => screen.root;
  // No native layout runs here, so the frame is handed in. It has to come before the keyboard,
  // whose overlap is worked out from it.
  await act(async () => page().props.onLayout({persist() {}, nativeEvent: {layout: frame}}));
  const endCoordinates = {screenX: 0, screenY: 340, width: 360, height: 300};
  await act(async () => {
    for (const event of ['keyboardDidShow', 'keyboardWillShow'])
      DeviceEventEmitter.emit(event, {endCoordinates});
  });
  const {height, paddingBottom} = StyleSheet.flatten(page().props.style);
  screen.unmount();
  // Android's "height" behaviour sets a height, iOS's "padding" a bottom padding: 640 - 300 leaves
  // 340.
  return height ?? frame.height - paddingBottom;
}

test('a foot stands right above the keyboard, and a page without one keeps its fields well above it', async () => {
  const isAndroid = Platform.OS === 'android';
  // Android's keyboard covers the navigation bar, for which the foot keeps room.
  expect(await heightAboveKeyboard(<Text>Continue</Text>)).toBe(isAndroid ? 340 + NAVIGATION_BAR : 340);
  expect(await heightAboveKeyboard()).toBe(isAndroid ? 340 - 80 : 340);
});
