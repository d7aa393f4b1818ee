import type {ReactNode} from 'react';
import {View} from 'react-native';
import {KovantraAvatar} from '#/components/icons/KovantraAvatar';
import {atomicStyles} from '../atomicStyles';
import type {ButtonVariants} from '../buttons/buttonVariants';
import {KvButton} from '../buttons/KvButton';
import {KvDividerHorizontal} from '../layout/KvDividerHorizontal';
import {KvSize15Weight440, KvSize16Weight520, TypographyColors} from '../typography';

type Look = {titleColor?: string; descriptionColor?: string; buttonVariant?: ButtonVariants};

type Props = {
  /** Shows the brand's avatar above the text. */
  isKovantra?: boolean;
  title?: string;
  /** A text stands under the title; anything else takes the place of both. */
  description?: ReactNode;
  ctaTxt?: string;
  ctaClick?: () => void;
  /** The button's test id. */
  testID?: string;
  /** Replaces the usual look as a whole. */
  customStyles?: Look;
};

const usual: Look = {
  titleColor: TypographyColors.high_contrast,
  descriptionColor: TypographyColors.weak,
  buttonVariant: 'tertiary',
};

/** A prompt with one action. */
export const InstrumentCard = ({
  isKovantra = false,
  title,
  description,
  ctaTxt,
  ctaClick,
  testID,
  customStyles = usual,
}: Props) => (
  <View style={[atomicStyles.bgWhite, atomicStyles.br14]}>
    <View style={[atomicStyles.px16, atomicStyles.pt16]}>
      {isKovantra && (
        <View testID="icon-kovantra-avatar" style={atomicStyles.mb20}>
          <KovantraAvatar />
        </View>
      )}
      {typeof description === 'string' ? (
        <>
          {title ? (
            <View style={atomicStyles.mb10}>
              <KvSize16Weight520 color={customStyles.titleColor} isParagraph>
                {title}
              </KvSize16Weight520>
            </View>
          ) : null}
          <View style={atomicStyles.mb16}>
            <KvSize15Weight440 color={customStyles.descriptionColor} isParagraph>
              {description}
            </KvSize15Weight440>
          </View>
        </>
      ) : (
        description
      )}
    </View>
    <KvDividerHorizontal />
    <KvButton variant={customStyles.buttonVariant} testID={testID} onPress={ctaClick}>
      {ctaTxt}
    </KvButton>
  </View>
);
