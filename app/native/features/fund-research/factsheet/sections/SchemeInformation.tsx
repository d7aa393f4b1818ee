/*
 * Lists the key facts of a scheme, followed by links to its documents. Facts without a value and
 * documents without a URL are filtered out before drawing, so an incomplete record gives a shorter
 * list rather than empty rows.
 */
import {formatDate} from '#/domain/dates';
import type {FundRecord} from '#/features/funds/records';
import {openExternalLink} from '#/services/analytics/urls';
import {FactRow} from './FactRow';
import {LinkRow} from './LinkRow';

const DOCUMENTS = [
  ['sid_url', 'Scheme Information Document'],
  ['sia_url', 'Statement of Additional Information'],
  ['portfolio_disclosure_url', 'Portfolio Disclosure'],
  ['kim_url', 'Key Information Memorandum'],
  ['factsheet_url', 'AMC Fund Factsheet'],
] as const;

/**
 * Null, undefined and 0 come back unchanged instead of as text. "0.00" would be truthy and pass
 * the filter in `factsOf`.
 */
const twoDecimals = (figure: number | null | undefined) => figure && Number(figure).toFixed(2);

/**
 * The lock-in is converted from days to years: 1095 / 365 gives "3.00". Without a lock-in it is 0
 * and the row is dropped.
 */
const factsOf = (fund: FundRecord) =>
  Object.entries({
    'Expense Ratio': twoDecimals(fund.expense_ratio),
    Lauched: formatDate(fund.inception_date, 'MMM DD, YYYY'),
    'Aum In Crores': twoDecimals(fund.aum),
    ISIN: fund.isin_code,
    'Lock-in': twoDecimals((fund.lock_in_period_days ?? 0) / 365),
    Benchmark: fund.index?.short_name,
    'SIP Minimum': fund.sip?.monthly?.min_amount,
    'Lumpsum Min.': fund.min_initial_investment_amount,
  }).filter(([, value]) => value);

export const SchemeInformation = ({schemeDetails: fund}: {schemeDetails: FundRecord}) => (
  <>
    {factsOf(fund).map(([label, value]) => (
      <FactRow key={label} label={label} value={`${value}`} />
    ))}
    {DOCUMENTS.filter(([field]) => fund[field]).map(([field, name]) => (
      <LinkRow key={field} testID="scheme-info-button-link" open={() => openExternalLink(fund[field] ?? '')}>
        {name}
      </LinkRow>
    ))}
  </>
);
