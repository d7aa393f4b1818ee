import {type ComponentType, useLayoutEffect, useState} from 'react';
import {View} from 'react-native';

/**
 * A screen whose code is loaded when it is first opened; `warm()` loads it ahead.
 * Not React's `lazy`: once it has shown a fallback, React holds the content back for 300 ms.
 */
export function screen<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  let known: ComponentType<Props> | undefined;
  const warm = async () => {
    known = await load();
    return known;
  };

  function Screen(props: Props) {
    const [Content, setContent] = useState(() => known);
    useLayoutEffect(() => {
      // A failure reaches the app's handler for script errors; the next opening tries again.
      if (!Content) warm().then(loaded => setContent(() => loaded));
    }, [Content]);
    return Content ? <Content {...props} /> : <View testID="loading" style={{flex: 1}} />;
  }

  return Object.assign(Screen, {warm});
}
