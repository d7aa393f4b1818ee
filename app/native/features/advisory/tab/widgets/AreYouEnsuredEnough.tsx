import {Image, StyleSheet, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {openUrl} from '#/platform/links';
import {INSURANCE_CHECK_LINK} from '../insuranceCheck';
import {WHITE_CARD, WidgetFrame, type WidgetProps} from '../parts/WidgetFrame';

export const AreYouEnsuredEnough = (props: WidgetProps) => (
  <WidgetFrame {...props} testID="advisory-are-you-ensured-enough-spot" title="Are you insured enough?">
    <View style={WHITE_CARD}>
      <View style={[a.alignItemsCenter, a.gap16, a.pa20]}>
        <Image source={imageAssets.insuredEnough} resizeMode="contain" style={styles.picture} />
        <KvSize15Weight440 isParagraph textAlign="center" color={TypographyColors.weak}>
          Find out if your health insurance has sufficient coverage to help you.
        </KvSize15Weight440>
      </View>
      <KvDividerHorizontal dividerColor={baseColors.gray_200} />
      <KvButton
        variant="tertiaryWhite"
        testID="are-you-ensured-enough"
        additionalStyles={[a.mt5, a.mb4]}
        onPress={() => openUrl(INSURANCE_CHECK_LINK).catch(() => {})}
      >
        Check now
      </KvButton>
    </View>
  </WidgetFrame>
);

const styles = StyleSheet.create({picture: {width: 176, height: 107}});
