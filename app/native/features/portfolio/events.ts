/*
 * Gives the events of the explore screens a function each, which sends the event's name through
 * one shared logger.
 */
import {eventLogger} from '#/services/analytics/eventLogger';

const send = eventLogger();

type Properties = Record<string, unknown>;
const event = (name: string) => (properties?: Properties) => send(name, properties);

export const ExploreEvents = {
  common: {
    onLoad: event('Explore PV'),
    onClick: event('Explore Card Click'),
    onScroll: event('Explore Plan Scroll'),
    onCheckListClick: event('Checklist Click'),
    // Takes no arguments, so a press handler's event object isn't sent as properties.
    onFeedBackClick: () => send('Share Feedback Click'),
  },
  wealthChecklist: {onLoad: () => send('Wealth Checklist PV')},
};
