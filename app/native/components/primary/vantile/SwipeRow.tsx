import {type ReactElement, type ReactNode, useRef} from 'react';
import {GestureHandlerRootView} from 'react-native-gesture-handler';
import ReanimatedSwipeable, {type SwipeableMethods} from 'react-native-gesture-handler/ReanimatedSwipeable';

/** Closes an open row. It reads as a reference too. */
export class SwipeHandle {
  constructor(readonly close: () => void) {}
  get current() {
    return this;
  }
}

type Props = {
  children: ReactNode;
  /** What a drag to the left uncovers. */
  panel: ReactElement;
  onOpen: (handle: SwipeHandle) => void;
};

export function SwipeRow({children, panel, onOpen}: Props) {
  const row = useRef<SwipeableMethods>(null);
  const open = () => onOpen(new SwipeHandle(() => row.current?.close()));
  return (
    <GestureHandlerRootView style={{width: '100%'}}>
      <ReanimatedSwipeable ref={row} friction={1} renderRightActions={() => panel} onSwipeableOpen={open}>
        {children}
      </ReanimatedSwipeable>
    </GestureHandlerRootView>
  );
}
