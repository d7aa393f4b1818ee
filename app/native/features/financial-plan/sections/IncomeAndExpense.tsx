import {TypographyColors} from '#/components/primary/vantile/typography';
import {getStoredAnswers} from '#/features/planner/plan/answers';
import {calculateMaxMonthlySavings} from '#/features/planner/plan/savings';
import {useAppSelector} from '#/state/store';
import {cashFlowRows, savingsPotentialText} from './cashFlows';
import {CapturedSection, PlanSection} from './PlanSection';

type Props = {isCapture?: boolean; openEditor: (key: string) => void};

export function IncomeAndExpense({isCapture, openEditor}: Props) {
  const answers = useAppSelector(getStoredAnswers) ?? {};
  const potential = useAppSelector(state => calculateMaxMonthlySavings(state, answers));
  const rows = cashFlowRows(answers);
  if (isCapture) return <CapturedSection title="Income and Expenses" rows={rows} />;
  return (
    <PlanSection
      id="accordion-income-expense-section"
      title="Additional savings potential"
      figure={savingsPotentialText(potential)}
      figureColor={potential > 0 ? TypographyColors.bold : TypographyColors.loss}
      figureTestID="additional-savings-potential-value"
      rows={rows}
      onPress={({key}) => openEditor(key)}
    />
  );
}
