import {useFocusEffect, useNavigation} from '@react-navigation/native';
import {Image, type ImageSourcePropType, StyleSheet, View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {type ButtonAction, KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {OverRiddenBackButton} from '#/components/primary/vantile/buttons/OverRiddenBackButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvHeader} from '#/components/primary/vantile/layout/KvHeader';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {useDeviceBackHandler} from '#/components/useStepBack';
import {LoginScreenHeading} from '#/services/loginSession';
import {navigateToHome} from '../afterLogin';
import {CloseIcon} from './CloseIcon';

type Props = {title: string; text: string; picture: ImageSourcePropType; buttonActions: ButtonAction[]};

/** What the app offers once after a login; the cross leads on without an answer. */
export function Offer({title, text, picture, buttonActions}: Props) {
  const navigation = useNavigation();
  // The back key must not lead to the one-time password that was just used.
  useFocusEffect(useDeviceBackHandler(() => navigateToHome(navigation)));
  return (
    <AppLayout
      screenHeading={LoginScreenHeading}
      title={title}
      customNavigationOptions={header}
      footerSection={<KvFooterButton alignment="column" buttonActions={buttonActions} />}
    >
      <View style={atomicStyles.px8}>
        <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
          {text}
        </KvSize15Weight440>
      </View>
      <View style={[atomicStyles.alignCenter, styles.room]}>
        <Image source={picture} resizeMode="contain" style={styles.picture} />
      </View>
    </AppLayout>
  );
}

const header = {
  headerBackground: () => <KvHeader variant="kvLight" />,
  headerLeft: () => <CloseButton />,
  gestureEnabled: false,
};

function CloseButton() {
  const navigation = useNavigation();
  return (
    <OverRiddenBackButton
      label="Close"
      icon={<CloseIcon fill={baseColors.gray_500} />}
      isCustomBackEnabled
      navigateToCustomBack={() => navigateToHome(navigation)}
    />
  );
}

const styles = StyleSheet.create({
  room: {minHeight: 150},
  picture: {width: 260, flex: 1, maxHeight: 260},
});
