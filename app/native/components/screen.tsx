import {type ComponentType, useLayoutEffect, useState} from 'react';
import {View} from 'react-native';
import {alert} from '#/platform/alert';
import {restartApp} from '#/platform/restart';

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
      if (Content) return;
      let isLeft = false;
      const open = (): Promise<void> =>
        warm().then(
          loaded => setContent(() => loaded),
          failure => {
            // In the browser the code may be out of reach, or replaced by a newer release, which a restart fetches.
            if (!isLeft)
              alert('Something went wrong', 'Seems like we couldn’t load this screen. Please try again.', [
                {text: 'Restart App', onPress: restartApp},
                {text: 'Try Again', onPress: open},
              ]);
            // On to the app's handler for script errors.
            throw failure;
          },
        );
      open();
      return () => {
        isLeft = true;
      };
    }, [Content]);
    return Content ? <Content {...props} /> : <View testID="loading" style={{flex: 1}} />;
  }

  return Object.assign(Screen, {warm});
}
