import {Image, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles} from '../atomicStyles';
import {KvButton} from '../buttons/KvButton';
import {KvSize15Weight440, KvSize20Weight600, TypographyColors} from '../typography';

type Props = {
  /** Shows the brand's picture above the title. */
  isKovantra?: boolean;
  title?: string;
  description?: string;
  ctaTxt?: string;
  ctaClick?: () => void;
  testID?: string;
  /** The action above the main one. */
  ctaSecondaryText?: string;
  ctaSecondaryClick?: () => void;
  testIDForSecondaryClick?: string;
  /** Makes the upper button the main one. */
  hasMultipleButtons?: boolean;
};

/** What a sheet says once an entry is added or updated. */
export function UpdateOrAddSuccessModal({
  isKovantra = false,
  title,
  description,
  ctaTxt,
  ctaClick,
  testID,
  ctaSecondaryText,
  ctaSecondaryClick,
  testIDForSecondaryClick = 'button-secondary-click',
  hasMultipleButtons = false,
}: Props) {
  const isPair = !!ctaTxt && !!ctaSecondaryText;
  const [upper, lower] = hasMultipleButtons
    ? (['primary', 'tertiary'] as const)
    : (['tertiaryLight', 'tertiaryLight'] as const);
  return (
    <View style={[atomicStyles.bgWhite, atomicStyles.br14, atomicStyles.pa12]}>
      <View style={atomicStyles.ml8}>
        {isKovantra && (
          <View style={atomicStyles.mb20}>
            <Image source={imageAssets.flyingActiveImage} />
          </View>
        )}
        <KvSize20Weight600 isParagraph>{title}</KvSize20Weight600>
        <View style={[atomicStyles.mt6, atomicStyles.mb24]}>
          <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
            {description}
          </KvSize15Weight440>
        </View>
      </View>
      {ctaSecondaryText ? (
        <View style={atomicStyles.mb12}>
          <KvButton
            variant={isPair ? upper : 'primary'}
            testID={testIDForSecondaryClick}
            onPress={ctaSecondaryClick}
          >
            {ctaSecondaryText}
          </KvButton>
        </View>
      ) : null}
      {ctaTxt ? (
        <KvButton variant={isPair ? lower : 'primary'} testID={testID} onPress={ctaClick}>
          {ctaTxt}
        </KvButton>
      ) : null}
    </View>
  );
}
