import {MF_WITHDRAW_FILTER_OPTIONS, MF_WITHDRAW_FILTERS} from './constants';
import type {WithdrawFilters, WithdrawOffering} from './records';

export function getFundFilters(plans: readonly WithdrawOffering[]): WithdrawFilters {
  const filterOptions = plans.map((plan, index) => ({
    key: plan.code,
    name: plan.title,
    isChecked: index === 0,
    ...plan,
  }));
  return {
    plan: {...MF_WITHDRAW_FILTERS.plan, filterOptions, selectedFilter: filterOptions[0] ?? null},
    gains: MF_WITHDRAW_FILTERS.gains,
  };
}

/** An order belongs to one plan, which can't change once funds are chosen. */
export const getTagDisabledStatus = (
  filterKey: string,
  cart: readonly unknown[] | null | undefined,
  forced = false,
) => filterKey === MF_WITHDRAW_FILTER_OPTIONS.PLAN && (forced || !!cart?.length);
