import {useState} from 'react';
import {
  Animated,
  Easing,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  View,
} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize15Weight440,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useColumnSize} from '#/platform/column';
import {nativeDriver} from '#/platform/nativeDriver';

export type StoryPage = {header?: string; title?: string; subTitle?: string};

/** A window lower than this has less room around the picture. */
const LOW = 700;
const FADE = 500;

type Props = {
  images: ImageSourcePropType[];
  content: StoryPage[];
  progressIndex: number;
  imageStyle?: StyleProp<ImageStyle>;
};

/** One page of a story: its texts, and its picture below. */
export function StoryView({images, content, progressIndex, imageStyle}: Props) {
  const {width, height} = useColumnSize();
  const isHigh = height > LOW;
  const {header, title, subTitle} = content[progressIndex] ?? {};
  const picture = images[progressIndex];
  return (
    <View style={[atomicStyles.flexOne, atomicStyles.alignItemsCenter, atomicStyles.pt20]}>
      <View style={[atomicStyles.px20, {width}]}>
        {header && <KvSize15Weight440 color={TypographyColors.weak}>{header}</KvSize15Weight440>}
        {title && (
          <View accessible role="heading">
            <KvSize25Weight600 isParagraph>{title}</KvSize25Weight600>
          </View>
        )}
        {subTitle && (
          <View style={[atomicStyles.mt8, styles.subTitle]}>
            <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
              {subTitle}
            </KvSize15Weight440>
          </View>
        )}
      </View>
      <View
        style={[
          isHigh ? atomicStyles.mt56 : atomicStyles.mt40,
          atomicStyles.flexShrinkOne,
          {width, height: width},
        ]}
      >
        {picture && (
          <Picture
            key={progressIndex}
            source={picture}
            style={
              imageStyle ?? {position: 'absolute', top: -40, bottom: isHigh ? -20 : 0, width, height: 'auto'}
            }
          />
        )}
      </View>
    </View>
  );
}

// Two lines, so that the pictures of all pages stand at one height.
const styles = StyleSheet.create({subTitle: {minHeight: 43}});

function Picture({source, style}: {source: ImageSourcePropType; style: StyleProp<ImageStyle>}) {
  const [opacity] = useState(() => new Animated.Value(0));
  const fadeIn = () =>
    Animated.timing(opacity, {
      toValue: 1,
      duration: FADE,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: nativeDriver,
    }).start();
  return (
    <Animated.Image
      source={source}
      resizeMode="contain"
      onLoad={fadeIn}
      style={[style as object, {opacity}]}
    />
  );
}
