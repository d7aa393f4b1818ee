import {useNavigation} from '@react-navigation/native';
import {useEffect} from 'react';
import {StyleSheet} from 'react-native';
import {GoogleLogo} from '#/components/icons/GoogleLogo';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvSize16Weight520} from '#/components/primary/vantile/typography';
import {googleSignIn} from '#/platform/vendors/googleSignIn';
import {AppConfig} from '#/services/config';
import {signInWithGoogle} from '../googleLogin';
import {usePkcePair} from '../pkce';

export function ContinueWithGoogle() {
  const navigation = useNavigation();
  const pair = usePkcePair();
  useEffect(() => googleSignIn.configure(AppConfig.KV_IOS_GOOGLE_CLIENT_ID), []);
  return (
    <KvPressable
      role="button"
      testID="button-google-login"
      style={styles.button}
      onPress={() => signInWithGoogle(navigation, pair)}
    >
      <GoogleLogo />
      <KvSize16Weight520>Continue with Google</KvSize16Weight520>
    </KvPressable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    height: 44,
    borderRadius: 13,
    backgroundColor: baseColors.white,
  },
});
