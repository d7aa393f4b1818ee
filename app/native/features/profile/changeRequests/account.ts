import {EMAIL, MOBILE_NUMBER} from '#/domain/accountConstants';
import type {Maybe} from '#/domain/maybe';
import type {BankAccount, Contact, Member} from '#/features/portfolio/user/userRecords';
import {INSTRUMENT_PRODUCT_GROUP, MANAGED_BY} from '#/features/portfolio/wealth/aggregationKeys';
import type {HoldingRow} from '#/features/portfolio/wealth/udsRecords';
import {RESIDENT} from '../constants';
import type {NftFolio} from './records';

// What is registered on an account now

type List<Item> = Maybe<readonly (Item & {status?: Maybe<string>})[]>;

type Address = Partial<
  Record<'address_type' | 'premises' | 'city_name' | 'state_name' | 'pincode', Maybe<string>>
>;

const LONGEST_ADDRESS = 80;

const approved = <Item>(list: List<Item>): Item[] =>
  Array.isArray(list) ? list.filter(({status}) => status === 'approved') : [];

const contactOf = (contacts: List<Contact>, type: string) =>
  approved(contacts).find(({contact_type}) => contact_type === type);

export const getActiveEmail = (contacts: List<Contact>) => contactOf(contacts, EMAIL)?.communication_id;

export function getActiveMobile(contacts: List<Contact>) {
  const mobile = contactOf(contacts, MOBILE_NUMBER);
  return {mobileNumber: mobile?.communication_id ?? '', regionCode: mobile?.region_code ?? ''};
}

export const getActiveBankAccountNumber = (bankAccounts: List<BankAccount>) =>
  approved(bankAccounts)[0]?.masked_account_number ?? '';

/** In one line. */
export function getActiveAddress(addresses: List<Address>) {
  const {premises, city_name, state_name, pincode} =
    approved(addresses).find(({address_type}) => address_type === RESIDENT) ?? {};
  const line = [
    premises && `${premises}, `,
    city_name && `${city_name}, `,
    state_name,
    pincode && ` - ${pincode}`,
  ].join('');
  return line.length > LONGEST_ADDRESS ? `${line.slice(0, LONGEST_ADDRESS - 3)}...` : line;
}

/** The folios that a change applies to: those of the member's funds with us, each once. */
export function getFolioListByMemberId(memberId: string, holdings: readonly HoldingRow[]): NftFolio[] {
  const folios = new Map<string, NftFolio>();
  for (const {member_id, product_group, managed_by, issuer_id, instrument_account_number} of holdings) {
    const isOurs =
      product_group === INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS && managed_by === MANAGED_BY.KOVANTRA;
    const folio_number = instrument_account_number ?? '';
    if (member_id === memberId && isOurs && issuer_id && !folios.has(folio_number))
      folios.set(folio_number, {amc_code: issuer_id, folio_number});
  }
  return [...folios.values()];
}

/** A request names no account, only folios: those of the member's other accounts must stay as they are. */
export function foliosOfAccount(member: Member, accountId: string, holdings: readonly HoldingRow[]) {
  const isElsewhere = ({product_account_id}: HoldingRow) =>
    product_account_id !== accountId && member.product_accounts?.some(({id}) => id === product_account_id);
  return getFolioListByMemberId(
    member.id,
    holdings.filter(holding => !isElsewhere(holding)),
  );
}
