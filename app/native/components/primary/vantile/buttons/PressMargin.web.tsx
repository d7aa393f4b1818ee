import {type Insets, View} from 'react-native';

/** Around a press area, and part of it: the browser doesn't know `hitSlop`. */
export function PressMargin({by}: {by: number | Insets}) {
  const {
    top = 0,
    bottom = 0,
    left = 0,
    right = 0,
  } = typeof by === 'number' ? {top: by, bottom: by, left: by, right: by} : by;
  return <View style={{position: 'absolute', top: -top, bottom: -bottom, left: -left, right: -right}} />;
}
