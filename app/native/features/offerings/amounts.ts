type WithAmount = {amount?: number | string | null};

const upToHundred = (rupees: number) => Math.ceil(rupees / 100) * 100;

/** What a SIP grows by after a year; the rate is a fraction. */
export const calculateStepUpAmount = (rate: number, amount: number) => upToHundred(Math.round(rate * amount));

export const getBoostAmount = (amount: number | string, percent: number) =>
  String(upToHundred((Number(amount) * percent) / 100));

export const getTotalAmount = (funds: readonly WithAmount[] = []) =>
  funds.reduce((total, {amount}) => total + Number(amount), 0);

export const getUsersAmountTotal = (orders: readonly WithAmount[] | null | undefined) =>
  getTotalAmount(orders ?? []);
