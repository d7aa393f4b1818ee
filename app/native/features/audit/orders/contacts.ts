import {ProductAccountStatus} from '#/domain/accountConstants';
import {PRODUCTS} from '#/domain/investConstants';
import {getMemberDetailById} from '#/domain/members';
import {getAlternateAccountForMember} from '#/features/offerings/alternateAccount';
import {communicationDetailsJsonApi} from '#/features/withdraw/api';
import {getState} from '#/state/store';
import {exitFundsOf} from '../figures';
import type {AuditExitFund, RebalanceInfo} from '../records';
import {getCommunicationDetailsForInvest, getEcasMailforExternalFunds, type StatementContact} from './api';

export type CommunicationDetails = {email: string; mobile: string};

/** The contacts to which the one-time passwords for the purchase and for the sale can be sent. */
export type OrderContacts = {invest: CommunicationDetails; withdraw: CommunicationDetails};

const pairOf = (email?: string | null, mobile?: string | null) => ({
  email: email ?? '',
  mobile: mobile ?? '',
});
const canBeReached = ({email, mobile}: CommunicationDetails) => !!(email || mobile);

/** The e-mail address whose folios hold most of the money, with its mobile number. */
export function getCommunicationDetailsFromCasDetails(
  items: StatementContact[],
  exitFunds: Pick<AuditExitFund, 'folioNumber' | 'fundCode' | 'exitAmount'>[],
) {
  let best = {email: '', amount: 0, mobile_number: ''};
  const totals = new Map<string, number>();
  for (const item of items) {
    const fund = exitFunds.find(
      one => one.folioNumber === item.folio_number && one.fundCode === item.fund_code,
    );
    if (!fund) continue;
    const email = item.email ?? '';
    const amount = (totals.get(email) ?? 0) + fund.exitAmount;
    totals.set(email, amount);
    if (amount > best.amount) best = {email, amount, mobile_number: item.mobile_number ?? ''};
  }
  return best;
}

export async function loadPlatformContacts(account: RebalanceInfo): Promise<OrderContacts | undefined> {
  const {investorId, productAccountId} = account;
  const funds_details = exitFundsOf(account).map(({folioNumber, fundId, fundUUID}) => ({
    folio_number: folioNumber,
    fund_scheme_id: fundId,
    fund_uuid: fundUUID?.toString(),
  }));
  const [registered, own] = await Promise.all([
    communicationDetailsJsonApi({investor_id: investorId, funds_details}),
    getCommunicationDetailsForInvest(
      getAlternateAccountForMember(investorId, productAccountId).productAccountId ?? '',
    ),
  ]);
  const invest = pairOf(own.data.email, own.data.mobile);
  const withdraw = pairOf(registered.data.rta_registered_email, registered.data.rta_registered_phone_number);
  return canBeReached(invest) && canBeReached(withdraw) ? {invest, withdraw} : undefined;
}

export async function loadOutsideContacts(account: RebalanceInfo): Promise<OrderContacts | undefined> {
  const investing = getMemberDetailById(getState(), account.investorId)?.product_accounts?.find(
    ({status, product_type}) => status === ProductAccountStatus.active && product_type === PRODUCTS.MF,
  );
  if (!investing) return undefined;
  const own = await getCommunicationDetailsForInvest(investing.id);
  const funds = exitFundsOf(account);
  const stated = getCommunicationDetailsFromCasDetails(await getEcasMailforExternalFunds(funds), funds);
  const invest = pairOf(own.data.email, own.data.mobile);
  const withdraw = pairOf(stated.email, stated.mobile_number);
  // If one of them has no contact at all, the investor would have nothing to choose from.
  return canBeReached(invest) && canBeReached(withdraw) ? {invest, withdraw} : undefined;
}
