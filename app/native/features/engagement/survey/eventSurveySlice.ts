import {createSlice} from '@reduxjs/toolkit';
import {setterOf} from '#/state/setterOf';

/** How far the investor came on the way to an investment or a goal. Somebody who leaves before the end is asked why. */
const initialState = {
  showEventSurvey: false,
  isUserVisitedRecommendedPage: false,
  isUserVisitedCompleteInvestmentSummary: false,
  isUserVisitedPaymentPage: false,
  isUserVisitedChooseGoalBandPage: false,
  isUserCreatedGoalPlan: false,
  showEventSurveyForGoalCreationDropOff: false,
};

const set = setterOf<typeof initialState>();

const slice = createSlice({
  name: 'eventSurvey',
  initialState,
  reducers: {
    invalidate: () => initialState,
    setEventSurvey: set('showEventSurvey'),
    setIsUserVisitedRecommendedPage: set('isUserVisitedRecommendedPage'),
    setIsUserVisitedCompleteInvestmentSummary: set('isUserVisitedCompleteInvestmentSummary'),
    setIsUserVisitedPaymentPage: set('isUserVisitedPaymentPage'),
    setIsUserVisitedChooseGoalBandPage: set('isUserVisitedChooseGoalBandPage'),
    setIsUserCreatedGoalPlan: set('isUserCreatedGoalPlan'),
    setShowEventSurveyForGoalCreationDropOff: set('showEventSurveyForGoalCreationDropOff'),
  },
});

export const eventSurveyActions = slice.actions;
export const eventSurveyReducer = slice.reducer;
