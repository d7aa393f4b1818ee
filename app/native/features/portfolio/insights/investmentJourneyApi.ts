import type {Maybe} from '#/domain/maybe';
import {BASE_URL, HTTP_ERROR_STATUS_CODE} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';
import {LiveHttp} from '#/services/http';

export type JourneyMarker = {
  label?: string | null;
  /** "sip_started", "sip_increase", "lumpsum", "withdrawal" or "milestone" */
  style?: string | null;
};

/** The portfolio's value at the end of a month. */
export type JourneyPoint = {date: string; value: string; markers?: JourneyMarker[] | null};

/** A financial year; the first may begin and the last may end in its midst. */
export type JourneyYear = {
  start_date: string;
  end_date: string;
  opening_value: number;
  closing_value: number;
  invested_amount: number;
  withdrawn_amount: number;
  returns: number;
  xirr?: Maybe<number>;
  /** In percent; it comes later than the year's end. */
  fy_inflation_rate?: Maybe<string>;
  inflation_end_date?: string | null;
};

type JourneyFilters = {from_date: string; to_date: string; granularity?: string | null};

const client = ({service, version}: {service: string; version: string}) =>
  new LiveHttp(BASE_URL.KOVANTRA_API_URL, '', {
    service,
    version,
    handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL,
  });

export const investmentJourneyData = (filters: JourneyFilters) => {
  const {investmentJourneyData: journey} = ApiEndpoints;
  return client(journey)
    .enableDevMock(() => import('#/mocks/investmentJourney').then(answers => answers.investmentJourneyMock))
    .httpPost<{data?: JourneyPoint[]}>(journey.path, filters);
};

export const getFYInvestmentBreakUp = () => {
  const {getFinancialYearInvestmentBreakUp: years} = ApiEndpoints;
  return client(years)
    .enableDevMock(() =>
      import('#/mocks/investmentJourney').then(answers => answers.financialYearInvestmentJourneyBreakupMock),
    )
    .httpGet<{data?: JourneyYear[]}>(years.path);
};
