import {useRef, useState} from 'react';
import {KeyboardAvoidingView, Platform, View, type ViewProps} from 'react-native';

/** Fills its parent, and gives way to Android's keyboard, for which the window doesn't shrink. iOS moves pages by itself. */
export function KeyboardRoom({children, style, testID}: Pick<ViewProps, 'children' | 'style' | 'testID'>) {
  const frame = useRef<View>(null);
  // `KeyboardAvoidingView` knows its place within its parent only, but the keyboard's on the screen.
  const [top, setTop] = useState(0);
  const measure = () => frame.current?.measure((_x, _y, _width, _height, _left, pageY) => setTop(pageY));
  return (
    <View ref={frame} onLayout={measure} style={[{flex: 1}, style]} testID={testID}>
      <KeyboardAvoidingView
        style={{flex: 1}}
        behavior="padding"
        enabled={Platform.OS === 'android'}
        keyboardVerticalOffset={top}
      >
        {children}
      </KeyboardAvoidingView>
    </View>
  );
}
