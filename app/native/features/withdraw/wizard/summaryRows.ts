import type {CollapsibleOption} from '#/components/primary/vantile/accordions/CollapsibleComponent';
import {TypographyColors} from '#/components/primary/vantile/typography';
import {WITHDRAW_INTENT_TYPE} from '#/domain/accountConstants';
import {rupees} from '../amounts';
import {sumOf} from '../cart';
import type {WithdrawState} from '../slice';
import {creditDayOf, getExitLoadAmountFundSplit} from '../summary';
import {getGainOrLossColor} from '../taxChart';

const UNKNOWN = '-';

/** The rows of the summary's two cards. What the service hasn't told of this very split is a dash, and never 0. */
export function getSummary(wizard: WithdrawState) {
  const {taxOnWithdrawJsonResponse: tax, transactionWithdrawJsonResponse: form, withdrawAmount = 0} = wizard;
  const exitLoad = tax && form && getExitLoadAmountFundSplit(tax.folio_splits, form.investments);
  const totalExitLoad = exitLoad?.totalExitLoadAmount ?? 0;
  const gains = tax?.tax_on_gains;
  const totalGains = sumOf([gains?.long_term_gains, gains?.short_term_gains]);
  const longTermTax = Number(gains?.long_term_gains_tax) || 0;
  const shortTermTax = Number(gains?.short_term_gains_tax) || 0;

  const netAmount = (name: string, grossName: string): CollapsibleOption => ({
    key: 'NET_WITHDRAW_AMOUNT',
    headingColumn: {name, value: rupees(withdrawAmount - totalExitLoad)},
    expandedColumn: [
      {name: grossName, value: rupees(withdrawAmount)},
      {name: 'Exit Load', value: exitLoad ? `- ${rupees(totalExitLoad)}` : UNKNOWN},
    ],
  });

  const TAX_GAINS_GROUP: CollapsibleOption[] = [
    {
      key: 'EXITLOAD',
      headingColumn: {name: 'Exit Load', value: exitLoad ? rupees(totalExitLoad) : UNKNOWN},
      expandedColumn: exitLoad?.fundSplitData.map(({scheme_name = '', exit_load_amount}) => ({
        name: scheme_name,
        value: `₹ ${exit_load_amount ?? 0}`,
      })),
    },
    {
      key: 'GAINS',
      headingColumn: {
        name: 'Gains',
        value: gains ? rupees(totalGains) : UNKNOWN,
        valueColor: getGainOrLossColor(totalGains),
      },
      expandedColumn: gains && [
        {name: 'Long Term Capital Gains', value: rupees(gains.long_term_gains)},
        {name: 'Short Term Capital Gains', value: rupees(gains.short_term_gains)},
      ],
    },
    {
      key: 'TAX',
      headingColumn: {
        name: 'Tax',
        value: gains ? rupees(longTermTax + shortTermTax) : UNKNOWN,
        valueColor: TypographyColors.high_contrast,
      },
      expandedColumn: gains && [
        {name: 'From LTCG', value: `₹ ${longTermTax}`},
        {name: 'From STCG', value: `₹ ${shortTermTax}`},
      ],
    },
    {...netAmount('Net Switch Amount', 'Switching'), hide: wizard.intent === WITHDRAW_INTENT_TYPE.WITHDRAW},
  ];

  const creditedBy = exitLoad && creditDayOf(wizard.finalisedWithdrawFundSplit);
  const SUMMARY: CollapsibleOption[] = [
    netAmount('You will Get', 'Withdrawing'),
    {key: 'BANK', headingColumn: {name: 'Bank', value: form?.masked_account_number}},
    {key: 'CREDITED_DAYS', headingColumn: {name: 'Credited by', value: creditedBy || UNKNOWN}},
  ];

  const charges = exitLoad && {
    exit_load_applicable: totalExitLoad > 0,
    stcg_applicable: shortTermTax > 0,
    ltcg_applicable: longTermTax > 0,
  };
  return {TAX_GAINS_GROUP, SUMMARY, charges};
}
