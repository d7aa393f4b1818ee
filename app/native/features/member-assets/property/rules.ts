import {formatDate} from '#/domain/dates';
import {MAX_PROPERTY_VALUE} from '#/domain/numbers';
import type {HoldingRow} from '#/features/portfolio/wealth/udsRecords';
import type {Owner} from '../owner';
import type {RealEstateBody} from './api';
import type {PropertyFields} from './slice';

/** Why a price is refused; empty if it is valid. */
export function propertyAmountError(digits: string) {
  if (digits && !Number(digits)) return 'must be greater than 0';
  return Number(digits) > MAX_PROPERTY_VALUE ? 'must be less than ten thousand crore' : '';
}

export const isPropertyComplete = ({purchasePrice, purchaseYear, propertyName}: PropertyFields) =>
  Number(purchasePrice) > 0 && !!purchaseYear && !!propertyName.trim();

export const hasPropertyInput = ({propertyName, purchasePrice, purchaseYear, currentValue}: PropertyFields) =>
  !!(propertyName || purchasePrice || purchaseYear || currentValue);

export const isPropertyChanged = (property: PropertyFields, record?: HoldingRow) =>
  !record ||
  record.instrument_name !== property.propertyName ||
  Math.round(Number(record.current_value)) !== Number(property.currentValue) ||
  Math.round(Number(record.cost_value)) !== Number(property.purchasePrice) ||
  formatDate(record.instrument_start_date, 'YYYY') !== property.purchaseYear;

export const propertyBody = <Id extends string | null>(
  property: PropertyFields,
  {leadID, member}: Owner,
  id: Id,
): RealEstateBody<Id> => ({
  real_estate: {
    id,
    amount_invested: property.purchasePrice,
    customer_id: leadID,
    property_name: property.propertyName,
    purchase_date: `${property.purchaseYear}-01-01`,
    current_value: property.currentValue,
    investor_id: member.id,
  },
});
