import {useLayoutEffect, useState} from 'react';
import {GoHome} from '#/components/GoHome';
import {Loader} from '#/components/overlay/Loader';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {SContainerView} from '#/components/primary/vantile/layout/SContainerView';
import {useStepBack} from '#/components/useStepBack';
import {fetchUserActionItems} from '#/features/portfolio/user/loadUserData';
import {callUserDetails} from '#/features/portfolio/user/userActions';
import {WebView} from '#/platform/webView';
import {quietly} from '#/services/quietly';
import {isServicePage, isWebAddress} from '#/services/webPages';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {consentPageScript} from '../consentPage';
import {reloadWealth} from '../reloadWealth';

/** Opens the page on which a member allows the account aggregator to read their bank accounts. */
export function AddSavingsAccount({route, navigation}: ScreenProps<'add_savings_account'>) {
  const dispatch = useAppDispatch();
  const leadId = useAppSelector(state => state.user.leadID);
  const address = route.params?.redirectionUrl;
  const [script] = useState(() => consentPageScript(String(address)));

  useStepBack({
    left: 'close',
    onBack: () => navigation.popTo('member_screen'),
    onDeviceBack: 'leave',
    canSwipe: true,
  });
  useLayoutEffect(() => navigation.setOptions({title: 'Add Savings Bank Account'}), [navigation]);

  function finish(_text: string, origin: string) {
    if (!isServicePage(origin)) return;
    quietly(() => fetchUserActionItems(dispatch, leadId));
    quietly(() => dispatch(callUserDetails()));
    reloadWealth();
    // If another screen is open above this one, don't go back. The account is linked anyway.
    if (navigation.isFocused()) navigation.goBack();
  }

  if (!isWebAddress(address)) return <GoHome />;
  return (
    <SContainerView notchAreabackground={baseColors.white}>
      <WebView
        testID="consent-page"
        uri={address}
        // The page may still know whoever logged in last on this phone, and their accounts would come under this name.
        isPrivate
        {...script}
        onMessage={finish}
        loading={<Loader isLoaderShown noHeight />}
      />
    </SContainerView>
  );
}
