import {useKeyboard} from '#/components/overlay/useKeyboard';
import {deviceOS} from '#/platform/os';

/** On Android a footer would take the little room that the keyboard leaves. */
export const useShowFooterInAndroid = () => useKeyboard().height === 0 || deviceOS() !== 'android';
