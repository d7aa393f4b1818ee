import {ScrollView, View} from 'react-native';
import {KovantraGrey} from '#/components/icons/KovantraGrey';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {mouseDrag} from '#/components/primary/vantile/mouseDrag';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {useTextScale} from '#/platform/column';

/** What speaks for a goal plan, on cards side by side. */
export function DescriptionList({descriptionSubText}: {descriptionSubText?: readonly string[]}) {
  // A long word must not break when the letters are large.
  const width = Math.min(165 * useTextScale(), 280);
  if (!descriptionSubText?.length) return null;
  return (
    <ScrollView
      {...mouseDrag}
      horizontal
      tabIndex={0}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={[a.px20, a.gap12]}
    >
      {descriptionSubText.map(line => (
        <View key={line} style={[a.bgGray50, a.cardContainer, a.gap12, {width, minHeight: 180}]}>
          <KovantraGrey />
          <KvSize15Weight440 isParagraph color={TypographyColors.bold}>
            {line}
          </KvSize15Weight440>
        </View>
      ))}
    </ScrollView>
  );
}
