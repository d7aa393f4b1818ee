import {at, call} from '#/services/call';
import {ApiEndpoints} from '#/services/endpoints';
import {toldByCaller} from '../recordRequests';

type Loan = {
  customer_id: string;
  investor_id: string;
  liability_type: string;
  kind: 'liability';
  name: string;
  start_date: string;
  end_date: string;
  principal: string;
};

/** A new loan is sent with its instalment or its interest rate. */
export type AddLiabilityBody = {api_version: 1; data: Loan & {emi?: string; interest_rate?: string}};

export type UpdateLiabilityBody = {
  api_version: 1;
  id: string;
  data: Loan & {
    id: string;
    emi: string;
    interest_rate: string;
    is_under_tracking: true;
    remaining_amount?: string;
  };
};

type Query = {customer_id: string};

const canned = () => import('#/mocks/outsideAssets').then(m => m.LiabilityMockResponse);

export const addLiability = (body: AddLiabilityBody, query: Query) =>
  call.post(ApiEndpoints.addLiability, {body, query, canned, ...toldByCaller});

export const updateLiability = (body: UpdateLiabilityBody, query: Query) =>
  call.patch(at(ApiEndpoints.updateOrDeleteLiability, body.id), {body, query, canned, ...toldByCaller});

export const deleteLiability = (id: string, query: Query) =>
  call.delete(at(ApiEndpoints.updateOrDeleteLiability, id), {query, canned, ...toldByCaller});
