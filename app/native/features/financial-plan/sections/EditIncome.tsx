import {useState} from 'react';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {numberIn} from '#/domain/amounts';
import type {Answer} from '#/features/planner/records';
import {useOnMount} from '#/state/hooks';
import {expenseFloorError} from '../amounts';
import {financialPlanEvents} from '../events';
import {useInputErrors} from '../hooks/useInputErrors';
import {type CashFlow, changedCashFlow} from './cashFlows';
import {EditorAmount} from './EditorAmount';
import {useEditorSave} from './useEditorSave';

type Props = {flow: CashFlow; stored?: Answer; onSaved: () => void};

export function EditIncome({flow: {key, name, isYearly}, stored, onSaved}: Props) {
  const [text, setText] = useState(String(stored ?? ''));
  const [errors, check] = useInputErrors();
  const [save, isSaving] = useEditorSave(
    () => financialPlanEvents.onClick.playgroundPlanSave({financial_plan_goal: 'Income'}),
    onSaved,
  );
  useOnMount(() => financialPlanEvents.onLoad.financialPlanCashFlowsPV({fp_cashflow_context: 'Income'}));

  const amount = numberIn(text);
  const error = errors[key]?.message || (key === 'monthlyExpense' && amount ? expenseFloorError(amount) : '');
  return (
    <>
      <EditorAmount
        label={name}
        placeholder="Enter amount"
        suffix={isYearly ? 'Annually' : 'Monthly'}
        testID={`textinput-edit-${key}`}
        value={text}
        error={error}
        isDisabled={isSaving}
        onChangeValue={typed => {
          check(key, typed);
          setText(typed);
        }}
      />
      <KvButton
        testID="button-edit-incomeExpense-update"
        disabled={!!error}
        isLoading={isSaving}
        onPress={() => save({newFormData: changedCashFlow(key, text)})}
      >
        Save
      </KvButton>
    </>
  );
}
