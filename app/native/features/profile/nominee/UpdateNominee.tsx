import {useState} from 'react';
import {useStepBack} from '#/components/useStepBack';
import {INVEST} from '#/domain/accountConstants';
import {getApprovedNominees} from '#/features/offerings/gates';
import {MAX_NOMINEE_DECLARE, MIN_NOMINEE_DECLARE} from '#/features/registration/constants';
import {useStackNavigation} from '#/state/hooks';
import {useRead} from '#/state/store';
import {getActiveEmail} from '../changeRequests/account';
import type {NomineeChangeRecord} from '../changeRequests/records';
import {useOverview} from '../changeRequests/useOverview';
import type {AccountOfMember} from '../changeRequests/WithAccount';
import {SHARE_PERCENTAGE} from '../constants';
import type {NftChangeParams} from '../params';
import {decodeNextParams} from '../routeValues';
import {blankEntry, formatNomineeList, type NomineeFormEntry, recordOf} from './entry';
import {NomineeCode} from './NomineeCode';
import {NomineeForm} from './NomineeForm';
import {NomineeShares} from './NomineeShares';
import {useNomineeRequest} from './useNomineeRequest';

type Props = AccountOfMember & {params: NftChangeParams};

/** Replaces an account's nominees: one form for each, their shares, and a one-time password, but not within the customer's own order. */
export function UpdateNominee({member, account, params}: Props) {
  const {flow, nftDetails} = params;
  const email = getActiveEmail(account.contacts);
  const overview = useOverview({member, account}, 'isNftRequested');
  const navigation = useStackNavigation();

  // The account's nominees as they were when the form opened, since saving reloads them. None of them is dropped unseen.
  const registered = useRead(() => getApprovedNominees(account.id));
  const [approved] = useState(() => formatNomineeList(registered));
  const [stored, setStored] = useState<NomineeChangeRecord[]>([]);
  const [isSharing, setIsSharing] = useState(false);
  const {save, isSaving, submittedId} = useNomineeRequest({
    member,
    accountId: account.id,
    email,
    flow,
    nftDetails,
    onSaved: goOn,
  });

  function goOn() {
    const {nextRoute, nextParams, shouldGoToPreviousScreen} = params;
    if (nextRoute) {
      // The way back from there leads to the order, not to a form that is filed.
      navigation.pop();
      navigation.navigate(...([nextRoute, decodeNextParams(nextParams)] as never));
    } else if (shouldGoToPreviousScreen) navigation.goBack();
    else navigation.navigate('home', {screen: 'home_tab', params: {toastMessage: 'Successfully updated'}});
  }

  useStepBack({onBack: flow === INVEST ? undefined : overview.discard});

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
    return (
      <NomineeCode
        requestId={submittedId}
        email={email}
        onConfirmed={flow === INVEST ? goOn : overview.showFiled}
      />
    );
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
