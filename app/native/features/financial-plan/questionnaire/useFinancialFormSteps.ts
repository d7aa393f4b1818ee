import {formActions} from '#/features/planner/formSlice';
import {useOnFocus} from '#/state/hooks';
import {dispatch, useAppSelector} from '#/state/store';
import {numberOf, type Step} from './steps';

/** A question's number is its place on the path, so it is right however the question was come to. */
export function useFinancialFormSteps(step: Step) {
  const currentStep = useAppSelector(({form}) => numberOf(step, form));
  const totalSteps = useAppSelector(({form}) => form.totalSteps);
  useOnFocus(() => void dispatch(formActions.stepProgress(currentStep)));
  return {currentStep, totalSteps};
}
