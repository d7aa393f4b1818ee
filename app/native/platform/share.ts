import type {RefObject} from 'react';
import {PixelRatio, Platform, Share, type View} from 'react-native';

/** Opens the system's share sheet with a text; false when the person goes back. */
export async function shareText(message: string, title?: string, options?: object): Promise<boolean> {
  const answer = await Share.share({message, title}, options);
  return answer.action !== Share.dismissedAction;
}

/** In pixels. Of a higher view iOS gives a blank picture, unless it is drawn in context, which leaves out gradients. */
const HIGHEST = 8000;

const heightOf = (view: View | null) =>
  new Promise<number>(tell => (view ? view.measure((_x, _y, _width, height) => tell(height)) : tell(0)));

/** A picture of a view as a JPEG; gives its address. */
export async function captureView(view: RefObject<View | null>, quality = 0.9): Promise<string> {
  const {captureRef} = require('react-native-view-shot') as typeof import('react-native-view-shot');
  const height = PixelRatio.getPixelSizeForLayoutSize(await heightOf(view.current));
  return captureRef(view, {
    format: 'jpg',
    quality,
    // Android may put a file into the outer cache, from which nothing can be handed to other apps.
    result: Platform.OS === 'android' ? 'data-uri' : 'tmpfile',
    useRenderInContext: height > HIGHEST,
  });
}

/** Opens the share sheet with a picture, on Android also with its message; false when the person goes back. */
export async function sharePicture(url: string, message: string): Promise<boolean> {
  if (Platform.OS === 'ios') {
    const answer = await Share.share({url});
    return answer.action !== Share.dismissedAction;
  }
  const sheet = (require('react-native-share') as typeof import('react-native-share')).default;
  const answer = await sheet.open({url, message, useInternalStorage: true, failOnCancel: false});
  return answer.success;
}
