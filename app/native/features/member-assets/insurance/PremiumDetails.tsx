import {useEffect, useState} from 'react';
import {SwitchCard} from '#/components/primary/vantile/choices/SwitchCard';
import {AmountField, leadingDigits} from '#/components/primary/vantile/inputs/AmountField';
import {ChoiceField} from '#/components/primary/vantile/pickers/ChoiceField';
import {DateField} from '#/components/primary/vantile/pickers/DateField';
import {DD_MMMM_YYYY, readDate} from '#/domain/dates';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {LIFE_INSURANCE_FREQUENCY_DATA, TENURE_TRACK} from './constants';
import {FieldGroup} from './FieldGroup';
import {latestDueDate} from './lifeRules';
import {logLifeStep} from './logLifeStep';
import {StepField} from './StepField';
import {insuranceActions} from './slice';

/** The second step of a life insurance policy: the premium, how often it is paid, and for how long. */
export function PremiumDetails() {
  const dispatch = useAppDispatch();
  const form = useAppSelector(state => state.insurance);
  const [today] = useState(() => readDate(new Date()).startOf('day'));
  const frequency = LIFE_INSURANCE_FREQUENCY_DATA.find(({key}) => key === form.policyFrequency);
  const insurer = form.selectedInsuranceProvider.title;

  useEffect(() => {
    logLifeStep('Premium Details', insurer);
  }, [insurer]);

  function onTillMaturityToggle(isOn: boolean) {
    dispatch(insuranceActions.setTillMaturity(isOn));
    if (isOn) dispatch(insuranceActions.setPolicyTenure(form.maxTenure));
  }

  function onDueOnEndMonth(isOn: boolean) {
    dispatch(insuranceActions.setDueOnEndMonth(isOn));
    if (isOn) dispatch(insuranceActions.setPolicyDueDate(today.endOf('month').format('YYYY-MM-DD')));
  }

  return (
    <>
      <ChoiceField
        label="Premium payment frequency"
        placeholder="Select a frequency"
        title="Premium Frequency"
        testID="dropdown-premium-frequency"
        options={LIFE_INSURANCE_FREQUENCY_DATA}
        selectedKey={form.policyFrequency}
        onPick={({key}) => dispatch(insuranceActions.setPolicyFrequency(key))}
      />
      {frequency && (
        <AmountField
          label={`${frequency.label} premium amount`}
          placeholder="Enter amount"
          testID="textinput-premium-amount"
          keyboardType="number-pad"
          readDigits={leadingDigits}
          value={form.premiumAmount}
          onChangeValue={digits => dispatch(insuranceActions.setPremiumAmount(digits))}
        />
      )}
      <FieldGroup label="Premium payment tenure">
        <StepField
          label="Premium payment tenure"
          testID="slider-premium-tenure"
          max={Number(form.maxTenure)}
          marks={TENURE_TRACK}
          suffix={Number(form.paymentTenure) > 1 ? ' yrs' : ' year'}
          value={form.paymentTenure}
          onChange={years => dispatch(insuranceActions.setPolicyTenure(years))}
        />
        <SwitchCard
          label="Till maturity"
          testID="switch-till-maturity"
          enabled={form.isTillMaturity}
          onToggle={onTillMaturityToggle}
        />
      </FieldGroup>
      <FieldGroup label="Next premium due date">
        <DateField
          placeholder="Select Premium date"
          testID="dropdown-premium-date"
          hasIcon
          style={null}
          format={DD_MMMM_YYYY}
          pickedFormat="D MMMM, YYYY"
          minDate={today.toDate()}
          maxDate={latestDueDate(today, form.policyMaturityDate).toDate()}
          value={form.premiumDueDate}
          onChange={day => dispatch(insuranceActions.setPolicyDueDate(day))}
        />
        <SwitchCard
          label="Due on last of the month"
          testID="switch-month-end"
          enabled={form.isDueOnEndMonth}
          onToggle={onDueOnEndMonth}
        />
      </FieldGroup>
    </>
  );
}
