import {eventLogger} from '#/services/analytics/eventLogger';
import type {PlanProperties} from '#/services/analytics/investEvents';

const send = eventLogger();

type Plan = Omit<PlanProperties, 'transact_intent'>;

export const assetAllocationEvents = {
  onLoad: {
    strategyPVEvents: (properties: Plan & {growth_strategy: string; growth_strategy_recommended?: boolean}) =>
      send('Growth Strategy PV', properties),
    selectStrategyEvents: (properties: Plan) => send('Select Growth Strategy PV', properties),
    optimisedEvents: (properties: Plan) => send('Asset Allocation Optimised PV', properties),
  },
};
