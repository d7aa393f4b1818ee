import {useLayoutEffect} from 'react';
import {GoHome} from '#/components/GoHome';
import {Loader} from '#/components/overlay/Loader';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {SContainerView} from '#/components/primary/vantile/layout/SContainerView';
import {KvSize16Weight520} from '#/components/primary/vantile/typography';
import {getUserLeadId} from '#/domain/members';
import {fetchUserActionItems} from '#/features/portfolio/user/loadUserData';
import {callUserDetails} from '#/features/portfolio/user/userActions';
import {WebView} from '#/platform/webView';
import {getTokens} from '#/services/authenticator';
import {AppConfig, WEB_VIEW_FLAG_KEY} from '#/services/config';
import {quietly} from '#/services/quietly';
import {originOf} from '#/services/webPages';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch, useRead} from '#/state/store';
import {useMemberAccount} from '../changeRequests/useMemberAccount';

const OWN_ORIGIN = originOf(AppConfig.HOST_NAME);

const PAGES = [
  {type: 'address', path: 'change_communication_address', title: 'Change Address'},
  {type: 'bank', path: 'change_bank', title: 'Change Bank Account'},
  {type: 'nominee', path: 'change_nominee', title: 'Add or Update Nominee'},
];
const ACCOUNT_PAGE = {path: 'account-info', title: ''};

function sessionScript() {
  const {access_token, refresh_token} = getTokens();
  return Object.entries({
    authAccessToken: access_token,
    authRefreshToken: refresh_token,
    [WEB_VIEW_FLAG_KEY]: true,
  })
    .map(([key, value]) => `sessionStorage.setItem(${JSON.stringify(key)}, ${JSON.stringify(value ?? '')});`)
    .join('');
}

/**
 * The service's own web pages for a change. Other sites may run in the same view: they get no token, and what they post is
 * ignored.
 */
export function UpdateNftForm({navigation, route: {params}}: ScreenProps<'update_nft'>) {
  const dispatch = useAppDispatch();
  const {member} = useMemberAccount(params);
  const script = useRead(sessionScript);
  const {path, title} = PAGES.find(({type}) => type === params?.nftType) ?? ACCOUNT_PAGE;
  useLayoutEffect(() => {
    navigation.setOptions({headerTitle: () => <KvSize16Weight520>{title}</KvSize16Weight520>});
  }, [navigation, title]);
  if (!member) return <GoHome />;

  function finish(_text: string, origin: string) {
    if (origin !== OWN_ORIGIN || !navigation.isFocused()) return;
    fetchUserActionItems(dispatch, getUserLeadId());
    quietly(() => dispatch(callUserDetails()));
    navigation.goBack();
  }

  return (
    <SContainerView notchAreabackground={baseColors.white}>
      <WebView
        testID="change-page"
        uri={`${AppConfig.HOST_NAME}/redirect?invest_redirect_path=${path}?investor_id=${member.id}`}
        scriptBefore={script}
        scriptOrigins={[OWN_ORIGIN]}
        onMessage={finish}
        loading={<Loader isLoaderShown />}
      />
    </SContainerView>
  );
}
