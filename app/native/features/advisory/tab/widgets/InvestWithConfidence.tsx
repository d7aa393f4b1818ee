import {Image, StyleSheet, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {
  KvSize16Weight460,
  KvSize34Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {WidgetFrame, type WidgetProps} from '../parts/WidgetFrame';

/** The closing words at the end of the tab. */
export const InvestWithConfidence = (props: WidgetProps) => (
  <WidgetFrame {...props} tabStyle={styles.onTab}>
    <View style={[a.mx8, a.zIndex1]}>
      <KvSize34Weight600 isParagraph>Invest with</KvSize34Weight600>
      <KvSize34Weight600 isParagraph>Confidence.</KvSize34Weight600>
      <View style={a.mt8}>
        <KvSize16Weight460 isParagraph color={TypographyColors.weak}>
          Invest with Kovantra.
        </KvSize16Weight460>
      </View>
    </View>
    <View style={styles.picture}>
      <Image
        source={imageAssets.kovantraCardsArchived}
        resizeMode="cover"
        style={[a.fullWidth, a.fullHeight]}
      />
    </View>
  </WidgetFrame>
);

const styles = StyleSheet.create({
  onTab: {paddingTop: 100, backgroundColor: baseColors.bg},
  picture: {aspectRatio: 1.5, marginTop: -16, marginHorizontal: -12},
});
