import {useState} from 'react';
import {AmountField} from '#/components/primary/vantile/inputs/AmountField';
import {HOW_MUCH_COVERED} from './constants';
import {SurveyQuestion} from './SurveyQuestion';
import type {StepProps} from './survey';

export function HowMuchCovered({answers: {healthInsurance}, onCTAClick}: StepProps) {
  const [amount, setAmount] = useState(String(healthInsurance.coverage || ''));
  return (
    <SurveyQuestion
      step={HOW_MUCH_COVERED}
      canContinue={!!amount}
      onContinue={() => onCTAClick({healthInsurance: {...healthInsurance, coverage: Number(amount)}})}
    >
      <AmountField
        autoFocus
        placeholder="Enter coverage amount"
        testID="textinput-coverage"
        keyboardType="number-pad"
        value={amount}
        onChangeValue={setAmount}
      />
    </SurveyQuestion>
  );
}
