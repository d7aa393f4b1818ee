import {useEffect, useEffectEvent, useState} from 'react';
import {FailedLoad} from '#/components/FailedLoad';
import {GoHome} from '#/components/GoHome';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';
import {useSuccessToast} from '#/components/primary/vantile/sheets/useSuccessToast';
import {Skeleton} from '#/components/Skeleton';
import {useStepBack} from '#/components/useStepBack';
import {ADDRESS, BANK_ACCOUNT, NOMINEE, PHONE} from '#/domain/accountConstants';
import {getAllMembersSelector, getMemberById} from '#/domain/members';
import {getApprovedNominees} from '#/features/offerings/gates';
import type {Member} from '#/features/portfolio/user/userRecords';
import {userActions} from '#/features/portfolio/user/userSlice';
import {callPickList} from '#/features/registration/slice';
import {IS_PRODUCTION} from '#/services/config';
import {quietly} from '#/services/quietly';
import {useStackNavigation} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {dispatch, getState, useAppSelector} from '#/state/store';
import {getActiveEmail, getActiveMobile} from '../changeRequests/account';
import {obstacleTo} from '../changeRequests/obstacles';
import type {NftRecord, NftType} from '../changeRequests/records';
import {getNftDetails, getNftProgressId, isNftInProgress} from '../changeRequests/states';
import {useMemberAccount} from '../changeRequests/useMemberAccount';
import {profileEvents} from '../events';
import {BankSheet} from '../overview/BankSheet';
import {Records} from '../overview/Records';
import {SupportSheet} from '../overview/SupportSheet';
import {useChangeRequests} from '../overview/useChangeRequests';
import type {NftFormParams} from '../params';
import {decodeNextParams} from '../routeValues';

const {nft} = profileEvents;

const PAGE_VIEWS: Partial<Record<NftType, () => void>> = {
  bank_account: () => nft.onBankChangeClick('Change Bank PV', {}),
  address: () => nft.onAddressChangeClick('Change Address PV', {}),
  nominee: () => nft.onNomineeUpdateClick('Change Nominee PV', {}),
};

/** The records of a member's account, and the way to change each. */
export function NftForm({route: {params}}: ScreenProps<'nft_form'>) {
  const memberId = useAppSelector(
    state => (getMemberById(getAllMembersSelector(state), params?.memberId) ?? state.user.activeMember)?.id,
  );
  const {member, accountId} = useMemberAccount({memberId, accountId: params?.accountId});
  if (!member || !accountId) return <GoHome />;
  return <Overview key={accountId} member={member} accountId={accountId} params={params} />;
}

function Overview({member, accountId, params}: {member: Member; accountId: string; params?: NftFormParams}) {
  const {nextRoute, nextParams, flow, source, barred} = params ?? {};
  const navigation = useStackNavigation();
  const showSuccess = useSuccessToast();
  const account = useAppSelector(({user}) => user.productAccountDetailsResponse[accountId]);
  const {known, hasEnded, load, refresh} = useChangeRequests(member.id, accountId);
  const [isBankSheetOpen, setBankSheetOpen] = useState(false);
  const [isSupportSheetOpen, setSupportSheetOpen] = useState(false);

  // A link's "true" is a text: only a form's word says that something was filed.
  const isFiled = [
    params?.isNftRequested,
    params?.isAddressChangeNftRequested,
    params?.isBankAccountNftRequested,
  ].includes(true);
  useStepBack({onBack: isFiled ? () => navigation.navigate('accounts') : undefined});

  const goOn = () =>
    nextRoute && navigation.navigate(...([nextRoute, decodeNextParams(nextParams)] as never));

  // Read when asked: a link gets here before the loaded account is drawn.
  const accountNow = () => getState().user.productAccountDetailsResponse[accountId];

  /** Shows why this change can't be filed here. Returns whether there is a reason. */
  function showObstacle(type: NftType) {
    const obstacle = obstacleTo(type, accountNow());
    if (obstacle === 'support') setSupportSheetOpen(true);
    if (obstacle === 'inactive')
      KvAlert({
        title: '',
        message: `You cannot add or change the ${type.replace('_', ' ')} until your account has been activated.`,
        acceptText: 'Close',
      });
    return obstacle !== undefined;
  }

  function change(type: NftType, requests: readonly NftRecord[]) {
    const contacts = accountNow()?.contacts;
    const whose = {memberId: member.id, accountId, nftType: type};
    setBankSheetOpen(false);
    PAGE_VIEWS[type]?.();
    if (showObstacle(type)) return;

    if (isNftInProgress(type, requests)) refresh(getNftProgressId(type, requests));
    else if (type === BANK_ACCOUNT) navigation.navigate('update_bank_nft', whose);
    else if (type === ADDRESS) navigation.navigate('update_address_nft', whose);
    else if (navigation.isFocused()) {
      navigation.pop();
      navigation.navigate('nft_change', {
        ...whose,
        nftDetails: getNftDetails(type, requests),
        contact: type === PHONE ? getActiveMobile(contacts).mobileNumber : getActiveEmail(contacts),
        shouldExpire: true,
        isEditView: getApprovedNominees(accountId).length > 0,
        nextRoute,
        nextParams,
        flow,
      });
    }
  }

  const arrive = useEffectEvent((_given?: NftFormParams) => {
    dispatch(userActions.setActiveMember(member));
    // The forms load what is still missing then.
    quietly(() => dispatch(callPickList()));
    load().then(requests => {
      if (!requests || !navigation.isFocused()) return;
      if (barred) showObstacle(barred);
      else if (source === 'link') change(NOMINEE, requests);
    });
    if (!isFiled) return;
    showSuccess('Update Initiated');
    goOn();
  });
  // Each return from a form brings parameters of its own.
  useEffect(() => arrive(params), [params]);

  return (
    <AppLayout title="Kovantra Account" keyboardAvoidingView>
      {known && account ? (
        <>
          <Records
            member={member}
            account={account}
            requests={known.requests}
            onAction={type => (type === BANK_ACCOUNT ? setBankSheetOpen(true) : change(type, known.requests))}
          />
          <BankSheet
            open={isBankSheetOpen}
            onClose={() => setBankSheetOpen(false)}
            account={account}
            hasMandate={known.hasMandate}
            onChangeBank={() => change(BANK_ACCOUNT, known.requests)}
          />
        </>
      ) : (
        <Missing hasFailed={hasEnded && !known} onRetry={load} />
      )}
      {!IS_PRODUCTION && <KvButton onPress={goOn}>Proceed to Invest</KvButton>}
      <SupportSheet open={isSupportSheetOpen} onDismiss={() => setSupportSheetOpen(false)} />
    </AppLayout>
  );
}

const Missing = ({hasFailed, onRetry}: {hasFailed: boolean; onRetry: () => void}) =>
  hasFailed ? <FailedLoad what="your account" onRetry={onRetry} /> : <Skeleton height={240} radius={14} />;
