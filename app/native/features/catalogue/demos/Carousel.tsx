import {StyleSheet, View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {PagedCarousel} from '#/components/primary/vantile/layout/PagedCarousel';
import {
  KvSize18Weight600,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {columnSize} from '#/platform/column';

const items = [
  {header: 'Why is this recommended for me?', text: 'text1'},
  {header: 'Based on your ability to take risks', text: 'recommendedText1'},
  {header: 'Based on your willingess to take risks', text: 'recommendedText2'},
];

const width = columnSize().width - 64;

export const Carousel = () => (
  <PagedCarousel
    data={items}
    itemWidthValue={width}
    hasPagination
    isLoop
    hasScrollView
    inactiveSlideScale={1}
    inactiveSlideOpacity={1}
    renderItem={({item: {header, text}}) => (
      <View style={styles.card}>
        <KvSize20Weight600 isParagraph>{header}</KvSize20Weight600>
        <View style={atomicStyles.mt12}>
          <KvSize18Weight600 color={TypographyColors.weak}>{text}</KvSize18Weight600>
        </View>
      </View>
    )}
  />
);

const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    padding: 16,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: baseColors.gray_200,
    backgroundColor: baseColors.white,
  },
});
