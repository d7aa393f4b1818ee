import {ImageBackground, StyleSheet, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';

/** Shown instead of the chart until there is something to draw. */
export const ZeroStateGraphCard = ({title, description}: {title: string; description: string}) => (
  <ImageBackground
    source={imageAssets.wealthGraphZeroState}
    resizeMode="cover"
    style={styles.card}
    imageStyle={styles.picture}
  >
    <View style={styles.panel}>
      <KvSize16Weight520 textAlign="center">{title}</KvSize16Weight520>
      <KvSize15Weight440 isParagraph textAlign="center" color={TypographyColors.weak}>
        {description}
      </KvSize15Weight440>
    </View>
  </ImageBackground>
);

const styles = StyleSheet.create({
  card: {backgroundColor: baseColors.white},
  picture: {width: '100%', height: '100%'},
  panel: {
    minHeight: 276,
    justifyContent: 'center',
    gap: 10,
    padding: 24,
    borderRadius: 12,
    backgroundColor: 'rgba(247, 246, 245, 0.88)',
  },
});
