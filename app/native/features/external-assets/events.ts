import {commonTrackEvent, filterNullUndefinedKeys} from '#/features/engagement/analytics/events';

const send = (eventName: string, properties: Record<string, unknown>) =>
  commonTrackEvent(eventName, filterNullUndefinedKeys(properties));
const sendName = (eventName: string) => commonTrackEvent(eventName);

/** Events of the import screens. */
export const externalInvestmentEvents = {
  onLoad: {externalInvestmentLoad: send, externalInvestmentLoadWithoutProps: sendName},
  onClick: {externalInvestmentClick: send, externalInvestmentClickWithoutProps: sendName},
};
