import type {Widgets} from './vendors';

/** The service has no package for this toolkit: its widgets are never drawn and its calls go nowhere. */
export const widgets: Widgets = {
  start() {},
  onEvent() {},
  track() {},
  trackPage() {},
  logout() {},
};

export const InlineWidget = (_props: {widgetId: string}) => null;
