import {createSelector} from '@reduxjs/toolkit';
import type {ChildInputs} from '#/features/planner/goalPlansSlice';
import type {RootState} from '#/state/store';

/** What the parent has entered. Missing answers are empty texts. */
export const getInputDetails = createSelector(
  (state: RootState) => state.goalPlans,
  (inputs): ChildInputs => ({
    name: inputs.name ?? '',
    dob: inputs.dob ?? '',
    isExistingSavingExists: inputs.isExistingSavingExists,
    existingSavingAmount: inputs.existingSavingAmount ?? '',
    goalAmount: inputs.goalAmount ?? '',
    investmentStartDate: inputs.investmentStartDate ?? '',
    investmentEndDate: inputs.investmentEndDate ?? '',
  }),
);

export const getRecommendedGoalDetails = (state: RootState) => state.goalPlans.planRecommendedDetails;
export const getSelectedBandType = (state: RootState) => state.goalPlans.bandType ?? null;
export const getShowExtraCurricularPursuitsModal = (state: RootState) =>
  state.goalPlans.showExtraCurricularPursuitsModal;

const NO_FIGURES = {};

/** The figures of the chosen goal; undefined until the service has computed them. */
export function getBandFigures(
  state: RootState,
): RootState['goalPlans']['planRecommendedDetails']['bandOne'] {
  const band = getSelectedBandType(state);
  return band ? getRecommendedGoalDetails(state)[band] : NO_FIGURES;
}

/** The money that exists for the goal today: the savings that were entered, and what an existing plan holds. */
export const getSavingsToday = ({goalPlans}: RootState) =>
  goalPlans.currentExistingPortfolioWealth.reduce(
    (sum, {amount}) => sum + amount,
    Number(goalPlans.existingSavingAmount ?? 0),
  );

export const hasChild = (state: RootState) => !!state.goalPlans.name && !!state.goalPlans.investmentEndDate;
export const hasBand = (state: RootState) => !!getBandFigures(state).achievableWithSip;
