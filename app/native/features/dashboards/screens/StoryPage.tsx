import type {ComponentType} from 'react';
import {useRef, useState} from 'react';
import {type GestureResponderEvent, StatusBar, View} from 'react-native';
import {GoHome} from '#/components/GoHome';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {SContainerView} from '#/components/primary/vantile/layout/SContainerView';
import {useColumnSize} from '#/platform/column';
import {useOnFocus} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {StoryProgressBar} from '../stories/StoryProgressBar';

/** Shows the pages of a story one after the other, and stays on the last. */
export function StoryPage({route}: ScreenProps<'story_page'>) {
  const stories = route.params?.stories;
  // Links can't pass pages, which are functions.
  const hasPages =
    Array.isArray(stories) && stories.length > 0 && stories.every(page => typeof page === 'function');
  return hasPages ? <Viewer stories={stories} /> : <GoHome />;
}

function Viewer({stories}: {stories: readonly ComponentType[]}) {
  const [activeIndex, setActiveIndex] = useState(0);
  const {width} = useColumnSize();
  const area = useRef<View>(null);
  useOnFocus(() => {
    StatusBar.setBarStyle('light-content');
    return () => StatusBar.setBarStyle('dark-content');
  });

  const nextStory = () => setActiveIndex(index => Math.min(index + 1, stories.length - 1));
  const prevStory = () => setActiveIndex(index => Math.max(index - 1, 0));

  // In a browser the app's column doesn't start at the window's left edge, so measure where it is.
  function handlePress({nativeEvent: {pageX}}: GestureResponderEvent) {
    area.current?.measureInWindow(left => (pageX - left <= width / 5 ? prevStory() : nextStory()));
  }
  const Page = stories[activeIndex];
  return (
    <SContainerView noHeaderMargin notchAreabackground={baseColors.gray_900}>
      <StoryProgressBar segments={stories.length} activeIndex={activeIndex} setActiveIndex={setActiveIndex} />
      <View ref={area} collapsable={false} style={a.flexOne}>
        <KvPressable testID="story-area" accessible={false} style={a.flexOne} onPress={handlePress}>
          {Page && <Page key={activeIndex} />}
        </KvPressable>
      </View>
    </SContainerView>
  );
}
