import {KvTag} from '#/components/primary/vantile/choices/KvTag';
import {KvSize14Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {getAccountTypeByMemberId} from '#/domain/members';
import {useAppSelector} from '#/state/store';

type Props = {
  memberId?: string | null;
  /** Needed where the member may have several accounts. */
  accountId?: string;
  /** A text in parentheses in place of the tag. */
  noTag?: boolean;
  /** "Profile" names everything that is known of the account. */
  route?: string;
};

/** Tells which of a member's accounts it is: NRO, NRE, joint. */
export function AccountBadge({memberId, accountId, noTag = false, route = ''}: Props) {
  const label = useAppSelector(() => getAccountTypeByMemberId(memberId, route, accountId));
  if (!label) return null;
  if (noTag) return <KvSize14Weight440 color={TypographyColors.weak}>{`(${label})`}</KvSize14Weight440>;
  return (
    <KvTag variant="light" disabled shouldTransform={false}>
      {label}
    </KvTag>
  );
}
