import type {ViewProps} from 'react-native';

const directions: Record<string, number | undefined> = {
  ArrowRight: 1,
  ArrowUp: 1,
  ArrowLeft: -1,
  ArrowDown: -1,
};

/** Moves something on or back by the arrow keys. Only the browser's views know keys. */
export const useArrowKeys = (move: (direction: number) => void) =>
  ({
    onKeyDown: (event: {key: string; preventDefault: () => void}) => {
      const direction = directions[event.key];
      if (!direction) return;
      event.preventDefault();
      move(direction);
    },
  }) as ViewProps;
