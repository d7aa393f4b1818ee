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
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {Card} from '#/components/primary/vantile/cards/Card';
import {
  KvSize14Weight520,
  KvSize15Weight460,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';

type Props = {
  title: string;
  description: string;
  illustration: ImageSourcePropType;
  imageStyle?: StyleProp<ImageStyle>;
  progressBar?: ReactNode;
  ctaLabel: string;
  ctaNavigation: () => void;
  /** Shows the label as plain text instead of a button. */
  hideCTA?: boolean;
  /** For the first button. */
  testID?: string;
  secondaryCTALabel: string;
  secondaryCTANavigation: () => void;
  cardStyle?: StyleProp<ViewStyle>;
};

/** Shows the progress of a task with several steps, and leads to the next one. */
export const ProgressBarCard = ({
  title,
  description,
  illustration,
  imageStyle,
  progressBar,
  ctaLabel,
  ctaNavigation,
  hideCTA = false,
  testID,
  secondaryCTALabel,
  secondaryCTANavigation,
  cardStyle,
}: Props) => (
  <Card noPadding style={cardStyle}>
    <View style={styles.content}>
      <Image source={illustration} resizeMode="contain" style={[styles.picture, imageStyle]} />
      <KvSize20Weight600 textAlign="center">{title}</KvSize20Weight600>
      {progressBar}
      <KvSize15Weight460 isParagraph textAlign="center" color={TypographyColors.weak}>
        {description}
      </KvSize15Weight460>
      <View style={atomicStyles.gap8}>
        {hideCTA ? (
          <KvSize14Weight520 isParagraph textAlign="center">
            {ctaLabel}
          </KvSize14Weight520>
        ) : (
          <KvButton variant="tertiaryLight" testID={testID} onPress={ctaNavigation}>
            {ctaLabel}
          </KvButton>
        )}
        <KvButton variant="tertiaryWhite" onPress={secondaryCTANavigation}>
          {secondaryCTALabel}
        </KvButton>
      </View>
    </View>
  </Card>
);

const styles = StyleSheet.create({
  content: {gap: 16, paddingTop: 24, paddingHorizontal: 16, paddingBottom: 8},
  picture: {alignSelf: 'center'},
});
