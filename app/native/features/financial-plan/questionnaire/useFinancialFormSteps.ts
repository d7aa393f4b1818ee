import {formActions} from '#/features/planner/formSlice';
import {useOnFocus} from '#/state/hooks';
import {dispatch, useAppSelector} from '#/state/store';
import {numberOf, type Step} from './steps';

/** The number of a question is its position among the questions to ask, so it is right no matter how the question was opened. */
export function useFinancialFormSteps(step: Step) {
  const currentStep = useAppSelector(({form}) => numberOf(step, form));
  const totalSteps = useAppSelector(({form}) => form.totalSteps);
  useOnFocus(() => void dispatch(formActions.stepProgress(currentStep)));
  return {currentStep, totalSteps};
}
