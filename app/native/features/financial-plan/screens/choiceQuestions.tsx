import {useState} from 'react';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {COLLEGE_OPTIONS} from '#/features/planner/constants';
import {formActions} from '#/features/planner/formSlice';
import type {Option} from '#/features/planner/records';
import {dispatch, useAppSelector} from '#/state/store';
import {KIDS_OPTIONS, NO, YES} from '../questionnaire/choices';
import {QuestionFrame} from '../questionnaire/QuestionFrame';
import {pathOf, type Step} from '../questionnaire/steps';

/**
 * Whether the question about the spouse's income was answered with "No". The flag can't tell, as it is false
 * from the start, but after a "No" there is one step less.
 */
const useWasSpouseDeclined = () =>
  useAppSelector(({form}) => form.totalSteps < pathOf({...form, includeSpouseIncome: true}).length);

export function KidsSelection() {
  const earlier = useAppSelector(({form}) => form.kidsCount.key);
  const wasDeclined = useWasSpouseDeclined();
  function store(kidsCount: Option) {
    dispatch(formActions.setkidsCount(kidsCount));
    // The spouse's income counts as a step until the answer is "No".
    dispatch(formActions.stepSkipProgress(pathOf({kidsCount, includeSpouseIncome: !wasDeclined}).length));
  }
  return <ChoiceQuestion step="kids_form" options={KIDS_OPTIONS} earlier={earlier} store={store} />;
}

export function KidsCollege() {
  const earlier = useAppSelector(({form}) => form.college.key);
  const store = (college: Option) => dispatch(formActions.setCollege(college));
  return <ChoiceQuestion step="kids_college" options={COLLEGE_OPTIONS} earlier={earlier} store={store} />;
}

export function IncludeSpouseIncome() {
  const kidsCount = useAppSelector(({form}) => form.kidsCount);
  const wasDeclined = useWasSpouseDeclined();
  function store({key}: Option) {
    const includeSpouseIncome = key === YES.key;
    dispatch(formActions.setIncludeSpouseIncome(includeSpouseIncome));
    // Clear the amount, because the plan counts every amount that it finds.
    if (!includeSpouseIncome) dispatch(formActions.setSpouseIncome(''));
    dispatch(formActions.stepSkipProgress(pathOf({kidsCount, includeSpouseIncome}).length));
  }
  return (
    <ChoiceQuestion
      step="spouse_income_choice"
      options={[YES, NO]}
      earlier={wasDeclined ? NO.key : undefined}
      store={store}
    />
  );
}

type Props = {step: Step; options: Option[]; earlier?: string; store: (chosen: Option) => void};

function ChoiceQuestion({step, options, earlier, store}: Props) {
  const [chosen, setChosen] = useState(options.find(({key}) => key === earlier) ?? options[0]);
  return (
    <QuestionFrame step={step} store={() => chosen && store(chosen)}>
      <KvRadioGroup options={options} selectedOption={chosen} onClickHandler={setChosen} />
    </QuestionFrame>
  );
}
