/*
 * Defines the typed requests for fund houses, opinions, factsheets, price histories and searches.
 * Nearly all of them hand an endpoint, its query or body and a canned answer to a shared helper,
 * and return its promise. The fund searches also pass a check of the answer's shape, so that a
 * malformed body isn't taken for an empty result.
 */
import {at, type Body, call, cannedIn} from '#/services/call';
import {BASE_URL, HTTP_ERROR_STATUS_CODE, HTTPStatusCodes, type HttpOptions} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';
import {Http} from '#/services/http';
import type {
  AdvisoryOpinions,
  CategoryOpinion,
  Feature,
  FundHouse,
  FundRecord,
  FundSearchAnswer,
  FundSearchPayload,
  NavPoint,
} from './records';

/** Answers in the first format. No screen reads a field of them. */
export type FirstGeneration = Record<string, unknown>;

type Period = {from_date?: string; to_date?: string};

const research = cannedIn(() => import('#/mocks/fundResearch'));
/**
 * This and the next two are functions around import(): a mock is loaded when its function is
 * called, not when this module is.
 */
const factsheetV1 = () => import('#/mocks/factsheetV1').then(m => m.fundFactsheetMock);
const factsheetV2 = () => import('#/mocks/factsheetV2').then(m => m.fundFactsheetV2Mock);
const found = () => import('#/mocks/fundSearch').then(m => m.searchFundsMock);

export const getAmcList = () =>
  call.get<Body<{items?: FundHouse[]}>>(ApiEndpoints.amcList, {canned: research('AmcListMockResponse')});

/**
 * The caller may name error codes that it handles itself, for instance to show its own message for
 * an unknown slug.
 */
export const getAmcBySlug = (
  amcSlug: string,
  handledErrorStatusCodes?: HttpOptions['handledErrorStatusCodes'],
) =>
  call.get<Body<FundHouse>>(at(ApiEndpoints.amcSlug, amcSlug), {
    handledErrorStatusCodes,
    canned: research('amcDetailsMock'),
  });

export const getAdviosryOpinions = () =>
  call.get<AdvisoryOpinions>(ApiEndpoints.advisoryOpinions, {canned: research('advisoryOpinionsMock')});

export const getAdviosryCatagoryOpinion = (fund_recommendation_rating?: number | null) =>
  call.get<Body<CategoryOpinion[]>>(ApiEndpoints.catagoryOpinion, {
    query: {fund_recommendation_rating},
    canned: research('categoryOpinionMock'),
  });

export const getFundFactSheet = ({fund_slug}: {fund_slug: string}) =>
  call.get<FirstGeneration>(ApiEndpoints.fundFactSheet, {query: {fund_slug}, canned: factsheetV1});

/** Only a production build sends it: the others get the canned answer. */
export function getFundFactSheetByCode(fund_code: string) {
  // Sets up Http directly, so a change to the shared call helper doesn't reach this request.
  const {path, service, version} = ApiEndpoints.fundFactsheetByCode;
  return new Http(BASE_URL.KOVANTRA_API_URL, path, {service, version})
    .enableDevMock(factsheetV1, HTTPStatusCodes.SUCCESS, true)
    .httpGet<FirstGeneration>(path, {fund_code});
}

export const getFundFactSheetByIdV2 = (fundId: string) =>
  call.get<Body<FundRecord>>(at(ApiEndpoints.fundFactSheetV2, fundId), {canned: factsheetV2});

export const getFundFactSheetBySlugV2 = (fund_slug: string) =>
  call.get<Body<FundRecord>>(ApiEndpoints.fundFactSheetSlugV2, {query: {fund_slug}, canned: factsheetV2});

/**
 * A missing date is sent as an empty string. The parameter is called fundid, but the query needs
 * fund_id.
 */
export const getFundHistoricalNav = ({fundid, from_date = '', to_date = ''}: Period & {fundid: string}) =>
  call.get<Body<FirstGeneration>>(ApiEndpoints.historicalNAV, {
    query: {fund_id: fundid, from_date, to_date},
    canned: factsheetV1,
  });

/**
 * The uuid wins if both ids are given: fund_id '12' with fund_uuid 'ab' sends the key 'fund_uuid'
 * and the value 'ab'. Key and value test the uuid in the same way, so an empty one falls back to
 * fund_id in both. At least one id is needed, or the key goes out without a value.
 */
export const getFundHistoricalNavV2 = ({
  fund_id,
  fund_uuid,
  from_date = '',
  to_date = '',
}: Period & {fund_id?: string; fund_uuid?: string}) =>
  call.post<Body<{navs?: NavPoint[]}>>(ApiEndpoints.historicalNAVV2, {
    body: {data: {from_date, to_date, key: fund_uuid ? 'fund_uuid' : 'fund_id', value: fund_uuid || fund_id}},
    canned: () => import('#/mocks/navHistory').then(m => m.historicalNavV2Mock),
  });

/**
 * Passes no check of its own; getSearchFeatures in searchFundSlice tests the items. The canned
 * answer is the one that the fund searches use.
 */
export const getSearchFeaturesData = (query: string) =>
  call.post<Partial<Body<{items?: Feature[]}>>>(ApiEndpoints.searchFeatures, {
    body: {data: {kind: 'feature', query}},
    canned: found,
  });

/** A page may lack its items; an answer that is no page at all must not pass for "no such fund". */
const isPage = ({data}: FundSearchAnswer) => data && !Array.isArray(data) && Array.isArray(data.items ?? []);

/**
 * With isPage, {data: {}} passes as a page without funds, while {}, {data: []} and items that
 * aren't an array are refused.
 */
export const getSearchFundsData = (data: FundSearchPayload) =>
  call.post<FundSearchAnswer>(ApiEndpoints.searchFundsV2, {body: {data}, holds: isPage, canned: found});

/** For a list that tells of a failure in its own place. */
export const searchFundRatings = (data: FundSearchPayload) =>
  call.post<FundSearchAnswer>(ApiEndpoints.searchFundsV2, {
    body: {data},
    holds: isPage,
    handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL,
    canned: found,
  });

/**
 * Expects a body that is already wrapped in data, unlike the two searches above, which wrap the
 * payload themselves. Wrapping it here as well would nest it twice.
 */
export const searchFundFactSheet = (body: Body<FundSearchPayload>) =>
  call.post<FundSearchAnswer>(ApiEndpoints.fundFactsheetSearchV2, {
    body,
    holds: isPage,
    canned: () => import('#/mocks/factsheetV2').then(m => m.fundFactsheetSearchMock),
  });
