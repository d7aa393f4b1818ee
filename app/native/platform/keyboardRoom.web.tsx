import {View, type ViewProps} from 'react-native';

/** A browser makes room for its keyboard by itself. */
export function KeyboardRoom({style, ...props}: Pick<ViewProps, 'children' | 'style' | 'testID'>) {
  return <View {...props} style={[{flex: 1}, style]} />;
}
