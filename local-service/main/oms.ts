import {type Context, Hono} from 'hono';
import {checkApproval} from '../household/approvals';
import {checkAdvised} from '../household/audit';
import {householdOf, today} from '../household/household';
import {editForm} from '../household/investing';
import {accountOfFolio, type Fields} from '../household/model';
import {move, retry, withdraw} from '../household/orders';
import {moveOwn} from '../household/outside';
import {needsPassword} from '../household/payments';
import {positionsOf, unitsOf} from '../household/positions';
import {firstMember, ownContacts, registeredContacts} from '../household/profile';
import {Refused} from '../household/refused';
import {history} from '../household/transactions';
import {recommend, taxOnWithdrawal, withdrawable, withdrawForm} from '../household/withdrawals';
import {isOneTimePassword} from '../people';
import type {Visit} from '../visitor';
import {callerOf} from './caller';
import {mandates} from './mandates';
import {
  checkPassword,
  checkReinvestmentPassword,
  sendPassword,
  spendPasswords,
  verifyPassword,
} from './passwords';
import {payments} from './payments';
import {checkHistoryMail, statementMails} from './statements';

const fileOf = (c: Context<Visit>, name: string) =>
  c.body(name, 200, {'Content-Type': 'application/octet-stream', 'Content-Disposition': 'attachment'});

/** The funds that an investor holds through Kovantra. */
const heldBy = (c: Context<Visit>, investor?: string) => {
  const {household, member} = callerOf(c, investor);
  return positionsOf(household, today(c)).filter(
    position => position.member === member.id && !position.outside && unitsOf(position) > 0,
  );
};

/** The financial years of these rows, each named after the calendar year in which it begins. */
const yearsOf = (rows: {on: string}[]) =>
  [...new Set(rows.map(({on}) => Number(on.slice(0, 4)) - (on.slice(5) < '03-31T18' ? 1 : 0)))].sort();

export const oms = new Hono<Visit>()
  .use(spendPasswords)
  // Paying
  .route('/', payments)
  .post('/v5.1/investors/:member/investments/funds-status', async c => {
    const {household, member} = callerOf(c, c.req.param('member'));
    const {funds_split = []} = await c.req.json();
    const held = heldBy(c, member.id).map(({fund}) => fund.code);
    const {own, differs} = registeredContacts(household, member);
    return c.json({
      nominee_compliance_otp_enabled: needsPassword(member),
      funds_status: funds_split.map(({fund_id, fund_amount}: Fields) => ({
        fund_id,
        fund_code: String(fund_id),
        invested: held.includes(String(fund_id)),
        fund_amount_excceds_mandate: Number(fund_amount) > (member.mandate ?? Number.POSITIVE_INFINITY),
      })),
      email: own.email,
      phone_number: own.mobile,
      ...differs,
    });
  })
  .post('/v5.1/orders/retry', async c => {
    const {order_ids = [], investment_otp} = await c.req.json();
    checkPassword(c, 'investment', investment_otp);
    const {id, instruction} = retry(householdOf(c), order_ids, today(c));
    return c.json({data: {instruction_id: instruction.id, transaction_id: id}});
  })

  // One-time passwords that confirm an order
  .post('/v5/instructions/otp', async c => {
    const txn_id = sendPassword(c, await c.req.json());
    return c.json({txn_id, message: 'Successfully sent OTP to the user'});
  })
  .put('/v5/instructions/verify-otp', async c => {
    verifyPassword(c, await c.req.json());
    return c.json({message: 'Verified'});
  })
  .post('/v5/instructions/communication-details', async c => {
    const {investor_id, funds_details = []} = await c.req.json();
    const {household, member} = callerOf(c, investor_id);
    const records = accountOfFolio(member, funds_details[0]?.folio_number);
    const {own, registered, differs} = registeredContacts(household, records);
    const {hasPassword} = household.registrar;
    return c.json({
      kovantra_email: own.email,
      kovantra_phone_number: own.mobile,
      rta_registered_email: registered.email,
      rta_registered_phone_number: registered.mobile,
      is_withdrawal_otp_enabled: hasPassword,
      is_switch_otp_enabled: hasPassword,
      ...differs,
    });
  })
  .get('/v6/investors/contact-details', c => c.json({data: ownContacts(householdOf(c))}))

  // Withdrawing and switching
  .get('/v8/transactions/withdraw/consolidated', c => c.json({data: withdrawable(householdOf(c), today(c))}))
  .get('/v5/transactions/withdraw', c => {
    const {investor_id, offering = ''} = c.req.query();
    const {household, member} = callerOf(c, investor_id);
    return c.json({data: withdrawForm(household, member, offering, today(c))});
  })
  .get('/v6/transactions/recommend-withdraw', c => {
    const {investor_id, offering = '', amount} = c.req.query();
    const {household, member} = callerOf(c, investor_id);
    return c.json({data: recommend(household, member.id, offering, Number(amount) || 0, today(c))});
  })
  .post('/v6/transactions/tax-on-withdraw', async c => {
    const {investor_id, offering, funds_split_withdraw = []} = await c.req.json();
    const {household, member} = callerOf(c, investor_id);
    return c.json({
      data: taxOnWithdrawal(household, {member: member.id, plan: offering}, funds_split_withdraw, today(c)),
    });
  })
  .post('/v5/transactions/withdraw', async c => {
    const request = await c.req.json();
    const household = householdOf(c);
    if (household.registrar.hasPassword) checkPassword(c, 'withdrawal', request);
    const first = withdraw(household, request, today(c));
    return c.json({data: {transaction_id: first.id, instruction_id: first.instruction.id}});
  })
  .post('/v5/transactions/switch', async c => {
    const request = await c.req.json();
    const household = householdOf(c);
    if (household.registrar.hasPassword) checkPassword(c, 'switch', request);
    if (request.instruction?.intent === 'external fund') {
      checkReinvestmentPassword(c, request);
      const lines = request.instruction.switch_funds.map((line: Fields) => ({
        fund: line.from,
        folio: line.folio_number,
      }));
      checkAdvised(household, request.investor_id, lines, today(c));
    }
    const first = move(household, request, today(c));
    return c.json({data: {transaction_id: first.id, instruction_id: first.instruction.id}}, 201);
  })
  .get('/v5/transactions/:id/edit', c => {
    const form = editForm(householdOf(c), c.req.param('id'), today(c));
    return form ? c.json({data: form}) : c.json({errors: [{message: 'No such transaction'}]}, 404);
  })

  .route('/', mandates)

  // Statements
  .get('/v2/exports/investment-history', c => {
    const {page = 1, page_size = 30, email_me, ...asked} = c.req.query();
    if (email_me) checkHistoryMail(c);
    const rows = history(householdOf(c), asked, today(c));
    if (email_me && !rows.length) throw new Refused('No transactions found');
    const [first, size] = [(Number(page) - 1) * Number(page_size), Number(page_size)];
    return c.json({data: rows.slice(first, first + size)});
  })
  .get('/v5.1/portfolios', c =>
    c.json({
      data: {
        holdings: heldBy(c, c.req.query('investor_id')).map(({fund, folio}) => ({
          fund_code: fund.code,
          folio_number: folio,
        })),
      },
    }),
  )
  .get('/v5/account-statments/capital-gains', c => {
    const {household, member} = callerOf(c, c.req.query('investor_id'));
    const rows = history(household, {investor_id: member.id}, today(c));
    const years = yearsOf(rows.filter(({transaction_type}) => transaction_type !== 'Investment'));
    if (!years.length) throw new Refused('No capital gains');
    return c.json({starting_financial_year: years[0], ending_financial_year: years.at(-1)});
  })
  .get('/v5/account-statments/elss-financial-years', c => {
    const {household, member} = callerOf(c, c.req.query('investor_id'));
    const asked = {investor_id: member.id, offering: 'elss', transaction_type: 'INVEST'};
    return c.json(yearsOf(history(household, asked, today(c))));
  })
  .route('/', statementMails)
  .post('/v1/exports/download_transaction_history', c => fileOf(c, 'transactions'))
  .post('/v1/exports/download_holdings_statement', c => fileOf(c, 'holdings'))
  .get('/v5/download_documents/:id', c => {
    const url = new URL(`/site/pages/${encodeURIComponent(c.req.param('id'))}`, c.req.url).href;
    return c.json({body: {success: true, url}});
  })

  // What a relationship manager asks the customer to approve
  .post('/v5/change_request', async c => {
    checkApproval(householdOf(c), await c.req.json(), today(c));
    return c.json({message: 'Request sent to the customer for approval'}, 201);
  })
  .get('/v5/change_request/:id/:action?', c => {
    const household = householdOf(c);
    const {own, differs} = registeredContacts(household, firstMember(household));
    const details = {funds_status: [], email: own.email, phone_number: own.mobile, ...differs};
    return c.json({success: true, details});
  })
  .put('/v5/change_request/:id/:action?', async c => {
    const {otp_params} = await c.req.json();
    return isOneTimePassword(otp_params?.otp)
      ? c.json({success: true})
      : c.json({success: false, errors: ['Incorrect OTP']}, 422);
  })
  .post('/v5/investors/:member/investments/reallocate', async c => {
    const {investments = []} = await c.req.json();
    moveOwn(householdOf(c), c.req.param('member'), investments, today(c));
    return c.json({message: 'Investments successfully reallocated'});
  });
