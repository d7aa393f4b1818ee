import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';

type Props = {picture: ReactNode; title: string; description: string};

/** Fills a page that has nothing to list. */
export const EmptyState = ({picture, title, description}: Props) => (
  <View
    style={[
      atomicStyles.flexGrowOne,
      atomicStyles.alignItemsCenter,
      atomicStyles.justifyContentCenter,
      atomicStyles.gap8,
      atomicStyles.px32,
      atomicStyles.pb48,
    ]}
  >
    <View style={atomicStyles.mb12}>{picture}</View>
    <KvSize15Weight520 isParagraph textAlign="center">
      {title}
    </KvSize15Weight520>
    <KvSize15Weight440 isParagraph textAlign="center" color={TypographyColors.weak}>
      {description}
    </KvSize15Weight440>
  </View>
);
