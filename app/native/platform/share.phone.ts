import {Platform, Share} from 'react-native';
import sheet from 'react-native-share';
import {sharePicture} from './share';

test('a picture goes with its message on Android and alone on iOS; going back is no failure', async () => {
  const system = jest.spyOn(Share, 'share').mockResolvedValue({action: Share.dismissedAction});
  jest.mocked(sheet.open).mockResolvedValue({success: false, message: '', dismissedAction: true});

  expect(await sharePicture('picture', 'Look')).toBe(false);
  const offered = [...system.mock.calls, ...jest.mocked(sheet.open).mock.calls].flat();
  expect(offered).toEqual([
    Platform.OS === 'ios'
      ? {url: 'picture'}
      : expect.objectContaining({url: 'picture', message: 'Look', failOnCancel: false}),
  ]);
});
