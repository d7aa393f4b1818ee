import {LeadHome} from '#/components/LeadHome';
import {EMAIL, NOMINEE, PHONE} from '#/domain/accountConstants';
import type {ScreenProps} from '#/state/routes';
import {CONTACT_TITLES, UpdateContact} from '../changeRequests/UpdateContact';
import {WithAccount} from '../changeRequests/WithAccount';
import {UpdateNominee} from '../nominee/UpdateNominee';

/** The form for a change that one-time passwords confirm: of a contact, or of the nominees. */
export function NFTChange({route: {params}}: ScreenProps<'nft_change'>) {
  const type = params?.nftType;
  if (type === NOMINEE)
    return (
      <WithAccount key={type} title="Nominee Details" params={params}>
        {whose => <UpdateNominee {...whose} params={params} />}
      </WithAccount>
    );
  if (type !== PHONE && type !== EMAIL) return <LeadHome />;
  return (
    <WithAccount key={type} title={CONTACT_TITLES[type]} params={params}>
      {whose => <UpdateContact {...whose} type={type} params={params} />}
    </WithAccount>
  );
}
