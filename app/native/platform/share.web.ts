import type {RefObject} from 'react';
import type {View} from 'react-native';
import {record} from './recorder';

/** Opens the system's share sheet with a text; false when the person goes back. */
export async function shareText(message: string, title?: string, options?: object): Promise<boolean> {
  record('share', 'text', message, title, options);
  return 'share' in navigator ? offer({text: message, title}) : true;
}

const offer = (data: ShareData) =>
  navigator.share(data).then(
    () => true,
    () => false,
  );

const ONE_PIXEL = 'data:image/gif;base64,R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7';

/** A page can't take a picture of itself: the address leads to an empty one. */
export const captureView = async (_view: RefObject<View | null>, _quality = 0.9): Promise<string> =>
  ONE_PIXEL;

/** Opens the share sheet with a picture; false when the person goes back. */
export async function sharePicture(url: string, message: string): Promise<boolean> {
  record('share', 'picture', url, message);
  return true;
}
