import {at, call} from '#/services/call';
import {ApiEndpoints} from '#/services/endpoints';

/** Moves a folio that is held through Kovantra. */
export type ReallocationItem = {from: string; to: string; folio_number: string; fund_scheme_code: string};

/** Assigns something that is held elsewhere to a plan. */
export type OfferingTagItem = {
  instrument_id: string;
  investor_id: string;
  instrument_account_number: string | null;
  offering_code: string;
  offering_template_code: string;
  source: string;
  kind: 'OfferingTag';
};

const mocks = () => import('#/mocks/outsideAssets');

export const tagKovantraHoldings = (investorId: string, body: {investments: ReallocationItem[]}) =>
  call.post(at(ApiEndpoints.kovantraHoldings, investorId), {
    body,
    canned: () => mocks().then(answers => answers.reallocationMock),
  });

export const tagExternalHoldings = (body: {api_version: '2.0'; data: {items: OfferingTagItem[]}}) =>
  call.put(ApiEndpoints.externalInstruments, {
    body,
    canned: () => mocks().then(answers => answers.tagExternalHoldingsMock),
  });
