import {type ReactElement, type ReactNode, useRef} from 'react';
import {GestureHandlerRootView} from 'react-native-gesture-handler';
import ReanimatedSwipeable, {type SwipeableMethods} from 'react-native-gesture-handler/ReanimatedSwipeable';

/** Slides the card back over its panel. */
export type SwipeHandle = {close: () => void; current: SwipeHandle};

type Props = {
  children: ReactNode;
  /** What a drag to the left uncovers. */
  panel: ReactElement;
  onOpen: (handle: SwipeHandle) => void;
};

export function SwipeRow({children, panel, onOpen}: Props) {
  const row = useRef<SwipeableMethods>(null);
  function open() {
    const handle = {close: () => row.current?.close()} as SwipeHandle;
    handle.current = handle;
    onOpen(handle);
  }
  return (
    <GestureHandlerRootView style={{width: '100%'}}>
      <ReanimatedSwipeable ref={row} friction={1} renderRightActions={() => panel} onSwipeableOpen={open}>
        {children}
      </ReanimatedSwipeable>
    </GestureHandlerRootView>
  );
}
