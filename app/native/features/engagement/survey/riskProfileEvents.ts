import {eventLogger} from '#/services/analytics/eventLogger';
import type {RiskScore} from './survey';

const send = eventLogger();

const levels = ({ability, willingness}: RiskScore = {}) => ({
  risk_profile_ability: ability?.toLowerCase(),
  risk_profile_willingness: willingness?.toLowerCase(),
});

export const riskProfileEvents = {
  onLoad: {
    /** The question's number, from 1. */
    surveyQuestionEvents: (question: number) => send('Risk Profile Survey PV', {question}),
    riskProfileConsentPvEvents: (score?: RiskScore) => send('Risk Profile Consent PV', levels(score)),
    riskProfilePvEvents: (score?: RiskScore) => send('Risk Profile PV', levels(score)),
  },
};
