import type {ReactNode} from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';

type Props = {
  title: ReactNode;
  description: ReactNode;
  ctaNavigation: () => void;
  illustration: ImageSourcePropType;
  imageStyle?: StyleProp<ImageStyle>;
  testID?: string;
  cardStyle?: StyleProp<ViewStyle>;
};

/** A card that opens something, with a picture on the right. */
export const TileCard = ({
  title,
  description,
  ctaNavigation,
  illustration,
  imageStyle,
  testID = '',
  cardStyle,
}: Props) => (
  <KvPressable role="button" testID={testID} onPress={ctaNavigation}>
    <View style={[atomicStyles.cardContainer, atomicStyles.bgWhite, styles.card, cardStyle]}>
      <View style={[atomicStyles.flexOne, atomicStyles.gap8]}>
        <View style={atomicStyles.flexGrowOne}>{title}</View>
        {description}
      </View>
      <Image source={illustration} resizeMode="contain" style={imageStyle} />
    </View>
  </KvPressable>
);

const styles = StyleSheet.create({card: {flexDirection: 'row', gap: 8, overflow: 'hidden'}});
