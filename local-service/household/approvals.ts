import type {Fields, Household} from './model';
import {invest, move, withdraw} from './orders';
import {Refused} from './refused';

type Kind = {path: string; place: (household: Household, order: never, today: string) => unknown};

const withdrawal = {path: '/oms/v5/transactions/withdraw', place: withdraw};
const transfer = {path: '/oms/v5/transactions/switch', place: move};

const KINDS = new Map<unknown, Kind>([
  ['invest', {path: '/advisory/v5/instructions', place: invest}],
  ['withdraw', withdrawal],
  ['swp', withdrawal],
  ['switch', transfer],
  ['stp', transfer],
]);

/** A manager may ask the customer only to approve an order that would be accepted, so it is tried on a copy of the household. */
export function checkApproval(household: Household, request: Fields, today: string) {
  const {type, request_url, request_method, request_params, investor_id} = request;
  const kind = KINDS.get(type);
  if (!kind || request_method !== 'POST' || !String(request_url).endsWith(`/main${kind.path}`))
    throw new Refused('No such kind of order');
  const order = JSON.parse(String(request_params));
  if (order.investor_id !== investor_id) throw new Refused('The order is for another investor');
  kind.place(structuredClone(household), order as never, today);
}
