import {offerControls} from '../page';
import {recorded} from '../recorder';
import type {Widgets} from './vendors';

let report: Parameters<Widgets['onEvent']>[0] = () => {};

/** The service has no package for this toolkit: its widgets are never drawn and its calls go nowhere. */
export const widgets = recorded<Widgets>('widgets', {
  onEvent: listener => {
    report = listener;
  },
});

export const InlineWidget = (_props: {widgetId: string}) => null;

offerControls({widgetEvent: (name: string, properties = {}) => report(name, properties)});
