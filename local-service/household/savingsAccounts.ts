import {newId} from './ids';
import {type Fields, type Household, text} from './model';
import {ownerIn, Refused} from './refused';

const SOURCE = 'bank_account.account_aggregator';
const BALANCE = 84_250;

/** The member whose account is to be linked. The account aggregator asks for consent on their mobile number. */
export function askedMember(household: Household, {id, contact}: {id?: unknown; contact?: Fields} = {}) {
  if (!/^[6-9]\d{9}$/.test(text(contact?.communication_id))) throw new Refused('Enter a valid mobile number');
  return ownerIn(household, {investor_id: id});
}

/** The aggregator finds one account for each member. A second consent doesn't add another. */
export function linkSavingsAccount(household: Household, member: string, today: string) {
  if (household.assets.some(asset => asset.member === member && asset.source === SOURCE)) return;
  household.assets.push({
    id: newId(),
    member,
    group: 'BANK_ACCOUNTS',
    product: 'SAVINGS_AC',
    asset_class: 'DEBT',
    sub_asset_class: 'SAVINGS_AC',
    name: 'Sahyadri Bank',
    issuer_id: 'sahyadri-bank',
    issuer_name: 'Sahyadri Bank',
    source: SOURCE,
    start: today,
    units: 1,
    cost: BALANCE,
    value: BALANCE,
    updated: today,
  });
  household.version++;
}
