import {eventLogger} from '#/services/analytics/eventLogger';

const log = eventLogger();

/** The audit's events by screen or sheet. For most of them the caller gives the event's name. */
export const auditEvents = {
  healthReport: {onLoad: log},
  healthReportParameters: {onLoad: () => log('Portfolio Health Parameters PV')},
  healthReportRegenerationWarning: {onLoad: log, onclick: log},
  inElegibleInvestorsList: {onLoad: log},
  investorSelection: {onLoad: log},
  recommendedExit: {onLoad: log},
  customiseExitRecommendation: {onLoad: log},
  resetCustomiseExitRecommendation: {onLoad: log},
  reinvestInfoModal: {onLoad: log},
  reinvestmentFunds: {onLoad: log},
  auditSummary: {onLoad: log, onclick: log},
  auditTransactionStatus: {onLoad: log},
  auditFeedback: {
    onLoad: log,
    onsubmit: log,
    onExit: (properties: {feedback_type: string}) => log('Feedback Exit Click', properties),
  },
};
