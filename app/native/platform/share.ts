import type {RefObject} from 'react';
import {Platform, Share, type View} from 'react-native';

/** Opens the system's share sheet with a text; false when the person goes back. */
export async function shareText(message: string, title?: string, options?: object): Promise<boolean> {
  const answer = await Share.share({message, title}, options);
  return answer.action !== Share.dismissedAction;
}

/** A picture of a view as a JPEG; gives its address. */
export const captureView = (view: RefObject<View | null>, quality = 0.9): Promise<string> =>
  (require('react-native-view-shot') as typeof import('react-native-view-shot')).captureRef(view, {
    format: 'jpg',
    quality,
    // Android may put a file into the outer cache, from which nothing can be handed to other apps.
    result: Platform.OS === 'android' ? 'data-uri' : 'tmpfile',
  });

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
