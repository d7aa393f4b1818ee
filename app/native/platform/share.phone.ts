import {Platform, Share, type View} from 'react-native';
import sheet from 'react-native-share';
import {captureRef} from 'react-native-view-shot';
import {captureView, sharePicture} from './share';

jest.mock('react-native-view-shot', () => ({captureRef: jest.fn()}));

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

test('a page is drawn with its gradients, unless it is so long that iOS would leave it blank', async () => {
  for (const length of [1000, 9000]) {
    const measure: View['measure'] = tell => tell(0, 0, 390, length, 0, 0);
    await captureView({current: {measure} as View});
  }
  const ways = jest.mocked(captureRef).mock.calls.map(([, options]) => options?.useRenderInContext);
  expect(ways).toEqual([false, true]);
});
