import {View, type ViewProps} from 'react-native';

/** A container that `hide` takes off the screen, with all that stands in it. */
export const SView = ({hide, ...props}: ViewProps & {hide?: boolean}) => (hide ? null : <View {...props} />);
