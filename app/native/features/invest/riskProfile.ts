import {getUserProperties} from '#/features/offerings/plans';
import type {RootState} from '#/state/store';

type Score = {ability?: string | null; willingness?: string | null};

/** The risk profile that the service keeps; there is one when it has both keys. */
export function savedRiskProfile(state: RootState) {
  const score = getUserProperties(state).asset_allocation as Score | null | undefined;
  return score && typeof score === 'object' && 'ability' in score && 'willingness' in score
    ? score
    : undefined;
}

export const isScored = (score?: Score | null) => !!score?.ability && !!score.willingness;

/** A profile that was accepted a moment ago may not have been saved yet. */
export const isRiskProfileKnown = (state: RootState) =>
  (state.survey.isUserAcceptedConsent && isScored(state.survey.surveyResults?.score)) ||
  !!savedRiskProfile(state);

/** The survey's own result is the newer one. */
export function riskScore(state: RootState): Score | undefined {
  const score = state.survey.surveyResults?.score;
  return isScored(score) ? (score ?? undefined) : savedRiskProfile(state);
}
