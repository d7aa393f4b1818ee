import {useNavigation} from '@react-navigation/native';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {
  KvSize14Weight520,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {shouldResumeRegistration} from '#/features/registration/readers';
import {useAppSelector} from '#/state/store';

/** Leads back to a registration that was left unfinished. */
export function CompleteSignup() {
  const navigation = useNavigation();
  const member = useAppSelector(({user}) => user.memberDetails);
  const registrationStatus = member?.product_accounts?.[0]?.registration_status ?? '';
  if (!shouldResumeRegistration(registrationStatus)) return null;
  return (
    <KvPressable
      role="button"
      style={[a.flexRowVerticalCenter, a.gap8, a.bgBlue600, a.cardRadius, a.mx12, a.my8, a.px12, a.py10]}
      onPress={() =>
        navigation.navigate('complete_registration', {
          memberId: member?.id,
          registrationStatus,
          flow: 'complete_signup',
        })
      }
    >
      <View style={a.flexOne}>
        <KvSize14Weight520 isParagraph color={TypographyColors.white}>
          You are just few steps away from opening your account
        </KvSize14Weight520>
      </View>
      <View style={[a.bgWhite, a.br100, a.px12, a.py10]}>
        <KvSize16Weight520 color={TypographyColors.primary}>Continue</KvSize16Weight520>
      </View>
    </KvPressable>
  );
}
