import {at, call} from '#/services/call';
import {ApiEndpoints} from '#/services/endpoints';
import {toldByCaller} from '../recordRequests';

export type RealEstateBody<Id = string | null> = {
  real_estate: {
    id: Id;
    property_name: string;
    amount_invested: string;
    current_value: string;
    /** 1 January of the year in which it was bought. */
    purchase_date: string;
    investor_id: string;
    customer_id: string;
  };
};

const canned = () => import('#/mocks/withdraw').then(m => m.xirrResponseMock);

export const addRealEstate = (body: RealEstateBody) =>
  call.post(ApiEndpoints.addRealEstate, {body, canned, ...toldByCaller});

export const updateRealEstate = (body: RealEstateBody<string>) =>
  call.patch(at(ApiEndpoints.updateRealEstate, body.real_estate.id), {body, canned, ...toldByCaller});

export const deleteRealEstate = (body: {real_estate: {id: string}}) =>
  call.delete(at(ApiEndpoints.updateRealEstate, body.real_estate.id), {body, canned, ...toldByCaller});
