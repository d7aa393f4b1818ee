import {at, call} from '#/services/call';
import {ApiEndpoints} from '#/services/endpoints';
import {toldByCaller} from '../recordRequests';

export type Bank = {bank_id: string | number; bank_name: string; bank_logo_url?: string | null};

export type FixedDepositBody = {
  fixed_deposit: {
    bank_id: string;
    start_date: string;
    maturity_date: string;
    /** In percent a year. */
    interest_rate: string;
    amount_invested: string | number;
    investor_id: string;
    customer_id: string;
  };
};

export type HoldingToDelete = {investor_id: string; instrument_id: string; source: string; kind: string};

export const getFixedDepositFirms = () => call.get<Bank[]>(ApiEndpoints.getFixedDepositFirms, {canned: []});

export const addFixedDeposits = (body: FixedDepositBody) =>
  call.post(ApiEndpoints.addFixedDeposit, {body, canned: {}, ...toldByCaller});

export const updateFixedDeposits = ({data, instrument_id}: {data: FixedDepositBody; instrument_id: string}) =>
  call.patch(at(ApiEndpoints.updateFixedDeposit, instrument_id), {body: data, canned: {}, ...toldByCaller});

export const deleteFixedDeposits = (body: {api_version: string; data: {items: HoldingToDelete[]}}) =>
  call.delete(ApiEndpoints.deleteFixedDeposit, {body, canned: {}, ...toldByCaller});
