import type {ViewProps} from 'react-native';

/** Fingers need no help. */
export const mouseDrag: ViewProps = {};
