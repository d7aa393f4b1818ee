import type {ReactNode} from 'react';
import {FailedLoad} from '#/components/FailedLoad';
import {GoHome} from '#/components/GoHome';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {Skeleton} from '#/components/Skeleton';
import type {Member, StoredAccountDetails} from '#/features/portfolio/user/userRecords';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {useRead} from '#/state/store';
import type {AccountParams, NftFormParams} from '../params';
import {obstacleTo} from './obstacles';
import type {NftType} from './records';
import {useAccountToChange} from './useAccountToChange';
import {useMemberAccount} from './useMemberAccount';

export type AccountOfMember = {member: Member; account: StoredAccountDetails};

type Form = {
  title: string;
  /** Applies the overview's rules on who may file this change, as a link can open the form without the overview. */
  checkedAs?: NftType;
  children: (whose: AccountOfMember) => ReactNode;
};

/** Shows a form once the account that it changes is known. */
export function WithAccount({params, ...form}: Form & {params?: AccountParams}) {
  const {member, accountId} = useMemberAccount(params);
  if (!member || !accountId) return <GoHome />;
  // Opened again for somebody else, it must not file for them what was typed for the first.
  return <Loading key={accountId} member={member} accountId={accountId} {...form} />;
}

function Loading({
  member,
  accountId,
  title,
  checkedAs,
  children,
}: Form & {member: Member; accountId: string}) {
  const {account, isLoading, retry} = useAccountToChange(accountId);
  const isBarred = useRead(() => !!account && !!checkedAs && !!obstacleTo(checkedAs, account));
  if (isBarred) return <ToOverview memberId={member.id} accountId={accountId} barred={checkedAs} />;
  if (account) return children({member, account});
  return (
    <AppLayout title={title}>
      {isLoading ? <Skeleton height={240} radius={14} /> : <FailedLoad what="your account" onRetry={retry} />}
    </AppLayout>
  );
}

function ToOverview(params: NftFormParams) {
  const navigation = useStackNavigation();
  useOnMount(() => navigation.popTo('nft_form', params));
  return null;
}
