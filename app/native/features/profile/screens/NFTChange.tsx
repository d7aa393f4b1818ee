import {GoHome} from '#/components/GoHome';
import {EMAIL, INVEST, NOMINEE, PHONE} from '#/domain/accountConstants';
import {profiled} from '#/platform/vendors/crashReports';
import type {ScreenProps} from '#/state/routes';
import {CONTACT_TITLES, UpdateContact} from '../changeRequests/UpdateContact';
import {WithAccount} from '../changeRequests/WithAccount';
import {UpdateNominee} from '../nominee/UpdateNominee';

const ContactChange = profiled(UpdateContact);

/** The form for a change that one-time passwords confirm: of a contact, or of the nominees. */
export function NFTChange({route: {params}}: ScreenProps<'nft_change'>) {
  const type = params?.nftType;
  // An order and the login's new number lead here without the overview, whose rules don't hold for them. No link can pose as
  // either.
  const checkedAs = (params?.flow === INVEST && type === NOMINEE) || params?.newContact ? undefined : type;
  if (type === NOMINEE)
    return (
      <WithAccount key={type} title="Nominee Details" checkedAs={checkedAs} params={params}>
        {whose => <UpdateNominee {...whose} params={params} />}
      </WithAccount>
    );
  if (type !== PHONE && type !== EMAIL) return <GoHome />;
  return (
    <WithAccount key={type} title={CONTACT_TITLES[type]} checkedAs={checkedAs} params={params}>
      {whose => <ContactChange {...whose} type={type} params={params} />}
    </WithAccount>
  );
}
