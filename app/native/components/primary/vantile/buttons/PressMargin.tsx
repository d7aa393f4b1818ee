import type {Insets} from 'react-native';

/** Phones widen a press area by its `hitSlop` alone. */
export const PressMargin = (_props: {by: number | Insets}) => null;
