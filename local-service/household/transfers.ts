import {holdingsOf, MUTUAL_FUNDS} from './holdings';
import {type Fields, type Household, memberOf, text} from './model';
import {ownerIn, Refused} from './refused';

type TransferRequest = {
  customer_id?: unknown;
  investor_id?: unknown;
  payload?: {investments?: {folio_number?: unknown; fund_id?: unknown}[]};
};

/** Only a member's own folios with another distributor can move. A fund's id may be a number or a text. */
export function checkTransfer(household: Household, request: TransferRequest, today: string) {
  const member = ownerIn(household, request);
  if (request.customer_id !== household.lead) throw new Refused('No such customer');
  const folios = request.payload?.investments;
  if (!Array.isArray(folios) || !folios.length) throw new Refused('Choose the funds to move');
  const outside = holdingsOf(household, today).filter(
    held =>
      held.member_id === member && held.product_group === MUTUAL_FUNDS && held.managed_by === 'NON_KOVANTRA',
  );
  for (const {folio_number, fund_id} of folios) {
    const held = outside.find(
      ({instrument_account_number, instrument_id}) =>
        instrument_account_number === folio_number && instrument_id === text(fund_id),
    );
    if (!held) throw new Refused('The investor holds no such folio elsewhere');
    if (/direct/i.test(held.instrument_name)) throw new Refused('A direct plan has no distributor to change');
  }
}

/** The help desk needs both documents stored for the member, and named in the ticket. */
export function checkTransferTicket(household: Household, ticket: Fields) {
  const documents = memberOf(household, ownerIn(household, ticket))?.documents ?? [];
  const named = text(ticket.description).split(',');
  for (const type of ['arn_transfer_form', 'pan_card'])
    if (
      !documents.some(
        ({document_type, file_name}) => document_type === type && named.includes(text(file_name)),
      )
    )
      throw new Refused('A document of the transfer is missing');
}
