/*
 * Checks on both phone systems when a message given before a restart opens, and that it opens just
 * once.
 */
import {render} from '@testing-library/react-native';
import {Alert, Platform} from 'react-native';
import {alertOverRestart, DialogHost} from './alert';

test('a message before a restart opens once: on iPhones afterwards, as the restart would close it', async () => {
  const opened = jest.spyOn(Alert, 'alert').mockReturnValue();
  const settled = () => new Promise(setImmediate);
  await alertOverRestart('Session expired.');
  expect(opened).toHaveBeenCalledTimes(Platform.OS === 'ios' ? 0 : 1);
  // The second round stands for a later start, which must not open the message again.
  for (let start = 0; start < 2; start++) {
    render(<DialogHost />).unmount();
    await settled();
    expect(opened.mock.calls.map(([title]) => title)).toEqual(['Session expired.']);
  }
});
