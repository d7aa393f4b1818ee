import {SKIP_INSTALLMENT} from './constants';

export type DialogButton = {
  label: string;
  variant: 'danger' | 'secondaryDanger' | 'primary';
  disabled: boolean;
  testID?: string;
  type?: typeof SKIP_INSTALLMENT;
  hide?: boolean;
};

/** What is asked before a transaction is cancelled, skipped or changed. Whoever shows it gives the buttons their actions. */
export type TransactionDialog = {heading: string; description: string; buttons: DialogButton[]};

const button = (
  label: string,
  variant: DialogButton['variant'],
  more?: Partial<DialogButton>,
): DialogButton => ({
  label,
  variant,
  disabled: false,
  ...more,
});

const cancelling = (heading: string, description: string, label = 'Confirm & Cancel'): TransactionDialog => ({
  heading,
  description,
  buttons: [button(label, 'danger')],
});

const modifying = (heading: string, description: string): TransactionDialog => ({
  heading,
  description,
  buttons: [button('Continue', 'primary')],
});

export const getWithdrawalPortfolioScan = (): TransactionDialog => ({
  heading: 'Cancel Portfolio Actions?',
  description:
    'Since this transaction is linked to recommended portfolio actions, cancelling withdraw transaction will also cancel the subsequent investment transaction.',
  buttons: [button('Confirm & Cancel All', 'danger', {testID: 'btn-cancel-portfolio-scan'})],
});

export const getSwitchPortfolioScan = (): TransactionDialog => ({
  ...getWithdrawalPortfolioScan(),
  description:
    'Since this transaction is linked to recommended portfolio actions, cancelling the switch will also cancel the subsequent withdraw and investment transactions.',
});

export const getWithdrawalSwp = () =>
  cancelling(
    'Cancel SWP?',
    'Since this transaction is part of a SWP, cancelling this withdraw transaction will also cancel the SWP.',
  );

/** Here and below, amounts come with their commas. */
export const withdrawal = (amount: string, planName: string) =>
  cancelling('Cancel Withdrawal?', `You will be cancelling a withdrawal of ₹ ${amount} in ${planName}.`);

export const getInvestmentPortfolioScan = () =>
  cancelling(
    'Cancel Portfolio Actions?',
    "This investment plays a key role in maintaining your portfolio's health.\nWe recommend allowing it to proceed as planned.",
    'Proceed to Cancel',
  );

export const getInvestmentPortfolioScanExperiment = (): TransactionDialog => ({
  heading: 'Cancel Portfolio Actions?',
  description:
    'This investment is part of your portfolio audit actions and cannot be cancelled.\nContact us if you need further assistance.',
  buttons: [button('Contact Us', 'primary')],
});

export const investmentSipPlan = (amount: string, planName: string, canSkip: boolean): TransactionDialog => ({
  heading: 'Cancel Transaction?',
  description: canSkip
    ? "You can skip upcoming month's transaction or cancel all future transactions."
    : `You will be cancelling your upcoming SIP of ₹ ${amount} in ${planName}.`,
  buttons: [
    button('Skip Installment', 'danger', {type: SKIP_INSTALLMENT, hide: !canSkip}),
    canSkip ? button('Cancel SIP', 'secondaryDanger') : button('Confirm & Cancel', 'danger'),
  ],
});

export const investmentOneTimePlan = (amount: string, planName: string) =>
  cancelling(
    'Cancel Transaction?',
    `You will be cancelling a scheduled one time investment of ₹ ${amount} in ${planName}.`,
  );

export const getCancelDefault = () =>
  cancelling('Cancel transaction?', 'You will be cancelling the transaction.', 'Continue');

export const getModifyPortfolioScan = () =>
  modifying(
    "You'll be modifying the transaction linked to Portfolio Scan",
    'Editing this order will impact your portfolio audit.',
  );

export const getModifyWithdrawalSwp = () =>
  modifying("You'll be modifying the SWP", 'Editing this order will change all succeeding SWP withdrawals.');

export const getModifyWithdrawal = () =>
  modifying("You'll be modifying the Withdraw", 'Editing this order will change the withdraw instruction');

export const getModifyInvestmentSip = () =>
  modifying('You are modifying your SIP', 'Modifying your SIP will impact all future transactions as well.');

export const getModifyInvestment = () =>
  modifying("You'll be modifying the Transaction", 'Your instruction will get modified');

export const getModifyDefault = () =>
  modifying("You'll be modifying the transaction", 'Editing this order will change your transaction.');
