import {useDeviceInsets} from '#/components/primary/vantile/layout/useScreenInsets';
import {useColumnSize} from '#/platform/column';
import {useKeyboard} from './useKeyboard';

/** The height between the notch and the keyboard, and the strip at its foot that the phone keeps. */
export function useSheetRoom() {
  const {height} = useColumnSize();
  const {top, bottom} = useDeviceInsets();
  const keyboard = useKeyboard();
  return {room: height - top - keyboard.height, bottom};
}
