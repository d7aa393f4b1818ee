import {useKeyboard} from '#/components/overlay/useKeyboard';
import {deviceOS} from '#/platform/os';

/** Hides the footer on Android while the keyboard is open, because it would take up the little room that is left. */
export const useShowFooterInAndroid = () => useKeyboard().height === 0 || deviceOS() !== 'android';
