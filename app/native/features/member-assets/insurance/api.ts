import {at, call, cannedIn} from '#/services/call';
import {ApiEndpoints} from '#/services/endpoints';
import {toldByCaller} from '../recordRequests';
import type {
  InsuranceBody,
  InsuranceProduct,
  InsuranceProfileBody,
  InsuranceProfiles,
  Insurer,
} from './records';

const mock = cannedIn(() => import('#/mocks/outsideAssets'));

type OfCustomer = {params: {customer_id: string}};
type OfPolicy = OfCustomer & {insuranceId: string};

export const getInsuranceProviders = () =>
  call.get<Insurer[]>(ApiEndpoints.getInsuranceProvider, {canned: mock('InsuranceProviderMock')});

export const getInsuranceProducts = (body: {filter: {insurer_id: number[]}; from: number; size: number}) =>
  call.post<{results?: InsuranceProduct[]}>(ApiEndpoints.getInsuranceProduct, {
    body,
    canned: mock('InsuranceProductMock'),
  });

export const createInsuranceProfile = (body: InsuranceProfileBody) =>
  call.put(ApiEndpoints.createProfile, {body, canned: mock('CreateInsuranceProfileMock'), ...toldByCaller});

export const getInsuranceProfile = (query: {customer_id: string; product: string; provider: string}) =>
  call.get<InsuranceProfiles>(ApiEndpoints.createProfile, {
    query,
    canned: mock('CreateInsuranceProfileMock'),
  });

const canned = mock('CreateInsuranceMock');

export const addExternalInsurance = ({params, data}: OfCustomer & {data: InsuranceBody}) =>
  call.post(ApiEndpoints.addExternalInsurance, {query: params, body: data, canned, ...toldByCaller});

export const updateExternalInsurance = ({insuranceId, params, data}: OfPolicy & {data: InsuranceBody}) =>
  call.patch(at(ApiEndpoints.updateOrDeleteExternalInsurance, insuranceId), {
    query: params,
    body: data,
    canned,
    ...toldByCaller,
  });

export const deleteExternalInsurance = ({insuranceId, params}: OfPolicy) =>
  call.delete(at(ApiEndpoints.updateOrDeleteExternalInsurance, insuranceId), {
    query: params,
    canned,
    ...toldByCaller,
  });
