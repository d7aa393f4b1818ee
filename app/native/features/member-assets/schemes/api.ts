import {at, call} from '#/services/call';
import {ApiEndpoints} from '#/services/endpoints';
import {toldByCaller} from '../recordRequests';

/** A fund of the pension scheme. Each has one row for each asset class that it offers. */
export type SchemeFund = {
  fund_id: number;
  fund_name: string;
  tier_type?: string | null;
  asset_class_name: string;
};

export type CatalogueScheme = {
  scheme_id: number;
  scheme_name: string;
  logo_url?: string | null;
  funds?: SchemeFund[] | null;
};

export type GovtSchemeBody = {
  government_scheme: {
    /** Empty for a new record. */
    id: string;
    scheme_id: string;
    amount_invested: number | string;
    current_value: number | string;
    interest_rate: number | string;
    investor_id: string;
    customer_id: string;
    additional_params: {
      asset_allocation: {amount_invested: string; current_value: string; asset_class_name: string}[];
      fund_id: number | null;
      fund_name: string;
      start_date: string;
      maturity_date: string;
      tier_type: string | null;
    };
  };
};

/** Takes only the path from the table: the service for instruments answers this call, and not the one for portfolios. */
export const getGovtSchemeStatus = () =>
  call.get<CatalogueScheme[]>(
    {path: ApiEndpoints.govtSchemeListPath.path},
    {numbers: /^scheme_id$/, canned: []},
  );

export const submitGovtSchemeStatus = (body: GovtSchemeBody) =>
  call.post(ApiEndpoints.submitGovtScheme, {body, canned: {}, ...toldByCaller});

export const updateGovtSchemeStatus = (body: GovtSchemeBody) =>
  call.patch(at(ApiEndpoints.updateGovtScheme, body.government_scheme.id), {
    body,
    canned: {},
    ...toldByCaller,
  });

export const deleteGovtSchemeStatus = (id: string) =>
  call.delete(at(ApiEndpoints.deleteGovtScheme, id), {canned: {}, ...toldByCaller});

export const deleteOtherScheme = ({id, leadID}: {id: string | number; leadID: string}) =>
  call.delete(at(ApiEndpoints.otherScheme, id, leadID), toldByCaller);
