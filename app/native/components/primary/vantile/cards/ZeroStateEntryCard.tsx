import type {ReactNode} from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import {atomicStyles} from '../atomicStyles';
import {KvButton} from '../buttons/KvButton';
import {KvDividerHorizontal} from '../layout/KvDividerHorizontal';
import {KvSize15Weight440, KvSize16Weight520, TypographyColors} from '../typography';
import {Card} from './Card';

type Props = {
  title?: string;
  description?: string;
  /** The button's label. */
  ctaLabel?: string;
  /** Called by the button. */
  ctaNavigation?: () => void;
  illustration?: ImageSourcePropType;
  imageStyle?: StyleProp<ImageStyle>;
  /** Stands under the picture. */
  tag?: ReactNode;
  /** The button's test id. */
  testID?: string;
  cardStyle?: StyleProp<ViewStyle>;
  hideCTA?: boolean;
  /** As wide and as high as the cards beside it. */
  sharesRow?: boolean;
};

/** Invites to begin something that isn't set up yet. */
export const ZeroStateEntryCard = ({
  title,
  description,
  ctaLabel,
  ctaNavigation,
  illustration,
  imageStyle,
  tag,
  testID = '',
  cardStyle,
  hideCTA = false,
  sharesRow = false,
}: Props) => (
  <Card noPadding sharesRow={sharesRow} style={cardStyle}>
    <View style={[atomicStyles.pa16, atomicStyles.alignItemsCenter, atomicStyles.flexGrowOne]}>
      <Image source={illustration} resizeMode="contain" style={imageStyle} />
      {tag}
      <View style={atomicStyles.mt16}>
        <KvSize16Weight520 textAlign="center" isParagraph>
          {title}
        </KvSize16Weight520>
      </View>
      <View style={atomicStyles.mt10}>
        <KvSize15Weight440 textAlign="center" color={TypographyColors.weak} isParagraph>
          {description}
        </KvSize15Weight440>
      </View>
    </View>
    {!hideCTA && (
      <>
        <KvDividerHorizontal />
        <KvButton variant="tertiary" testID={testID} onPress={ctaNavigation}>
          {ctaLabel}
        </KvButton>
      </>
    )}
  </Card>
);
