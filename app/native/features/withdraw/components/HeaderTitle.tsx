import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize14Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';

/** A header's title in two lines. Its height is fixed, and there are buttons at both sides. */
export function HeaderTitle({heading, subTitle}: {heading: string; subTitle?: string}) {
  return (
    <View accessible role="heading" style={atomicStyles.alignItemsCenter}>
      <KvSize16Weight520 keepsSize isParagraph truncate={1}>
        {heading}
      </KvSize16Weight520>
      {!!subTitle && (
        <KvSize14Weight440 keepsSize color={TypographyColors.weak} isParagraph truncate={1}>
          {subTitle}
        </KvSize14Weight440>
      )}
    </View>
  );
}
