import {roundToNearestHundred} from '#/domain/amounts';

type WithAmount = {amount?: number | string | null};

/** What a SIP grows by after a year; the rate is a fraction. */
export const calculateStepUpAmount = (rate: number, amount: number) =>
  roundToNearestHundred(Math.round(rate * amount));

export const getBoostAmount = (amount: number | string, percent: number) =>
  String(roundToNearestHundred((Number(amount) * percent) / 100));

export const getTotalAmount = (funds: readonly WithAmount[] = []) =>
  funds.reduce((total, {amount}) => total + Number(amount), 0);

export const getUsersAmountTotal = (orders: readonly WithAmount[] | null | undefined) =>
  getTotalAmount(orders ?? []);

export const getInvestmentType = <Type extends {key: string}>(
  types: readonly Type[],
  wanted: string | null | undefined,
) => types.find(({key}) => key === wanted);
