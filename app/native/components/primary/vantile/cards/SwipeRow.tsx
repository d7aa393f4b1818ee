import type {ReactElement, ReactNode, RefObject} from 'react';
import {GestureHandlerRootView} from 'react-native-gesture-handler';
import ReanimatedSwipeable, {type SwipeableMethods} from 'react-native-gesture-handler/ReanimatedSwipeable';
import {atomicStyles} from '../atomicStyles';

type Props = {
  children: ReactNode;
  /** What a drag to the left uncovers. */
  panel: ReactElement;
  onOpen: () => void;
  /** Told true at the first move, and false once the row has come to rest. */
  onDrag: (isDragged: boolean) => void;
  row: RefObject<SwipeableMethods | null>;
};

export function SwipeRow({children, panel, onOpen, onDrag, row}: Props) {
  function open() {
    onDrag(false);
    onOpen();
  }
  return (
    <GestureHandlerRootView style={atomicStyles.fullWidth}>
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
