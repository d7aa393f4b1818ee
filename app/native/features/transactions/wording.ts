import {INVESTMENT, SWITCH, WITHDRAW_INTENT_TYPE, WITHDRAWAL} from '#/domain/accountConstants';
import {amountWithComma} from '#/domain/amounts';
import {formatInIndia} from '#/domain/indianTime';
import {IN_PROGRESS, SCHEDULED} from '#/domain/investConstants';
import {pluralizeWord} from '#/domain/utilities';
import type {TransactionRecord} from '#/features/portfolio/transactionRecords';
import {BottomSheetType, ONE_TIME_PLAN, PROCESSING, SIP_PLAN, UPCOMING, WITHDRAW_PLAN} from './constants';
import {
  getCancelDefault,
  getInvestmentPortfolioScan,
  getInvestmentPortfolioScanExperiment,
  getModifyDefault,
  getModifyInvestment,
  getModifyInvestmentSip,
  getModifyPortfolioScan,
  getModifyWithdrawal,
  getModifyWithdrawalSwp,
  getSwitchPortfolioScan,
  getWithdrawalPortfolioScan,
  getWithdrawalSwp,
  investmentOneTimePlan,
  investmentSipPlan,
  type TransactionDialog,
  withdrawal,
} from './dialogs';
import type {DetailsParams} from './params';
import type {TransactionView} from './view';

type Kind = Pick<TransactionView, 'transactionType' | 'instructionType'>;

export const fundCount = (count: number) => `${count} ${pluralizeWord('mutual fund', count)}`;

const STAGES: Record<string, string | undefined> = {
  [SCHEDULED]: `${UPCOMING} `,
  [IN_PROGRESS]: `${PROCESSING} `,
};

const saleFrom = (instructionType: string) =>
  `${instructionType === WITHDRAW_PLAN ? WITHDRAW_PLAN : WITHDRAWAL} from `;

type Summary = Kind & Pick<TransactionView, 'displayStatus' | 'numberOfFunds' | 'isRecurring'>;

function leadIn({transactionType, displayStatus, instructionType, isRecurring}: Summary) {
  if (transactionType === INVESTMENT)
    return displayStatus && `${STAGES[displayStatus] ?? ''}${instructionType} in `;
  if (transactionType === WITHDRAWAL) return saleFrom(instructionType);
  if (transactionType === SWITCH) return isRecurring ? 'STP in ' : 'Switch of ';
  return `${transactionType} in `;
}

export const getSubHeading = (view: Summary) => `${leadIn(view)}${fundCount(view.numberOfFunds)}.`;

export function getFundsSheetHeader({transactionType, instructionType, planName}: Kind & {planName: string}) {
  if (transactionType === INVESTMENT) return `${instructionType} in ${planName}`;
  if (transactionType === WITHDRAWAL) return saleFrom(instructionType) + planName;
  return transactionType === SWITCH ? 'Switching' : '';
}

const SALES: Record<string, string | undefined> = {
  [WITHDRAW_INTENT_TYPE.WITHDRAW]: WITHDRAWAL,
  [WITHDRAW_INTENT_TYPE.SWITCH]: SWITCH,
  [WITHDRAW_INTENT_TYPE.SWP]: WITHDRAW_INTENT_TYPE.SWP,
  [WITHDRAW_INTENT_TYPE.STP]: WITHDRAW_INTENT_TYPE.STP,
};

/** A link may bring any intent: an unknown one isn't shown. */
const orderKind = ({flow, intent}: DetailsParams) =>
  flow === 'withdraw' ? (SALES[String(intent).toUpperCase()] ?? '') : INVESTMENT;

/** What was just ordered, and for whom. */
export const getOrderSummary = (params: DetailsParams, amount: number, name: string) =>
  `${orderKind(params)} of ₹ ${amountWithComma(amount)} for ${name}`;

type Asked = Kind &
  Pick<TransactionView, 'planName' | 'isIntentPortfolioScan' | 'canSkip'> & {
    type: BottomSheetType;
    amount: number;
    /** Of an investment that was split at the mandate's limit. */
    otherPart?: TransactionRecord;
  };

function modifyDialog({transactionType, instructionType, isIntentPortfolioScan}: Asked) {
  if (isIntentPortfolioScan) return getModifyPortfolioScan();
  if (transactionType === WITHDRAWAL)
    return instructionType === WITHDRAW_PLAN ? getModifyWithdrawalSwp() : getModifyWithdrawal();
  if (transactionType !== INVESTMENT) return getModifyDefault();
  return instructionType === SIP_PLAN ? getModifyInvestmentSip() : getModifyInvestment();
}

function cancelDialog(asked: Asked) {
  const {transactionType, instructionType, isIntentPortfolioScan, planName, canSkip} = asked;
  const amount = amountWithComma(asked.amount);
  if (transactionType === WITHDRAWAL) {
    if (isIntentPortfolioScan) return getWithdrawalPortfolioScan();
    return instructionType === WITHDRAW_PLAN ? getWithdrawalSwp() : withdrawal(amount, planName);
  }
  if (transactionType === SWITCH && isIntentPortfolioScan) return getSwitchPortfolioScan();
  if (transactionType !== INVESTMENT) return getCancelDefault();
  if (isIntentPortfolioScan) return getInvestmentPortfolioScan();
  if (instructionType === SIP_PLAN) return investmentSipPlan(amount, planName, canSkip);
  return instructionType === ONE_TIME_PLAN ? investmentOneTimePlan(amount, planName) : getCancelDefault();
}

const NO_DIALOG: TransactionDialog = {
  heading: '',
  description: '',
  buttons: [{label: '', variant: 'primary', disabled: true, hide: true}],
};

/** Only the part on the screen is cancelled or changed, so the question names the one that stays. */
function namingOtherPart(dialog: TransactionDialog, otherPart?: TransactionRecord): TransactionDialog {
  if (!otherPart) return dialog;
  const amount = amountWithComma(Number(otherPart.total_amount));
  const note = `This order has another part: ₹ ${amount} on ${formatInIndia(otherPart.on, 'D MMMM')}.`;
  return {...dialog, description: `${dialog.description}\n${note}`};
}

export function getBottomSheetInfo(asked: Asked): TransactionDialog {
  const {type, transactionType, isIntentPortfolioScan, otherPart} = asked;
  if (type === BottomSheetType.MODIFY) return namingOtherPart(modifyDialog(asked), otherPart);
  if (type === BottomSheetType.CANCEL) return namingOtherPart(cancelDialog(asked), otherPart);
  const isAuditInvestment = transactionType === INVESTMENT && isIntentPortfolioScan;
  return type === BottomSheetType.AUDIT_CANCEL_EXPERIMENT && isAuditInvestment
    ? getInvestmentPortfolioScanExperiment()
    : NO_DIALOG;
}
