import type {ScrollView} from 'react-native';

/** How far a list is pushed to the left right now: its reports lag behind. */
export const sideOffset = (list: ScrollView | null, reported: number): number =>
  list?.getScrollableNode()?.scrollLeft ?? reported;
