import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {MARITAL_STATUS, MARRIED, SINGLE} from './constants';
import {KidsRow} from './KidsRow';
import {SurveyQuestion} from './SurveyQuestion';
import type {StepProps} from './survey';

const OPTIONS = [
  {key: SINGLE, label: "I'm single"},
  {key: MARRIED, label: "I'm married"},
];

export function MaritalStatus({answers, onCTAClick}: StepProps) {
  const [maritalStatus, setMaritalStatus] = useState(answers.maritalStatus);
  const [kids, setKids] = useState(answers.childCount);
  const isMarried = maritalStatus === MARRIED;
  return (
    <SurveyQuestion
      step={MARITAL_STATUS}
      canContinue={!!maritalStatus}
      onContinue={() => onCTAClick({maritalStatus, childCount: isMarried ? kids : 0})}
    >
      <KvRadioGroup
        options={OPTIONS}
        selectedOption={{key: maritalStatus}}
        onClickHandler={({key}) => setMaritalStatus(key)}
      />
      {isMarried && (
        <View style={[a.divider, a.mt4, a.pt16]}>
          <KidsRow label="I have kids" count={kids} onChange={setKids} />
        </View>
      )}
    </SurveyQuestion>
  );
}
