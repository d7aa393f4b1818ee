import {useIsFocused} from '@react-navigation/native';
import {useEffect} from 'react';
import {eventSurveyActions} from '#/features/engagement/survey/eventSurveySlice';
import {engagementTriggers} from '#/services/analytics/engagementTriggers';
import {blitzllamaApp} from '#/services/analytics/surveys';
import {logPlotlineEvent} from '#/services/analytics/widgets';
import {useAppDispatch, useAppSelector} from '#/state/store';

const {INVEST_FUND_RECOMMENDATION_DROPOFF, NPS_SURVEY} = engagementTriggers;

/** Asks investors why they left an investment unfinished, and now and then how they like the app. */
export function Surveys() {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const {showEventSurvey} = useAppSelector(state => state.eventSurvey);
  useEffect(() => {
    if (showEventSurvey) logPlotlineEvent(INVEST_FUND_RECOMMENDATION_DROPOFF);
  }, [showEventSurvey]);
  const {Blitzllama} = blitzllamaApp();
  return (
    <>
      <Blitzllama
        trigger={INVEST_FUND_RECOMMENDATION_DROPOFF}
        showSurvey={isFocused && showEventSurvey}
        closeSurvey={() => dispatch(eventSurveyActions.invalidate())}
      />
      <Blitzllama trigger={NPS_SURVEY} showSurvey />
    </>
  );
}
