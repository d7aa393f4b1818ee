/*
 * Leads through the risk survey: it fetches the questions, has the answers scored, asks for
 * consent to the score and then moves on. The step in the survey slice decides whether questions
 * or results are drawn. Answers are posted twice, by assess without consent and by accept with it.
 * Where the investor goes afterwards depends on the route's flow and offeringTemplate and on which
 * screens are already open.
 */
import {useIsFocused} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {useLoader} from '#/components/overlay/useLoader';
import {MF_INVESTMENT_STEPS} from '#/domain/investConstants';
import {assetAllocationActions} from '#/features/offerings/strategies/assetAllocationSlice';
import {fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import {quietly} from '#/services/quietly';
import {useOnMount} from '#/state/hooks';
import type {RouteName, ScreenProps} from '#/state/routes';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {ConsentSheet} from '../components/ConsentSheet';
import {RiskProfileResults} from '../components/RiskProfileResults';
import {SurveyQuestions} from '../components/SurveyQuestions';
import {riskProfileEvents} from '../survey/riskProfileEvents';
import {
  filled,
  getSurveyAnswersInFormat,
  RISK_PROFILER,
  SURVEY_QUESTIONNARIES,
  SURVEY_RESULTS,
  SURVEY_TYPE_FROM_PATH,
} from '../survey/survey';
import {surveyActions} from '../survey/surveySlice';

const surveyType = SURVEY_TYPE_FROM_PATH[RISK_PROFILER];

/** Finds out how much risk the investor can bear, and likes to; or shows what came of it last time. */
export function SurveyWizard({navigation, route: {params}}: ScreenProps<'survey'>) {
  const {offeringCode, offeringTemplate, flow, callbackToken} = params ?? {};
  const isForStrategy = flow === 'asset_allocation';
  const dispatch = useAppDispatch();
  const survey = useAppSelector(state => state.survey);
  const leadId = useAppSelector(state => state.user.leadID);
  const investParams = useAppSelector(state => state.investMf.routeParams);
  /** Until the survey has begun, the store holds the run before. */
  const [hasBegun, setBegun] = useState(false);
  const [isConsentOpen, setConsentOpen] = useState(false);
  const {step, isLoading, surveyAnswers, surveyResults, isUserAcceptedConsent} = survey;

  // The earlier run is invalidated before the questions are requested, and only then may anything
  // be drawn. The survey object belongs to this render, so shouldRetakeSurvey still has the value
  // from before the invalidation.
  useOnMount(() => {
    dispatch(surveyActions.invalidate());
    dispatch(surveyActions.getSurveyQuestions({surveyType, retake: survey.shouldRetakeSurvey}));
    setBegun(true);
  });

  const isFocused = useIsFocused();
  // Answers without consent mark the first round of posting, when the loader says what it is
  // waiting for; otherwise it has no text.
  const isAssessing = surveyAnswers.length > 0 && !isUserAcceptedConsent;
  // No loader for somebody who has left meanwhile.
  useLoader(isLoading && isFocused, isAssessing ? 'Assessing your risk profile' : '');

  // Zero means that no question is on view and sends no event. The store counts from 0, so its
  // question 0 is reported as 1. Being a plain number, it runs the effect on a change of question
  // and not on each render.
  const questionNo =
    hasBegun && step === SURVEY_QUESTIONNARIES && survey.surveyQuestions.length > 0
      ? survey.questionNo + 1
      : 0;
  useEffect(() => {
    if (questionNo) riskProfileEvents.onLoad.surveyQuestionEvents(questionNo);
  }, [questionNo]);

  // Both rounds send the same answers. With consent the survey type is the constant above, without
  // it the one in the store.
  const post = (isAccepted: boolean) =>
    dispatch(
      surveyActions.postAnswer({
        updatedAnswers: getSurveyAnswersInFormat(surveyAnswers),
        surveyType: isAccepted ? surveyType : survey.surveyType,
        isUserAcceptedConsent: isAccepted,
      }),
    );

  // Consent is asked for only if the post succeeded and brought a score; otherwise the sheet stays
  // closed.
  const [assess] = useOnePress(async () => {
    const answer = await post(false);
    if (surveyActions.postAnswer.fulfilled.match(answer) && filled(answer.payload?.data?.score))
      setConsentOpen(true);
  });

  // A screen that isn't open takes the survey's place: on the way back the survey would have nothing to show.
  const isOpen = (name: RouteName) => navigation.getState().routes.some(route => route.name === name);

  // Without an offeringTemplate there is no strategy to choose, so the survey just goes back.
  // Otherwise it leads to the growth strategies, and in the asset_allocation flow it always takes
  // the survey's own place.
  function goOn() {
    dispatch(surveyActions.changeSurveyWizardStep(''));
    if (!offeringTemplate) return navigation.goBack();
    const strategy = {step: 'SELECT_GROWTH_STRATEGY', offeringCode, offeringTemplate, flow, callbackToken};
    if (!isForStrategy && isOpen('asset_allocation_activation'))
      navigation.navigate('asset_allocation_activation', strategy);
    else navigation.replace('asset_allocation_activation', strategy);
  }

  const [accept] = useOnePress(async () => {
    setConsentOpen(false);
    const answer = await post(true);
    // After a failed post the investor stays here with the sheet closed, and neither the
    // strategies nor the route change.
    if (!surveyActions.postAnswer.fulfilled.match(answer)) return;
    // The profile counts already; the record that keeps it may come later.
    quietly(() => fetchUserDetails(dispatch, leadId, {me: true})).catch(() => {});
    // Comes before moving on, so the strategy screen doesn't start from allocations that were
    // loaded under the earlier profile.
    dispatch(assetAllocationActions.invalidateAllocationStrategies());
    // Handed to useOnePress rather than called, so this callback itself doesn't navigate.
    return goOn;
  });

  // Leaves without posting consent. The asset_allocation flow goes back; any other goes on to the
  // fund split of the investment, and the sheet offers this only when there is an
  // offeringTemplate.
  function skip() {
    setConsentOpen(false);
    dispatch(surveyActions.changeSurveyWizardStep(''));
    if (isForStrategy) return navigation.goBack();
    // Later keys win, so the step and the offering set here replace those in the stored route
    // parameters, while the rest of them is kept.
    const investment = {
      ...investParams,
      step: MF_INVESTMENT_STEPS.PRODUCT_FUND_SPLIT,
      shouldRefreshFundSplit: true,
      offeringCode,
      offeringTemplate,
    };
    if (isOpen('invest_mf')) navigation.navigate('invest_mf', investment);
    else navigation.replace('invest_mf', investment);
  }

  // While loading, neither questions nor results are mounted, so state kept inside those
  // components doesn't outlast a request.
  const isReady = hasBegun && !isLoading;
  return (
    <>
      {isReady && step === SURVEY_QUESTIONNARIES && <SurveyQuestions onFinish={assess} />}
      {isReady && step === SURVEY_RESULTS && (
        <RiskProfileResults offeringCode={offeringCode} offeringTemplate={offeringTemplate} flow={flow} />
      )}
      <ConsentSheet
        open={isConsentOpen}
        score={filled(surveyResults.score)}
        onAccept={accept}
        onSkip={offeringTemplate ? skip : undefined}
        onDismiss={() => setConsentOpen(false)}
      />
    </>
  );
}
