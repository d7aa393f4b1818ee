import {AmountField} from '#/components/primary/vantile/inputs/AmountField';
import {AMOUNT_RULES, type AmountStep} from '../questionnaire/amountRules';
import {KnownAmounts} from '../questionnaire/KnownAmounts';
import {QuestionFrame} from '../questionnaire/QuestionFrame';
import {useAmountAnswer} from '../questionnaire/useAmountAnswer';

export const IncomeAfterTaxes = () => <AmountQuestion step="income_after_tax" />;
export const SpouseIncome = () => <AmountQuestion step="spouse_income" />;
export const OtherAnnualIncome = () => <AmountQuestion step="other_annual_income" />;
export const MonthlySpend = () => <AmountQuestion step="monthly_spends" />;
export const OtherOneTimeExpense = () => <AmountQuestion step="onetime_expense" />;
export const MonthlySIP = () => <AmountQuestion step="monthly_sip" />;
export const MutualFundPortfolio = () => <AmountQuestion step="mutual_fund_portfolio" />;
export const StockPortfolio = () => <AmountQuestion step="stock_portfolio" />;
export const OtherProvidentFunds = () => <AmountQuestion step="other_provident_funds" />;
export const FixedDeposit = () => <AmountQuestion step="fixed_deposit" />;

function AmountQuestion({step}: {step: AmountStep}) {
  const {known, isAsked, isBlocked, store, field} = useAmountAnswer(step);
  return (
    <QuestionFrame step={step} store={store} isBlocked={isBlocked} canSkip={AMOUNT_RULES[step].canSkip}>
      <KnownAmounts known={known} />
      {isAsked && <AmountField {...field} />}
    </QuestionFrame>
  );
}
