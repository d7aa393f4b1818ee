import type {InvestmentHistoryRecord} from '#/features/portfolio/transactionRecords';
import {at, type Body, call} from '#/services/call';
import {HTTP_ERROR_STATUS_CODE, HTTPStatusCodes} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';

const HISTORY_TIMEOUT = 20_000;
const NOTHING_TO_REPORT = [HTTPStatusCodes.UNPROCESSABLE_ENTITY];

/** `last_months` for everything since the first investment. */
export const FROM_BEGINNING = 'b';

type HistoryQuery = {
  investor_id?: string;
  /** "all", or a plan's code. */
  offering?: string;
  /** "all", "INVEST", "WITHDRAW" or "SWITCH". */
  transaction_type?: string;
  /** 0 where the two dates bound the period. */
  last_months?: typeof FROM_BEGINNING | 0;
  /** Like "Mar 31, 2024". */
  start_date?: string;
  end_date?: string;
  /** Counted from 1. */
  page?: number;
  page_size?: number;
  email_me?: 1;
};

/** What a statement's page has chosen. */
export type StatementInputs = HistoryQuery & {as_on_date?: string; from_year?: string; to_year?: string};

type Investor = {investor_id: string};
export type StatementRequest = StatementInputs & Investor;

export const getTransactionHistory = (query: HistoryQuery) =>
  call.get<Body<InvestmentHistoryRecord[]>>(ApiEndpoints.transactionHistory, {
    query,
    timeout: HISTORY_TIMEOUT,
  });

/** For a look that the investor didn't ask for: its failure opens no error screen. */
export const peekTransactionHistory = (query: HistoryQuery) =>
  call.get<Partial<Body<InvestmentHistoryRecord[] | null>>>(ApiEndpoints.transactionHistory, {
    query,
    timeout: HISTORY_TIMEOUT,
    handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL,
  });

export const emailTransactionHistory = (query: StatementRequest) =>
  call.get(ApiEndpoints.transactionHistory, {query, timeout: HISTORY_TIMEOUT, refusals: NOTHING_TO_REPORT});

export const getFundHoldings = (query: Investor & {include: string}) =>
  call.get<Body<{holdings?: unknown[] | null}>>(ApiEndpoints.fundHoldings, {query});

export const emailFundHoldings = (query: StatementRequest) =>
  call.get(at(ApiEndpoints.emailFundHoldings, query.investor_id), {query});

export const getCapitalGains = (query: Investor) =>
  call.get<{starting_financial_year: number; ending_financial_year: number}>(ApiEndpoints.capitalGains, {
    query,
    refusals: NOTHING_TO_REPORT,
  });

export const emailCapitalGains = (query: StatementRequest) =>
  call.get(ApiEndpoints.emailCapitalGains, {query});

/** The financial years with tax-saving investments, rising. */
export const getTaxStatements = (query: Investor) =>
  call.get<number[] | null>(ApiEndpoints.taxStatements, {query});

export const emailTaxStatements = (query: StatementRequest) =>
  call.get(ApiEndpoints.emailTaxStatements, {query});

export const getDownloadTransactionHistory = (body: StatementRequest) =>
  call.post<Blob>(ApiEndpoints.downloadTransactionHistory, {body, request: {responseType: 'blob'}});

export const getDownloadFundHoldingsApi = (body: StatementRequest) =>
  call.post<Blob>(ApiEndpoints.downloadFundHoldings, {body, request: {responseType: 'blob'}});
