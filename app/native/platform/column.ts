import {Dimensions, PixelRatio, useWindowDimensions} from 'react-native';

/** The size of what the app may draw on; it changes with the window. */
export function useColumnSize(): {width: number; height: number} {
  const {width, height} = useWindowDimensions();
  return {width, height};
}

/** The factor by which the phone's settings enlarge text. */
export const useTextScale = (): number => useWindowDimensions().fontScale;

/** The factor, read once. */
export const textScale = (): number => PixelRatio.getFontScale();

/** The size, read once. */
export const columnSize = (): {width: number; height: number} => Dimensions.get('window');
