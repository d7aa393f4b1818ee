/*
 * Checks requests for statements by e-mail and answers that they were sent. Each check passes the
 * investor to callerOf first, then throws Refused for a bad plan, period, year or date, so the
 * answer is reached only when nothing threw. checkHistoryMail returns nothing and leaves the
 * answer to its caller.
 */
import {type Context, Hono} from 'hono';
import {today} from '../household/household';
import {Refused} from '../household/refused';
import type {Visit} from '../visitor';
import {callerOf} from './caller';

const SENT = {message: 'Sent'};
const DAY = /^[A-Z][a-z]{2} \d\d, \d{4}$/;

/** A history sent by e-mail must name the investor, what to list, and a period. */
export function checkHistoryMail(c: Context<Visit>) {
  const {
    investor_id,
    offering,
    transaction_type = '',
    last_months,
    start_date = '',
    end_date = '',
  } = c.req.query();
  callerOf(c, investor_id);
  if (!offering || !['all', 'INVEST', 'WITHDRAW', 'SWITCH'].includes(transaction_type))
    throw new Refused('Choose a plan and a type');
  // Either last_months is 'b' without dates, or it is '0' with both dates in order, such as 'Dec
  // 01, 2026' and 'Dec 26, 2026'.
  const hasPeriod =
    last_months === 'b'
      ? !start_date && !end_date
      : last_months === '0' &&
        DAY.test(start_date) &&
        DAY.test(end_date) &&
        Date.parse(start_date) <= Date.parse(end_date);
  if (!hasPeriod) throw new Refused('Choose a period');
}

function mailOfYear(c: Context<Visit>) {
  const {investor_id, from_year = '', to_year} = c.req.query();
  callerOf(c, investor_id);
  // A from_year of 2025 goes with a to_year of 2026 only.
  if (!/^\d{4}$/.test(from_year) || Number(to_year) !== Number(from_year) + 1)
    throw new Refused('Choose a financial year');
  return c.json(SENT);
}

/** Statements that are sent by e-mail. */
export const statementMails = new Hono<Visit>()
  .get('/v5/exports/generate-tax-statement', mailOfYear)
  .get('/v5/exports/generate-realized-capital-gains-report', mailOfYear)
  .get('/v5/exports/investors/:member/investments/send-email', c => {
    const {as_on_date = ''} = c.req.query();
    callerOf(c, c.req.param('member'));
    // Dates in this form sort as text, so a plain comparison finds a later day.
    if (!/^\d{4}-\d\d-\d\d$/.test(as_on_date) || as_on_date > today(c))
      throw new Refused('Choose a valid date');
    return c.json(SENT);
  });
