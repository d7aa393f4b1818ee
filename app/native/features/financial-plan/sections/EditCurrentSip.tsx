import {useState} from 'react';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import type {Answer} from '#/features/planner/records';
import {financialPlanEvents} from '../events';
import {useInputErrors} from '../hooks/useInputErrors';
import {EditorAmount} from './EditorAmount';
import {useEditorSave} from './useEditorSave';

export function EditCurrentSip({stored, onSaved}: {stored?: Answer; onSaved: () => void}) {
  const [monthlySIP, setMonthlySIP] = useState(String(stored || 0));
  const [errors, check] = useInputErrors({}, 'Monthly SIP should be less than 25Cr');
  const [save, isSaving] = useEditorSave(
    () => financialPlanEvents.onClick.playgroundPlanSave({financial_plan_goal: 'Current SIP'}),
    onSaved,
  );
  return (
    <>
      <EditorAmount
        label="External SIP"
        placeholder="Enter monthly SIP"
        suffix="Monthly"
        testID="textinput-edit-monthly-sip"
        value={monthlySIP}
        error={errors.monthlySIP?.message}
        isDisabled={isSaving}
        onChangeValue={text => {
          check('monthlySIP', text);
          setMonthlySIP(text);
        }}
      />
      <KvButton
        testID="button-edit-external-sip-update"
        disabled={errors.monthlySIP?.hasError}
        isLoading={isSaving}
        onPress={() => save({newFormData: {monthlySIP}})}
      >
        Save
      </KvButton>
    </>
  );
}
