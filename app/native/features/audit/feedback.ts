import {AUDIT_ROUTE_POP_NUMBER} from '#/domain/numbers';

/** Feedback is pulled when its screen lies right on the report, and pushed when a message or a link opened it. */
export const getFeedbackType = (stack?: {routes: readonly {name: string}[]}) =>
  stack?.routes.at(-AUDIT_ROUTE_POP_NUMBER)?.name === 'audit_health_report' ? 'pull' : 'push';

/** The investor has looked at the advice without following it yet. */
let shouldShowFeedbackOnBack = false;

export const getFeedbackOptions = () => shouldShowFeedbackOnBack;
export const setFeedbackOptions = (value: boolean) => {
  shouldShowFeedbackOnBack = value;
};
