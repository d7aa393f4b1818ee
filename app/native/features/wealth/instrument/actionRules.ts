import {isInvestmentAllowed, moveInvestmentNotAllowedOffering} from '#/features/offerings/plans';
import {INSTRUMENT_PRODUCT_GROUP, MANAGED_BY, PRODUCT} from '#/features/portfolio/wealth/aggregationKeys';
import {
  investmentOrUpdateNotSupportedProductGroups,
  moveInvestmentNotSupportedProductGroups,
} from '#/features/portfolio/wealth/holdings';
import type {Holding} from '../holdings/rows';
import {getInfo} from './cardFields';

export type Customer = {
  isAdvisory: boolean;
  isAssisted: boolean;
  /** Whether the customer has plans of their own besides the standard ones, and the app shows them. */
  hasPlans: boolean;
};

/** Which actions this customer can choose for a holding. */
export function getActionRules(holding: Holding, {isAdvisory, isAssisted, hasPlans}: Customer) {
  const {managed_by, product, offering, current_value, instrument_name} = holding;
  const group = holding.product_group ?? '';
  const isExternal = managed_by === MANAGED_BY.NON_KOVANTRA;
  const isSavings = product === PRODUCT.SAVINGS_AC;
  const isUnsupported = investmentOrUpdateNotSupportedProductGroups.includes(group);
  // Subscribers of the paid plan buy direct funds, all others regular ones.
  const isOtherFeeMode = isAdvisory !== /direct/i.test(instrument_name ?? '');

  const hideUpdate = !isExternal || isUnsupported || isSavings;
  const hideWithdraw = isExternal || Number(current_value ?? Number.NaN) <= 0;
  const hideSwitch = hideWithdraw || isAdvisory;
  const hideMoveInvestment =
    !hasPlans ||
    moveInvestmentNotAllowedOffering(offering) ||
    moveInvestmentNotSupportedProductGroups.includes(group);
  const isAnyOptionsEligible = !isAssisted && !(hideWithdraw && hideSwitch && hideMoveInvestment);

  const cannotInvest =
    isExternal ||
    isUnsupported ||
    isAssisted ||
    // Despite its name, this is true for the plans that can't be added to.
    isInvestmentAllowed(offering) ||
    (group === INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS && isOtherFeeMode);
  const isInvestDisabled = cannotInvest && !isExternal && isAnyOptionsEligible && isOtherFeeMode;

  return {
    invest: {hide: cannotInvest && !isInvestDisabled, disabled: isInvestDisabled},
    update: {hide: hideUpdate, disabled: !holding.member_id},
    hideDelete: managed_by === MANAGED_BY.KOVANTRA || isSavings || !getInfo(group),
    more: {hideWithdraw, hideSwitch, hideMoveInvestment},
    isAnyOptionsEligible,
  };
}
