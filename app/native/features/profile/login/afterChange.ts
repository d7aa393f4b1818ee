import type {StackNavigationProp} from '@react-navigation/stack';
import {withLoader} from '#/components/overlay/useLoader';
import {PHONE} from '#/domain/accountConstants';
import {isMultiInvestorAccount} from '#/domain/members';
import {fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import {userActions} from '#/features/portfolio/user/userSlice';
import {Authenticator} from '#/services/authenticator';
import {KovaStore, KovaStoreGetAsync} from '#/services/kovaStore';
import {storeTokenInMemory} from '#/services/loginSession';
import {quietly} from '#/services/quietly';
import {guardPerson, type IsCurrent} from '#/state/guard';
import type {Routes} from '#/state/routes';
import {dispatch, getState} from '#/state/store';
import {getActiveMobile, getFolioListByMemberId} from '../changeRequests/account';
import {expireNft} from '../changeRequests/api';
import type {NftRecord} from '../changeRequests/records';
import {getNftDetails} from '../changeRequests/states';

// What follows once the service has taken the login's new contact

type Done = {navigation: StackNavigationProp<Routes>; successText: string; isCurrent: IsCurrent};

/** The profile's page, which lies beneath, reloads the profile and shows the text. */
const announce = (text: string) => dispatch(userActions.setUserUpdateToastMessage(text));

function backToProfile({navigation, successText, isCurrent}: Done) {
  announce(successText);
  if (isCurrent()) navigation.navigate('personal_info');
}

async function renewTokens() {
  const {long_lived_token} = await KovaStoreGetAsync();
  return (await new Authenticator().refreshAllTokens({long_lived_token})).data?.[0]?.attributes;
}

/** The device's own token names the old address, and is renewed too. */
export function afterEmailChange(done: Done) {
  const isSamePerson = guardPerson();
  withLoader(renewTokens().catch(() => undefined)).then(tokens => {
    if (!isSamePerson()) return;
    if (!tokens) return done.navigation.navigate('authentication', {isSignup: false, is_logged_in: false});
    KovaStore.update({long_lived_token: tokens.long_lived_token}).catch(() => {});
    storeTokenInMemory(tokens);
  });
  backToProfile(done);
}

type NewNumber = {number: string; isForFolios: boolean; requests: readonly NftRecord[]};

export function afterNumberChange(done: Done, change: NewNumber) {
  const isSamePerson = guardPerson();
  // The login's number is changed whatever fails from here on.
  const stay = () => isSamePerson() && backToProfile(done);
  return withLoader(carryToFolios(done, change)).then(isCarried => isCarried || stay(), stay);
}

/** Leads on to where the folios get the number too. Resolves with whether it did. */
async function carryToFolios(
  {navigation, successText, isCurrent}: Done,
  {number, isForFolios, requests}: NewNumber,
) {
  const unfinished = getNftDetails(PHONE, requests);
  let isStillOpen = false;
  if (unfinished)
    await quietly(() => expireNft({nft_id: unfinished.id, data: {}})).catch(() => {
      isStillOpen = true;
    });

  const {user, uds} = getState();
  const memberId = user.activeMember?.id ?? '';
  if (!isCurrent() || !isForFolios || !getFolioListByMemberId(memberId, uds.investmentList).length)
    return false;

  if (isMultiInvestorAccount()) {
    await quietly(() => fetchUserDetails(dispatch, user.leadID, {userProfile: true})).catch(() => {});
    if (isCurrent()) navigation.navigate('accounts', {showModal: true});
    return true;
  }

  const account = user.productAccountDetailsResponse[user.activeMember?.product_accounts?.[0]?.id ?? ''];
  announce(successText);
  // In this screen's place: its code is used up.
  navigation.replace('nft_change', {
    memberId,
    nftDetails: unfinished,
    contact: getActiveMobile(account?.contacts).mobileNumber,
    nftType: PHONE,
    flow: 'profile',
    newContact: number,
    shouldExpire: isStillOpen,
  });
  return true;
}
