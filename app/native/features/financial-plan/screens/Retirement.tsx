import {useState} from 'react';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {useStepBack} from '#/components/useStepBack';
import {NUMBER_70} from '#/domain/numbers';
import {formActions} from '#/features/planner/formSlice';
import {calculateCurrentAge, retirementAgeError, typedYears} from '#/features/planner/plan/ages';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {dispatch, useAppSelector} from '#/state/store';
import {useOpenPlan} from '../hooks/useOpenPlan';
import {QuestionFrame} from '../questionnaire/QuestionFrame';

const TOO_LATE =
  'We are unable to move forward with this financial plan, as it only supports retirement up to the age of 70.';

export function Retirement() {
  const navigation = useStackNavigation();
  const members = useAppSelector(({user}) => user.userDetailsResponse?.members);
  const [age, setAge] = useState('');
  const [first] = members ?? [];
  const currentAge = calculateCurrentAge(first?.date_of_birth) ?? 0;
  useStepBack({onBack: useOpenPlan()});
  // A link may have skipped the question for the date of birth.
  useOnMount(() => {
    if (!first?.date_of_birth) navigation.replace('financial_plan_form');
  });

  const error = retirementAgeError(age, currentAge);
  const whose =
    members?.length === 1
      ? ''
      : ` This is derived based on ${first?.display_name}'s information. Please contact us for further assistance.`;
  return (
    <QuestionFrame
      step="retirement"
      isBlocked={!age || !!error}
      store={() => dispatch(formActions.setRetirement({key: age, label: age, sublabel: ''}))}
    >
      <KvInputBox
        autoFocus
        aria-label="Retirement age"
        testID="textinput-retirement"
        keyboardType="number-pad"
        bottomMargin={a.mb0}
        value={age}
        isError={!!error}
        onChangeValue={text => setAge(typedYears(text, age))}
      />
      {!!error && <InputInfo message={error} />}
      <InputInfo hideIcon message="Most people retire by age of 60" />
      {currentAge + 2 >= NUMBER_70 && <InputInfo message={TOO_LATE + whose} />}
    </QuestionFrame>
  );
}
