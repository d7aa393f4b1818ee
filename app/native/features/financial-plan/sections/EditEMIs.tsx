import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {
  KvSize16Weight520,
  KvSize18Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {numberIn} from '#/domain/amounts';
import {formateDateForDatePicker} from '#/domain/dates';
import type {Loan, PlanAnswers} from '#/features/planner/records';
import {useOnMount} from '#/state/hooks';
import {LoanEndField} from '../components/LoanEndField';
import {financialPlanEvents} from '../events';
import {useInputErrors} from '../hooks/useInputErrors';
import {useShowFooterInAndroid} from '../hooks/useShowFooterInAndroid';
import {eachLoan, LOANS, type LoanKey} from '../loans';
import {EditorAmount} from './EditorAmount';
import {useEditorSave} from './useEditorSave';

type Props = {answers: PlanAnswers; onClose: () => void; onSaved: () => void};

const loansIn = (answers: PlanAnswers) =>
  eachLoan(key => ({
    amount: answers[key]?.amount ?? '',
    maturity: answers[key]?.maturity ?? formateDateForDatePicker(new Date().toISOString()),
  }));

export function EditEMIs({answers, onClose, onSaved}: Props) {
  const [opened] = useState(() => loansIn(answers));
  const [loans, setLoans] = useState(opened);
  const [errors, check] = useInputErrors({}, 'EMI amount should be less than 25Cr');
  const isFooterShown = useShowFooterInAndroid();
  const [save, isSaving] = useEditorSave(
    () => financialPlanEvents.onClick.playgroundPlanSave({financial_plan_goal: 'EMI'}),
    onSaved,
  );
  useOnMount(() => financialPlanEvents.onLoad.financialPlanCashFlowsPV({fp_cashflow_context: 'EMI'}));

  const change = (key: LoanKey, part: Partial<Loan>) => setLoans({...loans, [key]: {...loans[key], ...part}});
  function reset() {
    setLoans(opened);
    for (const {key} of LOANS) check(key, '');
  }
  // Only what was changed here: the others may have been changed on another phone.
  function handleUpdate() {
    const changed = LOANS.filter(({key}) => loans[key] !== opened[key]);
    const loanOf = (key: LoanKey) => (numberIn(loans[key].amount) ? loans[key] : {amount: '', maturity: ''});
    save({newFormData: Object.fromEntries(changed.map(({key}) => [key, loanOf(key)]))});
  }

  const footer = (
    <KvFooterButton
      customStyle={[a.px16, a.pt12]}
      buttonActions={[
        {
          label: 'Reset',
          variant: 'secondaryLight',
          testID: 'button-edit-emi-reset',
          disabled: isSaving,
          onPress: reset,
        },
        {
          label: 'Update',
          testID: 'button-edit-emi-update',
          disabled: LOANS.some(({key}) => errors[key]?.hasError),
          isLoading: isSaving,
          onPress: handleUpdate,
        },
      ]}
    />
  );
  return (
    <KvBottomSheet
      open
      hasFullHeight
      label="EMIs"
      onDismiss={onClose}
      footer={isFooterShown ? {component: footer} : undefined}
      header={
        <View style={[a.flexRowVerticalCenter, a.justifyContentSpaceBetween, a.pl24, a.pr8, a.pb8]}>
          <KvSize18Weight600>EMIs</KvSize18Weight600>
          <KvPressable role="button" style={a.pa16} onPress={onClose}>
            <KvSize16Weight520 color={TypographyColors.primary}>Close</KvSize16Weight520>
          </KvPressable>
        </View>
      }
    >
      {LOANS.map(({key, label}) => (
        <View key={key} style={[a.px16, a.pt4, a.mb24]}>
          <EditorAmount
            label={label}
            placeholder="Enter your investment"
            suffix="Monthly"
            testID={`textinput-edit-${key}`}
            bottomMargin={a.mb12}
            value={loans[key].amount}
            error={errors[key]?.message}
            isDisabled={isSaving}
            onChangeValue={amount => {
              check(key, amount);
              change(key, {amount});
            }}
          />
          <LoanEndField
            showContainerBorder
            testID={`dropdown-${key}-maturity`}
            pickerTestID={`datepicker-${key}-maturity`}
            maturity={loans[key].maturity}
            onChange={maturity => change(key, {maturity})}
          />
        </View>
      ))}
    </KvBottomSheet>
  );
}
