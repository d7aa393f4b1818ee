import {
  commonTrackEvent,
  commonTrackEventApp,
  commonTrackEventWeb,
  filterNullUndefinedKeys,
} from '#/services/analytics/events';
import {AppConfig, NATIVE_PLATFORM} from '#/services/config';

type Properties = Record<string, unknown>;

const send = (eventName: string, properties?: Properties) =>
  commonTrackEvent(eventName, filterNullUndefinedKeys(properties));

/** Events of the wealth screens and of the dashboards that lead there. */
export const WealthScreenEvents = {
  onLoad: {
    wealthLoad: send,
    wealthLoadWithProps: send,
    /** `params` are those of the route that shows the toast. */
    toastEvents: (eventName: string, params?: Properties) =>
      send(eventName, {
        plan_name: params?.offeringName,
        goal_plan: params?.goal_plan,
        offering_code: params?.offeringCode,
        offering_template_code: params?.offeringTemplateCode,
      }),
  },
  onClick: {
    wealthClick: send,
    arnTransferClick: (eventName: string) => send(eventName),
    terminologyExplainerClick: () => send('Terminology Explainer PV'),
  },
};

const sendByPlatform = (eventName: string, properties: Properties) =>
  (AppConfig.PLATFORM_TYPE === NATIVE_PLATFORM ? commonTrackEventApp : commonTrackEventWeb)(
    eventName,
    filterNullUndefinedKeys(properties),
  );

export const filterSortEvents = {onClick: {apply: sendByPlatform, reset: sendByPlatform}};
