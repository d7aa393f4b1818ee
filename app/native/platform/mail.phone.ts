import {startActivityAsync} from 'expo-intent-launcher';
import {Linking, Platform} from 'react-native';
import {openInbox} from './mail';

test('the inbox opens without a new message, and a phone without a mail app says so', async () => {
  const opener = jest.mocked<() => Promise<unknown>>(
    (Platform.OS === 'ios' ? Linking.openURL : startActivityAsync) as never,
  );
  opener.mockResolvedValueOnce(true).mockRejectedValueOnce(new Error('No such app'));
  expect([await openInbox(), await openInbox()]).toEqual([true, false]);
  expect(Linking.openURL).not.toHaveBeenCalledWith(expect.stringContaining('mailto'));
});
