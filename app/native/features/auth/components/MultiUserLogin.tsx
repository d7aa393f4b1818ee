import {useNavigation} from '@react-navigation/native';
import {useEffect} from 'react';
import {View} from 'react-native';
import {raiseLoader} from '#/components/overlay/useLoader';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {Authenticator} from '#/services/authenticator';
import {LoginScreenHeading} from '#/services/loginSession';
import type {IsCurrent} from '#/state/guard';
import {useOnePress} from '#/state/useGuard';
import type {Account} from '../answers';
import {authEvents} from '../events';
import {challengeOf, usePkcePair} from '../pkce';
import {signIn} from '../signIn';
import {MultiUserLists} from './MultiUserLists';
import {NavigationCardGroup} from './NavigationCardGroup';

type Props = {
  userList: Account[];
  mobile: string;
  /** The transaction of the one-time password that the number was verified with. */
  verifyOtpTxnId: string;
  loginNextSteps: (hide: () => void) => Promise<void>;
};

/** Asks which of the accounts on a mobile number to open. */
export function MultiUserLogin({userList, mobile, verifyOtpTxnId, loginNextSteps}: Props) {
  const navigation = useNavigation();
  const pair = usePkcePair();
  useEffect(() => authEvents.selectAccount.onLoad('Select Login Account PV'), []);

  function fail() {
    KvAlert({
      title: 'Session expired. Please login.',
      handleAccept() {
        const parent = navigation.getParent();
        if (parent?.canGoBack()) parent.reset({index: 0, routes: [{name: 'app_intro'}]});
      },
    });
  }

  async function enter(user_id: string, lowerLoader: () => void, isCurrent: IsCurrent) {
    const request = {txn_id: verifyOtpTxnId, mobile_number: mobile, user_id, ...challengeOf(pair)};
    const answer = await new Authenticator().getTokenForMobileNumber(request);
    if (!isCurrent()) return lowerLoader();
    const tokens = answer.data?.[0]?.attributes;
    if (!tokens) throw answer;
    await signIn({type: 'mobile-otp', tokens, pair, navigation, finish: () => loginNextSteps(lowerLoader)});
  }

  const [login] = useOnePress((isCurrent, user_id: string) => {
    const lowerLoader = raiseLoader();
    return enter(user_id, lowerLoader, isCurrent).catch(() => {
      lowerLoader();
      fail();
    });
  });

  return (
    <AppLayout screenHeading={LoginScreenHeading} title="Select an account to continue" keyboardAvoidingView>
      <View style={[atomicStyles.px8, atomicStyles.mb24]}>
        <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
          You have multiple accounts linked to the mobile number{' '}
          <KvSize15Weight440 color={TypographyColors.base}>+91 {mobile}</KvSize15Weight440>
        </KvSize15Weight440>
      </View>
      <NavigationCardGroup
        options={userList.map(({attributes}) => ({
          key: attributes.id,
          label: <MultiUserLists user={attributes} />,
        }))}
        onClickHandler={({key}) => login(key)}
      />
    </AppLayout>
  );
}
