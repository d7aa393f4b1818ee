import {useState} from 'react';
import {TypographyColors} from '#/components/primary/vantile/typography';
import {getStoredAnswers} from '#/features/planner/plan/answers';
import {calculateMaxMonthlySavings} from '#/features/planner/plan/savings';
import {useAppSelector} from '#/state/store';
import {CASH_FLOWS, type CashFlow, cashFlowRows, savingsPotentialText} from './cashFlows';
import {EditEMIs} from './EditEMIs';
import {EditIncome} from './EditIncome';
import {EditorSheet} from './EditorSheet';
import {CapturedSection, PlanSection} from './PlanSection';

type Props = {isCapture?: boolean; scrollToTop: () => void};

export function IncomeAndExpense({isCapture, scrollToTop}: Props) {
  const answers = useAppSelector(getStoredAnswers) ?? {};
  const potential = useAppSelector(state => calculateMaxMonthlySavings(state, answers));
  const [editor, setEditor] = useState<'flow' | 'loans'>();
  const [flow, setFlow] = useState<CashFlow>(CASH_FLOWS[0]);
  const rows = cashFlowRows(answers);
  if (isCapture) return <CapturedSection title="Income and Expenses" rows={rows} />;

  const close = () => setEditor(undefined);
  function onSaved() {
    close();
    scrollToTop();
  }

  return (
    <>
      <PlanSection
        id="accordion-income-expense-section"
        title="Additional savings potential"
        figure={savingsPotentialText(potential)}
        figureColor={potential > 0 ? TypographyColors.bold : TypographyColors.loss}
        figureTestID="additional-savings-potential-value"
        rows={rows}
        onPress={row => {
          if (row.flow) setFlow(row.flow);
          setEditor(row.flow ? 'flow' : 'loans');
        }}
      />
      <EditorSheet title={flow.kind} isOpen={editor === 'flow'} onClose={close}>
        <EditIncome key={flow.key} flow={flow} stored={answers[flow.key]} onSaved={onSaved} />
      </EditorSheet>
      {editor === 'loans' && <EditEMIs answers={answers} onClose={close} onSaved={onSaved} />}
    </>
  );
}
