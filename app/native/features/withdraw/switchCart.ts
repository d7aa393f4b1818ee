import type {OrderPassword} from '#/features/payments/records';
import {isImpersonated} from '#/services/impersonation';
import {sumOf} from './cart';
import type {SwitchCartPair, SwitchDetails, SwitchOrderRequest, SwitchOutLeg} from './records';

type Cart = readonly SwitchCartPair[] | null | undefined;

export const isFundAlreadyAddedToCart = (cart: Cart, fundId: string | undefined, folioNumber: string) =>
  !!cart?.some(({withdrawal}) => withdrawal?.folio_number === folioNumber && withdrawal.fund_id === fundId);

/** Every pair that was opened has both its funds: another one may be added. */
export const isAllSwitchSetIsValid = (cart: Cart, expectedCount: number) =>
  cart?.length === expectedCount && cart.every(({withdrawal, investment}) => withdrawal && investment);

/** Whether nothing that was begun lacks its target or its amount. True for an empty cart too. */
export const isAllSwitchAmountIsSet = (cart: Cart) =>
  !!cart?.every(({withdrawal, investment}) => !withdrawal || (investment && withdrawal.switchAmount > 0));

export const getTotalSwitchAmount = (cart: Cart) =>
  sumOf((cart ?? []).map(({withdrawal}) => withdrawal?.switchAmount));

/** The pair's own choice counts; the order's only where it has made none. */
export const movesAllUnits = (leg: SwitchOutLeg, switchAllUnits: boolean) => leg.isAllUnits ?? switchAllUnits;

type SwitchOrder = SwitchDetails &
  Partial<OrderPassword> & {
    investorId: string;
    leadId: string;
    offering: SwitchOrderRequest['offering'];
    isAllUnits: boolean;
    /** The money is moved once, and not by a transfer plan. */
    isSwitchInstruction: boolean;
  };

export function createPayloadForSwitch(cart: Cart, order: SwitchOrder): SwitchOrderRequest {
  const {otp, otp_channel, otp_scope, txn_id, contact_detail} = order;
  // A manager's order is confirmed later, by the customer.
  const password = isImpersonated() ? {} : {otp, otp_channel, otp_scope, txn_id, contact_detail};
  return {
    investor_id: order.investorId,
    form_type: 'one_click',
    lead_id: order.leadId,
    offering: order.offering,
    instruction: {
      frequency: order.frequency,
      installments: order.installments,
      start_date: order.isSwitchInstruction ? null : (order.start?.isoString ?? null),
      switch_funds: (cart ?? []).flatMap(({withdrawal, investment}) =>
        withdrawal
          ? {
              folio_number: withdrawal.folio_number,
              from: withdrawal.fund_scheme_id,
              to: investment?.fund_scheme_id,
              switch_by: movesAllUnits(withdrawal, order.isAllUnits) ? 'ALL_UNITS' : 'AMOUNT',
              value: withdrawal.switchAmount,
            }
          : [],
      ),
      application: 'zozezozeru_dez',
    },
    ...password,
    nominee_compliance_otp: password,
  };
}
