/*
 * Checks the order in which handlers hear the back button, by taking one away after each press.
 */
import {BackHandler, DeviceEventEmitter, Platform} from 'react-native';
import {onBackPress} from './backPress';

test('the back button reaches a sheet before its screen, and both before the navigation', () => {
  const heard: string[] = [];
  // push returns the new length, so each handler answers true and the press goes no further.
  const take = (name: string) => () => heard.push(name) > 0;
  const closeSheet = onBackPress(take('sheet'), 'sheet');
  BackHandler.addEventListener('hardwareBackPress', take('navigation'));
  const leaveScreen = onBackPress(take('screen'));
  for (const leave of [closeSheet, leaveScreen, () => {}]) {
    DeviceEventEmitter.emit('hardwareBackPress');
    leave();
  }
  // iPhones have no such button.
  expect(heard).toEqual(Platform.OS === 'android' ? ['sheet', 'screen', 'navigation'] : []);
});
