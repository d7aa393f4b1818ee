/*
 * Checks in a browser-like page which dialogs are still there after a restart, by loading the
 * alert module twice.
 */
import {fireEvent, render, screen} from '@testing-library/react';

test('a notice outlives the restart of the app once, a question doesn’t', () => {
  // The isolated copy has its own module state, so only what keepNotices stored can reach the
  // second copy.
  jest.isolateModules(() => {
    const before = require('./alert') as typeof import('./alert');
    before.alert('Delete the plan?', '', [{text: 'No'}, {text: 'Yes', onPress: () => {}}]);
    before.alert('Session expired', 'Please login.');
    before.keepNotices();
  });

  // Loaded anew, as after the restart.
  const {DialogHost} = require('./alert') as typeof import('./alert');
  render(<DialogHost />);
  expect(screen.getByRole('alertdialog', {name: 'Session expired'})).toBeTruthy();
  fireEvent.click(screen.getByText('OK'));
  expect(screen.queryByRole('alertdialog')).toBeNull();
  expect(sessionStorage).toHaveLength(0);
});
