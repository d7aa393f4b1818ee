import {useState} from 'react';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {WHOS_COVERING_EXPENSE} from './constants';
import {SurveyQuestion} from './SurveyQuestion';
import {COVER_OPTIONS, NO_INSURANCE, type StepProps} from './survey';

export function WhosCoveringExpense({answers: {healthInsurance}, onCTAClick}: StepProps) {
  const held = [...healthInsurance.whos_covering].sort().join();
  const [chosen, setChosen] = useState(COVER_OPTIONS.find(({sources}) => sources.join() === held));
  const whos_covering = chosen?.sources ?? [];
  return (
    <SurveyQuestion
      step={WHOS_COVERING_EXPENSE}
      canContinue={!!chosen}
      onContinue={() =>
        onCTAClick({
          healthInsurance: whos_covering.length ? {...healthInsurance, whos_covering} : NO_INSURANCE,
        })
      }
    >
      <KvRadioGroup options={COVER_OPTIONS} selectedOption={chosen} onClickHandler={setChosen} />
    </SurveyQuestion>
  );
}
