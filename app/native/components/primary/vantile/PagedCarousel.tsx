import type {ReactNode, Ref} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';

export type CarouselEntry<Item> = {item: Item; index: number};

/** Moves a carousel from outside. */
export type CarouselHandle = {
  snapToItem: (index: number, animated?: boolean) => void;
  snapToNext: (animated?: boolean) => void;
  snapToPrev: (animated?: boolean) => void;
};

type Props<Item> = {
  ref?: Ref<CarouselHandle>;
  data?: readonly Item[];
  renderItem: (entry: CarouselEntry<Item>, activeIndex: number) => ReactNode;
  itemWidthValue: number;
  customSliderWidth?: number;
  sliderStyle?: StyleProp<ViewStyle>;
  containerCustomStyle?: StyleProp<ViewStyle>;
  contentContainerCustomStyle?: StyleProp<ViewStyle>;
  inactiveSlideScale?: number;
  inactiveSlideOpacity?: number;
  hasScrollView?: boolean;
  isLoop?: boolean;
  firstItem?: number;
  shouldAutoplay?: boolean;
  autoplayInterval?: number;
  shouldLockScrollWhileSnapping?: boolean;
  onBeforeSnapToItem?: (index: number) => void;
  onSnapToItem?: (index: number) => void;
  hasPagination?: boolean;
  paginationContainerStyle?: StyleProp<ViewStyle>;
  dotContainerStyle?: StyleProp<ViewStyle>;
};

export function PagedCarousel<Item>(_props: Props<Item>): ReactNode {
  return null;
}
