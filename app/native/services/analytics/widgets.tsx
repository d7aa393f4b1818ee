import {InlineWidget, widgets} from '#/platform/vendors/widgets';
import {useRead} from '#/state/store';
import {IS_PRODUCTION} from '../config';
import {getIsAssistedServiceChannel} from '../experiments';
import {isImpersonated} from '../impersonation';

/** The engagement widgets' service, for customers who use the app by themselves. */
export const plotlineApp = () => (isImpersonated() || getIsAssistedServiceChannel() ? null : widgets);

export const logPlotlineEvent = (eventName: string, properties: Record<string, unknown> = {}) => {
  if (IS_PRODUCTION) plotlineApp()?.track(eventName, properties);
};

/** The widget that the service keeps for this place in a screen, if it has one. */
export function PlotlineWidget({id}: {id: string}) {
  const isShown = useRead(() => IS_PRODUCTION && !!plotlineApp());
  return isShown ? <InlineWidget widgetId={id} /> : null;
}
