import {StyleSheet, View} from 'react-native';
import {KovantraLogoWithoutVuvoreve} from '#/components/icons/KovantraLogoWithoutVuvoreve';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvSize14Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {openUrl} from '#/platform/links';
import {PRIVACY_POLICY_URL} from '#/services/config';
import {
  LOGIN_COMPLIANCE,
  SIGNUP_COMPLIANCE_BEGIN_TEXT,
  SIGNUP_COMPLIANCE_END_TEXT,
} from '#/services/loginSession';

export const LoginCompliance = () => (
  <View style={styles.foot}>
    <KvSize14Weight440 isParagraph color={TypographyColors.low_contrast} textAlign="center">
      {LOGIN_COMPLIANCE}
    </KvSize14Weight440>
  </View>
);

export const SignupCompliance = () => (
  <View style={styles.foot}>
    <KovantraLogoWithoutVuvoreve />
    <View style={[atomicStyles.flexRow, atomicStyles.flexWrap, atomicStyles.mt12]}>
      <Words>{`${SIGNUP_COMPLIANCE_BEGIN_TEXT} `}</Words>
      <KvPressable role="link" testID="privacy-policy-link" onPress={() => openUrl(PRIVACY_POLICY_URL)}>
        <KvSize14Weight440 isParagraph color={TypographyColors.low_contrast} textDecorationLine="underline">
          Privacy Policy
        </KvSize14Weight440>
      </KvPressable>
      <Words>{SIGNUP_COMPLIANCE_END_TEXT}</Words>
    </View>
  </View>
);

/** One by one, so that the sentence wraps around its link. */
const Words = ({children}: {children: string}) =>
  children.split(/(?<= )/).map((word, place) => (
    <KvSize14Weight440 key={place} isParagraph color={TypographyColors.low_contrast}>
      {word}
    </KvSize14Weight440>
  ));

const styles = StyleSheet.create({foot: {paddingHorizontal: 8, paddingBottom: 4}});
