import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {MF_INVESTMENT_STEPS} from '#/domain/investConstants';
import {isOutdated} from '#/features/offerings/investmentDates';
import {quietly} from '#/services/quietly';
import {dispatch, getState} from '#/state/store';
import {ABOVE_FOOTER, useFailureToast} from '../components/toasts';
import {renewForm} from '../investMfSlice';
import {formOf, guardInvestment} from './selectors';

const NEW_DAY = 'A new day has begun. Please check the dates and confirm again.';

/** An investment that was begun on an earlier day goes on with the dates of the new one; all that was chosen stays. */
export function useNewDay() {
  const showToast = useToast();
  const showFailure = useFailureToast();

  /** Returns whether the dates were those of another day. */
  return function renewDates() {
    const {formQuestion, investStep} = getState().investMf;
    if (!formQuestion || !isOutdated(formOf(getState())?.loadedOn)) return false;
    const isCurrent = guardInvestment();
    quietly(() => dispatch(renewForm(formQuestion))).then(result => {
      // The earlier steps show no dates.
      if (!isCurrent() || investStep !== MF_INVESTMENT_STEPS.COMPLETE_INVESTMENT_DETAILS) return;
      if (renewForm.fulfilled.match(result)) showToast({message: NEW_DAY, ...ABOVE_FOOTER});
      else showFailure('load today’s dates');
    });
    return true;
  };
}
