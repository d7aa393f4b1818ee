import type {ViewProps} from 'react-native';

/** Nothing to do: fingers push a list by themselves. */
export const mouseDrag: ViewProps = {};
