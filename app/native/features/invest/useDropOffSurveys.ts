import {useIsFocused} from '@react-navigation/native';
import {useEffect} from 'react';
import {shallowEqual} from 'react-redux';
import {eventSurveyActions} from '#/features/engagement/survey/eventSurveySlice';
import {useOnMount} from '#/state/hooks';
import {dispatch, getState, type RootState, useAppSelector} from '#/state/store';

const progressOf = ({eventSurvey: visits}: RootState) => ({
  hasPaid: visits.isUserVisitedPaymentPage,
  hasSeenFunds: visits.isUserVisitedRecommendedPage || visits.isUserVisitedCompleteInvestmentSummary,
  hasCreatedGoal: visits.isUserCreatedGoalPlan,
  hasBegunGoal: visits.isUserVisitedChooseGoalBandPage,
});

function settle({hasPaid, hasSeenFunds, hasCreatedGoal, hasBegunGoal}: ReturnType<typeof progressOf>) {
  if (hasPaid) dispatch(eventSurveyActions.invalidate());
  else if (hasSeenFunds) dispatch(eventSurveyActions.setEventSurvey(true));
  if (hasCreatedGoal) dispatch(eventSurveyActions.invalidate());
  else if (hasBegunGoal) dispatch(eventSurveyActions.setShowEventSurveyForGoalCreationDropOff(true));
}

/** Investors who leave the screen after giving up on an investment or a goal are asked why, on the home tab. */
export function useDropOffSurveys() {
  const isFocused = useIsFocused();
  const progress = useAppSelector(progressOf, shallowEqual);
  useEffect(() => (isFocused ? () => settle(progress) : undefined), [isFocused, progress]);
  // The screen may also close while those that it led to lie above it.
  useOnMount(() => () => settle(progressOf(getState())));
}
