/*
 * Takes orders and payments over HTTP and turns them into calls on the household. Handlers look up
 * the household and today's date, let the household modules do the work, and wrap the result in
 * the shape the client expects. Withdrawals and switches follow a fixed order: a password is
 * requested under a `txn_id`, the order comes back carrying both, and `checkPassword` runs before
 * anything changes. Two maps by visitor hold the state kept here, the sent passwords and the polls
 * of mandates. Many mandate, export and change request routes store nothing and give constant or
 * freshly made answers.
 */
import {type Context, Hono} from 'hono';
import {householdOf, today} from '../household/household';
import {newId} from '../household/ids';
import {findInstalment} from '../household/instalments';
import {editForm, paymentDetails} from '../household/investing';
import {type Fields, memberOf} from '../household/model';
import {move, place, Refused, settle, withdraw} from '../household/orders';
import {contactOf} from '../household/profile';
import {history} from '../household/transactions';
import {recommend, taxOnWithdrawal, withdrawable, withdrawForm} from '../household/withdrawals';
import {isOneTimePassword} from '../people';
import {perVisitor, type Visit} from '../visitor';

/** One-time passwords that were sent, by transaction. */
const passwords = perVisitor(() => new Map<string, {scope: string}>());
/**
 * How often the status of a mandate registration was asked, by its id.
 */
const polls = perVisitor(() => new Map<string, number>());

/**
 * For a handler that returns its refusal itself. The text goes out twice, as `message` and as
 * `description`.
 */
export const refused = (c: Context<Visit>, description: string) =>
  c.json({errors: [{code: '422', message: description, description}]}, 422);

/** An order carries the password that confirms it. */
export function checkPassword(c: Context<Visit>, fields: Fields = {}) {
  // Fields without a `txn_id` look up the text "undefined", which no issued id equals, so they
  // fail like an unknown one. Throwing instead of returning an answer ends the calling handler
  // before its next step, so callers needn't test a result.
  const sent = passwords(c.var.visitor).get(String(fields.txn_id));
  if (!sent || !isOneTimePassword(fields.otp)) throw new Refused('Incorrect OTP');
}

/**
 * An unknown or absent id falls back to the first member. The result is undefined just for a
 * household without members, which is why callers test it or use `?.`.
 */
const member = (c: Context<Visit>, id?: string) => {
  const household = householdOf(c);
  return memberOf(household, id) ?? household.members[0];
};

/**
 * The gateway page learns the member and the limit from its query. The member comes from the path,
 * so this suits routes with a `:member` part.
 */
const mandatePage = (c: Context<Visit>, limit: number) =>
  new URL(`/invest/pg/mandate_registration/gateway?member=${c.req.param('member')}&limit=${limit}`, c.req.url)
    .href;

/**
 * The body is the given name as plain text; the headers make a browser save it instead of showing
 * it.
 */
const fileOf = (c: Context<Visit>, name: string) =>
  c.body(name, 200, {'Content-Type': 'application/octet-stream', 'Content-Disposition': 'attachment'});

export const oms = new Hono<Visit>()
  // Paying
  .get('/:version/payments/details', c => {
    const {transaction_id = '', investor_id} = c.req.query();
    // Without a transaction this stays an empty string, and the payer then comes from
    // `investor_id`. With a known one, the member of its instruction wins over the id in the
    // query.
    const paid = transaction_id && findInstalment(householdOf(c), transaction_id, today(c));
    const payer = member(c, paid ? paid.instruction.member : investor_id);
    if (!payer) return refused(c, 'No such investor');
    // Spreading the empty string below adds no keys, so the link is left out when there is no
    // transaction.
    const link = transaction_id && {initiate_link: `/api/payments/details?transaction_id=${transaction_id}`};
    return c.json({data: {...paymentDetails(payer, today(c)), ...link}});
  })
  .post('/:version/payments/initiate', async c => {
    const id = c.req.query('transaction_id') ?? '';
    const {payment_method_type} = await c.req.json();
    // Marks the instalment as initiated first; `settle` hands it back, and its instruction then
    // records how it is paid.
    const {instruction} = settle(householdOf(c), id, 'initiated', today(c));
    // Any method other than "upi" is noted as Netbanking.
    instruction.mode = payment_method_type === 'upi' ? 'UPI' : 'Netbanking';
    const payment_gateway_url = new URL(`/invest/payment/gateway?transaction_id=${id}`, c.req.url).href;
    const status_link = `/api/payments/upi/${id}`;
    return c.json({
      data: {
        payment_gateway_attributes: {payment_provider: 'TP', payment_gateway_url},
        payment_details: {upi: {status_link}, bse_upi: {status_link}, nse_upi: {payment_gateway_url}},
      },
    });
  })
  .post('/:version/vpas', async c => {
    const {investor_id, payer_address} = await c.req.json();
    if (!/^[\w.-]+@\w+$/.test(payer_address ?? '')) return refused(c, 'Enter a valid UPI ID');
    const id = newId();
    // The newest address goes to the front of the list. In a household without members nothing is
    // added, though the answer is the same.
    member(c, investor_id)?.upi.unshift({id, account: payer_address});
    return c.json({data: {status_link: `/api/vpas/${id}`, payer_address, status: 'initiated'}});
  })
  .post('/:version/investors/:member/investments/funds-status', async c => {
    const payer = member(c, c.req.param('member'));
    const {funds_split = []} = await c.req.json();
    const household = householdOf(c);
    // Gathers funds over the instructions of the whole household, not just this payer's. They are
    // looked up as strings, hence the `String(fund_id)` below.
    const bought = new Set(household.instructions.flatMap(({shares}) => shares.map(({fund}) => fund)));
    // A payer without a mandate is measured against infinity, so no amount exceeds it. With a
    // mandate of 50,000, an amount of 50,000 still fits and 50,001 doesn't.
    return c.json({
      nominee_compliance_otp_enabled: payer?.nominees.length === 0,
      funds_status: funds_split.map(({fund_id, fund_amount}: Fields) => ({
        fund_id,
        fund_code: String(fund_id),
        invested: bought.has(String(fund_id)),
        fund_amount_excceds_mandate: Number(fund_amount) > (payer?.mandate ?? Number.POSITIVE_INFINITY),
      })),
      email: contactOf(household, 'email'),
      phone_number: contactOf(household, 'mobile_number'),
      email_discrepant: false,
      phone_number_discrepant: false,
    });
  })
  .put('/:version/transactions/:id/initiate', c => {
    const found = findInstalment(householdOf(c), c.req.param('id'), today(c));
    // An instalment can be paid if its instruction has a `payment` value; the 204 says so without
    // a body. An unknown transaction gets the same refusal as one that can't be paid.
    return found?.instruction.payment ? c.body(null, 204) : refused(c, 'This transaction can’t be paid now');
  })
  .post('/:version/orders/retry', async c => {
    const {transaction_id, investment_otp} = await c.req.json();
    if (investment_otp?.txn_id) checkPassword(c, investment_otp);
    const found = findInstalment(householdOf(c), transaction_id, today(c));
    if (!found) return refused(c, 'No such transaction');
    // The copy leaves out `id`, `number` and `skipped`, which belong to the old instruction, and
    // keeps the rest of the order.
    const {id: _, number: __, skipped: ___, ...again} = found.instruction;
    // Ending the old instruction on its own start day closes it before the new one takes its
    // place. This comes after the lookup, which needs the old instruction as it was.
    found.instruction.end = found.instruction.start;
    // The new order starts today whatever the old start was, and waits for its payment. The client
    // goes on with the ids returned here, not the ones it sent.
    const first = place(householdOf(c), {...again, start: today(c), payment: 'waiting'});
    return c.json({data: {instruction_id: first.instruction.id, transaction_id: first.id}});
  })

  // One-time passwords that confirm an order
  .post('/:version/instructions/otp', async c => {
    const {otp_scope = ''} = await c.req.json();
    // The client has to send this id back together with the password, as `checkPassword` finds the
    // request by it.
    const txn_id = newId();
    passwords(c.var.visitor).set(txn_id, {scope: otp_scope});
    return c.json({txn_id, message: 'Successfully sent OTP to the user'});
  })
  .put('/:version/instructions/verify-otp', async c => {
    // A wrong password leaves by the exception, so reaching the next line means it was right.
    checkPassword(c, await c.req.json());
    return c.json({message: 'Verified'});
  })
  .post('/:version/instructions/communication-details', c => {
    const household = householdOf(c);
    // The same contact fills the app's and the registrar's fields, which agrees with both
    // discrepancy flags being false.
    const [email, phone] = [contactOf(household, 'email'), contactOf(household, 'mobile_number')];
    return c.json({
      kovantra_email: email,
      kovantra_phone_number: phone,
      rta_registered_email: email,
      rta_registered_phone_number: phone,
      is_withdrawal_otp_enabled: true,
      is_switch_otp_enabled: true,
      phone_number_discrepant: false,
      email_discrepant: false,
    });
  })
  .get('/:version/investors/contact-details', c => {
    const household = householdOf(c);
    return c.json({
      data: {email: contactOf(household, 'email'), mobile: contactOf(household, 'mobile_number')},
    });
  })

  // Withdrawing and switching
  .get('/:version/transactions/withdraw/consolidated', c =>
    c.json({data: withdrawable(householdOf(c), today(c))}),
  )
  .get('/:version/transactions/withdraw', c => {
    const {investor_id, offering = ''} = c.req.query();
    const investor = member(c, investor_id);
    // Reached just when the household has no members, as an unknown investor falls back to the
    // first.
    if (!investor) return refused(c, 'No such investor');
    return c.json({data: withdrawForm(householdOf(c), investor, offering, today(c))});
  })
  .get('/:version/transactions/recommend-withdraw', c => {
    const {investor_id = '', offering = '', amount} = c.req.query();
    // The amount arrives as text; a missing or unreadable one becomes NaN and then 0.
    return c.json({data: recommend(householdOf(c), investor_id, offering, Number(amount) || 0, today(c))});
  })
  .post('/:version/transactions/tax-on-withdraw', async c => {
    const {investor_id, funds_split_withdraw = []} = await c.req.json();
    return c.json({data: taxOnWithdrawal(householdOf(c), investor_id, funds_split_withdraw, today(c))});
  })
  .post('/:version/transactions/withdraw', async c => {
    const request = await c.req.json();
    // Must stay ahead of `withdraw`, which would otherwise place the order before the password was
    // checked.
    checkPassword(c, request);
    const first = withdraw(householdOf(c), request, today(c));
    return c.json({data: {transaction_id: first.id, instruction_id: first.instruction.id}}, 201);
  })
  .post('/:version/transactions/switch', async c => {
    const request = await c.req.json();
    // As with a withdrawal, the check has to come before the move.
    checkPassword(c, request);
    const first = move(householdOf(c), request, today(c));
    return c.json({data: {transaction_id: first.id, instruction_id: first.instruction.id}}, 201);
  })
  .get('/:version/transactions/:id/edit', c => {
    const form = editForm(householdOf(c), c.req.param('id'), today(c));
    // An unknown transaction is a 404 here, unlike the 422 that the payment routes give.
    return form ? c.json({data: form}) : c.json({errors: [{message: 'No such transaction'}]}, 404);
  })

  // Mandates
  .post('/:version/investors/:member/pg/mandate-registrations/e-mandate-upgrade', async c => {
    const {max_amount} = await c.req.json();
    // The limit asked for is passed on to the gateway page; the other mandate routes use a fixed
    // 100,000.
    const url = mandatePage(c, max_amount);
    return c.json({payment_gateway_url: url});
  })
  .post('/:version/investors/:member/pg/mandate-registrations', c =>
    c.json({
      id: newId(),
      debit_start_date: today(c),
      debit_end_date: '2050-12-31',
      amount_type: 'MAX',
      frequency_type: 'ADHO',
    }),
  )
  .put('/:version/investors/:member/pg/mandate-registrations/:id/create_order', c => {
    // Nothing is kept of this order: its ids are made for the answer, and the contacts and the
    // customer come from the household.
    const household = householdOf(c);
    return c.json({
      id: newId(),
      access_id: 'local',
      amount: 100,
      currency: 'INR',
      email: contactOf(household, 'email'),
      phone_number: contactOf(household, 'mobile_number'),
      recurring: 1,
      order_id: newId(),
      customer_id: householdOf(c).user,
      method: 'upi',
      auth_type: 'netbanking',
      bank_code: 'KNKB',
      notes: {},
      callback_url: new URL('/invest/pg/mandate_registration/confirmation', c.req.url).href,
    });
  })
  .put('/:version/investors/:member/pg/mandate-registrations/:id', c => {
    const url = mandatePage(c, 100_000);
    return c.json({payment_gateway_url: url});
  })
  .post('/:version/investors/:member/bse/mandate-registrations', c => c.json({data: {id: newId()}}))
  .get('/:version/investors/:member/bse/mandate-registrations/authentication', c => {
    const url = mandatePage(c, 100_000);
    return c.json({data: {authentication_url: url}});
  })
  .get('/:version/investors/:member/bse/mandate-registrations/status', c => {
    const id = c.req.query('mandate_registration_uuid') ?? '';
    // The first question about an id finds 0 and answers "created"; from the second on the count
    // is at least 1 and the answer is "exported". Questions without an id share one count under
    // the empty string.
    const asked = polls(c.var.visitor).get(id) ?? 0;
    polls(c.var.visitor).set(id, asked + 1);
    return c.json({data: {status: asked ? 'exported' : 'created'}});
  })
  .post('/:version/exports/email-nach-mandate-form', c => c.json({message: 'Sent'}))

  // Statements
  .get('/:version/exports/investment-history', c => {
    // Paging and `email_me` are taken out here, so that `history` gets just the remaining query
    // values as its filters.
    const {page = 1, page_size = 30, email_me, ...asked} = c.req.query();
    const rows = history(householdOf(c), asked, today(c));
    // An empty history is refused when it should be mailed; on screen it is simply an empty list.
    if (email_me && !rows.length) return refused(c, 'No transactions found');
    // Pages count from 1: page 2 with a size of 30 starts at row 30 and takes the rows up to 59. A
    // page past the end gives an empty list.
    const [first, size] = [(Number(page) - 1) * Number(page_size), Number(page_size)];
    return c.json({data: rows.slice(first, first + size)});
  })
  .get('/:version/portfolios', c => {
    const rows = history(householdOf(c), {investor_id: c.req.query('investor_id')}, today(c));
    // At most one row is returned, and an investor without history gets an empty list.
    return c.json({data: {holdings: rows.slice(0, 1)}});
  })
  .get('/:version/account-statments/capital-gains', c => {
    // Keeps whatever isn't an investment, so any other type of transaction counts towards the
    // years.
    const sold = history(householdOf(c), c.req.query(), today(c)).filter(
      row => row.transaction_type !== 'Investment',
    );
    // Gives the year in which the financial year began, by comparing the text after the year.
    // "2024-02-10" gives 2023, since "02-10" sorts before "03-31T18", and "2024-04-01" gives 2024.
    // On 31 March itself the turn comes at 18 hours. The plain sort compares as text, which is
    // right for years of four digits.
    const years = sold.map(({on}) => Number(on.slice(0, 4)) - (on.slice(5) < '03-31T18' ? 1 : 0)).sort();
    if (!years.length) return refused(c, 'No capital gains');
    // The years are sorted, so the first and the last bound the range; with sales in a single year
    // both are equal.
    return c.json({starting_financial_year: years[0], ending_financial_year: years.at(-1)});
  })
  .get('/:version/account-statments/elss-financial-years', c => {
    // The fixed offering comes after the spread, so it wins over one given in the query.
    const bought = history(householdOf(c), {...c.req.query(), offering: 'elss'}, today(c));
    const years = bought.map(({on}) => Number(on.slice(0, 4)) - (on.slice(5) < '03-31T18' ? 1 : 0));
    // Several purchases in a financial year count once, and no purchases give an empty list, not a
    // refusal.
    return c.json([...new Set(years)].sort());
  })
  .get('/:version/exports/generate-tax-statement', c => c.json({message: 'Sent'}))
  .get('/:version/exports/generate-realized-capital-gains-report', c => c.json({message: 'Sent'}))
  .get('/:version/exports/investors/:member/investments/send-email', c => c.json({message: 'Sent'}))
  .post('/:version/exports/download_transaction_history', c => fileOf(c, 'transactions'))
  .post('/:version/exports/download_holdings_statement', c => fileOf(c, 'holdings'))
  .get('/:version/download_documents/:id', c => fileOf(c, 'document'))

  // What a relationship manager asks the customer to approve
  .post('/:version/change_request', c => c.json({message: 'Request sent to the customer for approval'}))
  .get('/:version/change_request/:id/:action?', c => {
    const household = householdOf(c);
    // The path's id and action play no part in the answer; these contacts are the household's
    // current ones.
    const [email, phone_number] = [contactOf(household, 'email'), contactOf(household, 'mobile_number')];
    const details = {
      funds_status: [],
      email,
      phone_number,
      email_discrepant: false,
      phone_number_discrepant: false,
    };
    return c.json({success: true, details});
  })
  .put('/:version/change_request/:id/:action?', c => c.json({success: true}))
  .post('/:version/investors/:member/investments/reallocate', c => c.json({message: 'Moved'}));
