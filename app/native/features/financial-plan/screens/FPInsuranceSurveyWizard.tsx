import {useLayoutEffect, useState} from 'react';
import {useStepBack} from '#/components/useStepBack';
import {isSameData} from '#/domain/utilities';
import {formActions} from '#/features/planner/formSlice';
import {getStoredAnswers} from '#/features/planner/plan/answers';
import type {ScreenProps} from '#/state/routes';
import {dispatch, useAppSelector} from '#/state/store';
import {INSURANCE_SURVEY_RESULTS_LOADER, MARITAL_STATUS, type SurveyStep} from '../insurance/constants';
import {HowMuchCovered} from '../insurance/HowMuchCovered';
import {InsuranceSurveyResultsLoader} from '../insurance/InsuranceSurveyResultsLoader';
import {LeadToPlan} from '../insurance/LeadToPlan';
import {MaritalStatus} from '../insurance/MaritalStatus';
import {type SurveyAnswers, stepBeside, surveyAnswersIn} from '../insurance/survey';
import {WhosCoveringExpense} from '../insurance/WhosCoveringExpense';
import {WhosIncluded} from '../insurance/WhosIncluded';

const QUESTIONS = {
  MARITAL_STATUS: MaritalStatus,
  WHOS_COVERING_EXPENSE: WhosCoveringExpense,
  WHOS_INCLUDED: WhosIncluded,
  HOW_MUCH_COVERED: HowMuchCovered,
};

function hold({maritalStatus, childCount, healthInsurance}: SurveyAnswers) {
  dispatch(formActions.setMaritalStatus(maritalStatus));
  dispatch(formActions.setChildCount(childCount));
  dispatch(formActions.setHealthInsuranceDetails(healthInsurance));
}

export function FPInsuranceSurveyWizard({
  navigation,
  route: {params},
}: ScreenProps<'financial_planning_insurance_survey'>) {
  const hasPlan = useAppSelector(state => !!getStoredAnswers(state));
  const saved = useAppSelector(state => surveyAnswersIn(getStoredAnswers(state)), isSameData);
  const answers = useAppSelector(({form}) => surveyAnswersIn(form), isSameData);
  // Undefined until the saved answers have been copied into the form.
  const [step, setStep] = useState<SurveyStep>();
  useLayoutEffect(() => hold(saved), [saved]);
  useLayoutEffect(() => setStep(shown => (shown && !params?.retake ? shown : MARITAL_STATUS)), [params]);

  function goBack() {
    if (step && step !== MARITAL_STATUS) setStep(stepBeside(step, -1, answers));
    else navigation.goBack();
  }
  useStepBack({onBack: goBack});

  if (!hasPlan) return <LeadToPlan />;
  if (!step) return null;
  if (step === INSURANCE_SURVEY_RESULTS_LOADER)
    return <InsuranceSurveyResultsLoader answers={answers} onFailure={goBack} />;
  const Question = QUESTIONS[step];
  return (
    <Question
      answers={answers}
      onCTAClick={changes => {
        hold({...answers, ...changes});
        setStep(stepBeside(step, 1, {...answers, ...changes}));
      }}
    />
  );
}
