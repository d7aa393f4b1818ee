import {eventLogger} from '#/services/analytics/eventLogger';
import {commonTrackEvent, commonTrackEventApp, filterNullUndefinedKeys} from '#/services/analytics/events';

const send = (eventName: string, properties: Record<string, unknown>) =>
  commonTrackEvent(eventName, filterNullUndefinedKeys(properties));
const sendName = (eventName: string) => commonTrackEvent(eventName);

/** Events of the import screens. */
export const externalInvestmentEvents = {
  onLoad: {externalInvestmentLoad: send, externalInvestmentLoadWithoutProps: sendName},
  onClick: {externalInvestmentClick: send, externalInvestmentClickWithoutProps: sendName},
};

export const MoveInvestmentsEvents = {
  onLoad: {
    plansLoad: (properties: {plan_name: string; goal_status?: string}) =>
      commonTrackEventApp('Move Investments PV', filterNullUndefinedKeys(properties)),
  },
  onClick: {
    planSelect: (properties: {plan_name: string; target_plan: string}) =>
      commonTrackEventApp('Selected Investments Moved', properties),
  },
};

const logByPlatform = eventLogger();
const logName = (eventName: string) => logByPlatform(eventName);

export const addMemberEvents = {addMember: {onLoad: logName, onClick: logName}};
