import {StyleSheet, View} from 'react-native';
import {SheetLayer} from '#/components/overlay/SheetLayer';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {StoryContainer} from '#/components/story/StoryContainer';
import {useFocusTrap} from '#/platform/focusTrap';
import {dispatch, useAppSelector} from '#/state/store';
import {STORIES_CONTENT, updateFirstCarouselTitle} from '../stories';
import {whatIfActions} from '../whatIfSlice';

type Story = (typeof STORIES_CONTENT)[keyof typeof STORIES_CONTENT];

const stories = new Map(Object.entries(STORIES_CONTENT));
const close = () => dispatch(whatIfActions.setShouldShowStories(false));

/** A story that covers the chat until it is closed. */
export function StoriesPrompt({storyType = '', customerName}: {storyType?: string; customerName: string}) {
  const isShown = useAppSelector(state => state.whatIf.shouldShowStories);
  const story = stories.get(storyType);
  if (!story || !isShown) return null;
  return (
    <SheetLayer isShown onBack={close}>
      <Pages story={story} customerName={customerName} />
    </SheetLayer>
  );
}

function Pages({story: {carouselData, images}, customerName}: {story: Story; customerName: string}) {
  const layer = useFocusTrap();
  return (
    <View
      ref={layer}
      testID="what-if-story"
      role="dialog"
      aria-modal
      aria-label="Story"
      tabIndex={-1}
      style={[styles.layer, a.bgWhite]}
    >
      <StoryContainer
        visible
        enableProgress
        content={updateFirstCarouselTitle(carouselData, `Hello ${customerName}`)}
        images={images}
        lastStoryScreenIndex={images.length - 1}
        onClose={close}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // In a browser the sheet's layer lets presses through to the chat, and its children inherit that unless they change it.
  layer: {...StyleSheet.absoluteFill, pointerEvents: 'auto', outlineStyle: 'solid', outlineWidth: 0},
});
