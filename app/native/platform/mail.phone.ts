import {startActivityAsync} from 'expo-intent-launcher';
import {Alert, Linking, Platform} from 'react-native';
import {composeMail, openInbox} from './mail';

test('the inbox opens without a new message, and a phone without a mail app says so', async () => {
  const opener = jest.mocked<() => Promise<unknown>>(
    (Platform.OS === 'ios' ? Linking.openURL : startActivityAsync) as never,
  );
  opener.mockResolvedValueOnce(true).mockRejectedValueOnce(new Error('No such app'));
  expect([await openInbox(), await openInbox()]).toEqual([true, false]);
  expect(Linking.openURL).not.toHaveBeenCalledWith(expect.stringContaining('mailto'));
});

test('whoever can’t write a mail here learns the address', async () => {
  const told = jest.spyOn(Alert, 'alert').mockReturnValue();
  jest.mocked(Linking.openURL).mockResolvedValueOnce(true).mockRejectedValueOnce(new Error('No such app'));
  await composeMail({to: 'help@example.com'});
  expect(told).not.toHaveBeenCalled();
  await composeMail({to: 'help@example.com'});
  expect(told.mock.lastCall?.[1]).toContain('help@example.com');
});
