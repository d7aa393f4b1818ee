import type {ReactElement, ReactNode, RefObject} from 'react';
import type {ViewProps} from 'react-native';
import {GestureHandlerRootView} from 'react-native-gesture-handler';
import ReanimatedSwipeable, {type SwipeableMethods} from 'react-native-gesture-handler/ReanimatedSwipeable';
import {atomicStyles} from '../atomicStyles';

/** Closes an open row. `current` gives the handle itself, for callers that treat it as a ref. */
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
  /** Told true at the first move, and false once the row has come to rest. */
  onDrag: (isDragged: boolean) => void;
  row: RefObject<SwipeableMethods | null>;
};

export function SwipeRow({children, panel, onOpen, onDrag, row}: Props) {
  function open() {
    onDrag(false);
    onOpen(new SwipeHandle(() => row.current?.close()));
  }
  // Only the browser's views know keys. In a field the key deletes a character.
  const keys = {
    onKeyDown: ({key, target}: {key: string; target: {tagName: string}}) => {
      if (key === 'Delete' && target.tagName !== 'INPUT') row.current?.openRight();
    },
  } as ViewProps;
  return (
    <GestureHandlerRootView {...keys} style={atomicStyles.fullWidth}>
      <ReanimatedSwipeable
        ref={row}
        friction={1}
        renderRightActions={() => panel}
        onSwipeableOpenStartDrag={() => onDrag(true)}
        onSwipeableOpen={open}
        onSwipeableClose={() => onDrag(false)}
      >
        {children}
      </ReanimatedSwipeable>
    </GestureHandlerRootView>
  );
}
