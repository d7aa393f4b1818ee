import {useNavigation} from '@react-navigation/native';
import {Image, ScrollView, StyleSheet, View} from 'react-native';
import {PlayIcon} from '#/components/icons/PlayIcon';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {mouseDrag} from '#/components/primary/vantile/mouseDrag';
import {KvSize16Weight520, TypographyColors} from '#/components/primary/vantile/typography';
import {InsightEvents} from '#/features/dashboards/events';
import {VIDEO_LIST} from '#/features/portfolio/insights/insightConstants';
import {WidgetFrame, type WidgetProps} from '../parts/WidgetFrame';

/** Short videos, which play inside the app. */
export function LearnWithKovantra(props: WidgetProps) {
  const navigation = useNavigation();
  function play(link: string) {
    InsightEvents.onClick.cardClick('Learn with Kovantra');
    navigation.navigate('video_landing_page', {
      uri: decodeURIComponent(link),
      index: 0,
      videos: [],
      openInApp: true,
    });
  }
  return (
    <WidgetFrame {...props} testID="advisory-learn-with-kovantra-spot" title="Learn with Kovantra">
      <ScrollView
        {...mouseDrag}
        horizontal
        showsHorizontalScrollIndicator={false}
        style={[a.bgKvLight, a.mxn12]}
        contentContainerStyle={[a.gap12, a.px12]}
      >
        {VIDEO_LIST.map(({link, thumbnailURL}, place) =>
          link ? (
            <KvPressable
              key={thumbnailURL}
              role="button"
              aria-label={`Play video ${place + 1}`}
              testID="learn-with-kovantra"
              onPress={() => play(link)}
            >
              <Image source={{uri: thumbnailURL}} resizeMode="cover" style={styles.thumbnail} />
              <View style={styles.play}>
                <PlayIcon />
              </View>
            </KvPressable>
          ) : (
            <KvSize16Weight520 key={thumbnailURL} color={TypographyColors.weak}>
              Video not found
            </KvSize16Weight520>
          ),
        )}
      </ScrollView>
    </WidgetFrame>
  );
}

const styles = StyleSheet.create({
  thumbnail: {width: 133, height: 204, borderRadius: 12, backgroundColor: baseColors.gray_200},
  play: {position: 'absolute', top: '40%', left: '40%'},
});
