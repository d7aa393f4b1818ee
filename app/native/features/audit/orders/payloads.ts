import {type DateLike, WIRE_FORMAT} from '#/domain/dates';
import {fromIndianClock, indianClock} from '#/domain/indianTime';
import {FUND_TYPES} from '#/domain/offeringConstants';
import {getAlternateAccountForMember} from '#/features/offerings/alternateAccount';
import type {OrderPassword} from '#/features/payments/records';
import {EXTERNAL_FUND, NSE_AUDIT} from '#/features/transactions/constants';
import {WITHDRAW_BY_KEYS} from '#/features/withdraw/constants';
import {getState} from '#/state/store';
import {plansOf} from '../figures';
import type {
  AuditExitFund,
  AuditPlan,
  ExternalAuditPlan,
  FundUUID,
  RebalanceInfo,
  RebalanceInfos,
} from '../records';

export type OrderOtpDetails = OrderPassword;

type OutsideAccount = {investorId: string; external: ExternalAuditPlan};

/** How many days from now each step starts. */
const DAYS = {reinvestment: 10, switch: 1, liquidWithdrawal: 18, liquidReinvestment: 21};

/** The date in India, where the order is carried out. */
export const asDay = (moment: DateLike) => indianClock(moment).format(WIRE_FORMAT);
export const inDays = (days: number) => fromIndianClock(indianClock().add(days, 'day'));

/** The day on which somebody ordered the switch that is carried out on this one. */
export const orderDayOf = (switchDate: string) =>
  indianClock(switchDate).subtract(DAYS.switch, 'day').format(WIRE_FORMAT);

const selectedOf = ({exitFunds}: AuditPlan) => exitFunds.filter(({isSelected}) => isSelected);

/** The service writes "All" as well as "ALL". */
const goesBy = ({withdrawType}: AuditExitFund, way: string) =>
  withdrawType.toLowerCase() === way.toLowerCase();

export function createInternalAuditPayloadData(
  account: RebalanceInfo,
  investOtp: OrderOtpDetails,
  withdrawOtp: OrderOtpDetails,
  isAllActionsTaken: boolean,
  isNseAudit: boolean,
) {
  const rebalance_instructions = plansOf(account)
    .filter(plan => selectedOf(plan).length)
    .map(plan => ({
      investor_id: account.investorId,
      product_account_id: account.productAccountId,
      offering: {
        code: plan.offering,
        name: plan.offeringName,
        template_name: plan.offeringTemplateName,
        template_code: plan.offeringTemplateCode,
      },
      instruction: {
        withdraw: {
          funds_split_withdraw: selectedOf(plan).map(fund => ({
            fund_scheme_code: fund.fundCode,
            folio_number: fund.folioNumber,
            withdraw_by: fund.withdrawType,
            value: goesBy(fund, WITHDRAW_BY_KEYS.AMOUNT) ? fund.exitAmount : fund.exitUnit,
            fund_uuid: fund.fundUUID,
          })),
        },
        invest: {
          form_type: 'one_click',
          start_date: asDay(inDays(DAYS.reinvestment)),
          funds_split: plan.reinvestFunds.map(fund => ({
            fund_scheme_id: fund.fundSchemeId,
            amount: fund.recommendedReinvestAmount,
            fund_uuid: fund.fundUUID,
          })),
          investor_id: getAlternateAccountForMember(account.investorId).memberId,
        },
      },
    }));
  return {
    rebalance_instructions,
    dismiss_notification: true,
    nominee_compliance_otp: {...investOtp, skip: false},
    ...withdrawOtp,
    value: withdrawOtp.contact_detail,
    withOTP: true,
    all_audit_actions_taken: isAllActionsTaken,
    intent: isNseAudit ? NSE_AUDIT : '',
  };
}

/** The plan of outside funds takes its names from the long-term plan. */
const longTermPlanOf = ({offeringName, offeringTemplateName}: AuditPlan) => ({
  code: FUND_TYPES.ALA_CARTE,
  name: offeringName,
  template_code: FUND_TYPES.ALA_CARTE,
  template_name: offeringTemplateName,
});

function liquidFundFor({switchInFunds}: ExternalAuditPlan, {amcCode}: AuditExitFund) {
  const fund = switchInFunds[amcCode];
  if (!fund) throw new Error(`No liquid fund of the house ${amcCode}`);
  return fund;
}

export const createExternalSwitchPayloadData = (
  {investorId, external}: OutsideAccount,
  leadId: string,
  withdrawOtp: OrderOtpDetails,
  investOtp: OrderOtpDetails,
) => ({
  investor_id: investorId,
  form_type: 'one_click',
  lead_id: leadId,
  offering: longTermPlanOf(external),
  instruction: {
    frequency: 'ONE_TIME',
    installments: 1,
    start_date: inDays(DAYS.switch).toISOString(),
    switch_funds: selectedOf(external).map(fund => ({
      from: fund.fundId,
      to: liquidFundFor(external, fund).fundId,
      switch_by: goesBy(fund, WITHDRAW_BY_KEYS.ALL) ? 'ALL_UNITS' : 'UNIT',
      value: fund.exitUnit,
      folio_number: fund.folioNumber,
      switch_out: fund.fundUUID,
      switch_in: liquidFundFor(external, fund).fundUUID,
    })),
    application: 'zozezozeru_dez',
    intent: EXTERNAL_FUND,
  },
  ...withdrawOtp,
  nominee_compliance_otp: investOtp,
});

type LiquidLine = {
  fund_scheme_code: string | number | undefined;
  withdraw_by: string;
  value: number;
  folio_number: string;
  fund_uuid: FundUUID;
};

/** Funds with the same folio and fund house go into one liquid holding. As all of it is sold, it may be named only once. */
function liquidHoldingsOf(plan: ExternalAuditPlan) {
  const lines = new Map<string, LiquidLine>();
  for (const fund of selectedOf(plan)) {
    const {fundCode, fundUUID} = liquidFundFor(plan, fund);
    const holding = `${fundCode} ${fund.folioNumber}`;
    lines.set(holding, {
      fund_scheme_code: fundCode,
      withdraw_by: WITHDRAW_BY_KEYS.ALL,
      value: Math.round(((lines.get(holding)?.value ?? 0) + fund.exitAmount) * 100) / 100,
      folio_number: fund.folioNumber,
      fund_uuid: fundUUID,
    });
  }
  return [...lines.values()];
}

export const createExternalDraftInstructionPayloadData = (
  {investorId, external}: OutsideAccount,
  isAllActionsTaken: boolean,
  switchInstructionId: string,
  isNseAudit: boolean,
) => ({
  investor_id: investorId,
  all_audit_actions_taken: isAllActionsTaken,
  intent: isNseAudit ? NSE_AUDIT : 'portfolio_scan',
  offering: longTermPlanOf(external),
  instruction: {
    withdraw: {
      start_date: inDays(DAYS.liquidWithdrawal).toISOString(),
      funds_split_withdraw: liquidHoldingsOf(external),
    },
    invest: {
      form_type: 'one_click',
      start_date: inDays(DAYS.liquidReinvestment).toISOString(),
      funds_split: external.reinvestFunds.map(fund => ({
        fund_scheme: fund.fundSchemeId,
        amount: fund.recommendedReinvestAmount,
        fund_uuid: fund.fundUUID,
      })),
    },
  },
  dismiss_notification: false,
  switch_instruction_id: switchInstructionId,
});

export type AuditRebalanceRequest = ReturnType<typeof createInternalAuditPayloadData>;
export type AuditSwitchRequest = ReturnType<typeof createExternalSwitchPayloadData>;
export type AuditDraftInstructionRequest = ReturnType<typeof createExternalDraftInstructionPayloadData>;

/** An exchange sells outside funds in the same way as funds held here, so their records are brought into that order's form. */
export const convertExternalToInternalStructure = (): RebalanceInfos =>
  Object.fromEntries(
    Object.entries(getState().portfolioAudit.externalRebalanceInfo).map(([memberId, {external, ...info}]) => [
      memberId,
      {...info, offerings: external && {[external.offering]: external}},
    ]),
  );
