import {AUDIT_ROUTE_POP_NUMBER} from '#/domain/numbers';

/** "pull" if the feedback was opened from the report, and "push" if a message or a link opened it. */
export const getFeedbackType = (stack?: {routes: readonly {name: string}[]}) =>
  stack?.routes.at(-AUDIT_ROUTE_POP_NUMBER)?.name === 'audit_health_report' ? 'pull' : 'push';

/** True once the investor has looked at the advice, and until they follow it. */
let shouldShowFeedbackOnBack = false;

export const getFeedbackOptions = () => shouldShowFeedbackOnBack;
export const setFeedbackOptions = (value: boolean) => {
  shouldShowFeedbackOnBack = value;
};
