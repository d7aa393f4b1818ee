import type {ViewProps} from 'react-native';

/** Phones have no keys to choose by. */
export const choiceKeys: ViewProps = {};
