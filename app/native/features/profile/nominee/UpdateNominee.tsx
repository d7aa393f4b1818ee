import {useState} from 'react';
import {FailedLoad} from '#/components/FailedLoad';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {AlertDiscardChanges} from '#/components/primary/vantile/sheets/AlertDiscardChanges';
import {Skeleton} from '#/components/Skeleton';
import {useStepBack} from '#/components/useStepBack';
import {INVEST} from '#/domain/accountConstants';
import {getApprovedNominees} from '#/features/offerings/gates';
import type {Member} from '#/features/portfolio/user/userRecords';
import {MAX_NOMINEE_DECLARE, MIN_NOMINEE_DECLARE} from '#/features/registration/constants';
import {useStackNavigation} from '#/state/hooks';
import {useRead} from '#/state/store';
import {getActiveEmail} from '../changeRequests/account';
import type {NomineeChangeRecord} from '../changeRequests/records';
import {SHARE_PERCENTAGE} from '../constants';
import type {NftChangeParams} from '../params';
import {blankEntry, formatNomineeList, type NomineeFormEntry, recordOf} from './entry';
import {NomineeCode} from './NomineeCode';
import {NomineeForm} from './NomineeForm';
import {NomineeShares} from './NomineeShares';
import {useAccountToChange} from './useAccountToChange';
import {useNomineeRequest} from './useNomineeRequest';

type Props = {member: Member; accountId: string; params: NftChangeParams};

/** Replaces an account's nominees: one form for each, their shares, and outside an order a one-time password. */
export function UpdateNominee(props: Props) {
  const {account, isLoading, retry} = useAccountToChange(props.accountId);
  if (account) return <NomineeChange {...props} email={getActiveEmail(account.contacts)} />;
  return (
    <AppLayout title="Nominee Details">
      {isLoading ? <Skeleton height={240} radius={14} /> : <FailedLoad what="your account" onRetry={retry} />}
    </AppLayout>
  );
}

function NomineeChange({member, accountId, params, email}: Props & {email?: string}) {
  const {flow, nftDetails} = params;
  const navigation = useStackNavigation();

  // As they were when the form opened: saving reloads them. Whatever the caller knew, none is dropped unseen.
  const registered = useRead(() => getApprovedNominees(accountId));
  const [approved] = useState(() => formatNomineeList(registered));
  const [stored, setStored] = useState<NomineeChangeRecord[]>([]);
  const [isSharing, setIsSharing] = useState(false);
  const {save, isSaving, submittedId} = useNomineeRequest({member, email, flow, nftDetails, onSaved: goOn});

  function toOverview(isNftRequested: boolean) {
    navigation.pop();
    navigation.navigate('nft_form', {isNftRequested});
  }

  function goOn() {
    const {nextRoute, nextParams, shouldGoToPreviousScreen} = params;
    if (nextRoute) {
      // The way back from there leads to the order, not to a form that is filed.
      navigation.pop();
      navigation.navigate(...([nextRoute, decode(nextParams)] as never));
    } else if (shouldGoToPreviousScreen) navigation.goBack();
    else navigation.navigate('home', {screen: 'home_tab', params: {toastMessage: 'Successfully updated'}});
  }

  useStepBack({
    onBack:
      flow === INVEST ? undefined : () => AlertDiscardChanges().then(isSure => isSure && toOverview(false)),
  });

  // The first nominee's switch holds for all that follow.
  const listWith = (entry: NomineeFormEntry) => [
    ...stored,
    recordOf(entry, Boolean(stored[0]?.nominee_in_soa)),
  ];

  function finish(entry: NomineeFormEntry) {
    const list = listWith(entry);
    if (list.length === MIN_NOMINEE_DECLARE)
      save(list.map(only => ({...only, percentage: SHARE_PERCENTAGE})));
    else {
      setStored(list);
      setIsSharing(true);
    }
  }

  if (submittedId)
    return <NomineeCode requestId={submittedId} email={email} onConfirmed={() => toOverview(true)} />;
  if (isSharing)
    return (
      <NomineeShares nominees={stored} onChange={setStored} isSaving={isSaving} onSave={() => save(stored)} />
    );
  const place = stored.length;
  return (
    <NomineeForm
      key={place}
      initial={approved[place] ?? blankEntry()}
      investorName={member.display_name}
      isFirst={place === 0}
      isEditView={approved.length > 0}
      hasNext={place < approved.length - 1}
      canAdd={place < MAX_NOMINEE_DECLARE - 1}
      isSaving={isSaving}
      onNext={entry => setStored(listWith(entry))}
      onSave={finish}
    />
  );
}

function decode(params = ''): object | undefined {
  try {
    return JSON.parse(decodeURIComponent(params));
  } catch {
    return undefined;
  }
}
