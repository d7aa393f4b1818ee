import {eventLogger} from '#/services/analytics/eventLogger';
import {logPlotlineEvent} from '#/services/analytics/widgets';

const send = eventLogger();

export const choosePlanEvents = {
  onLoad: {
    selectOfferings(
      transact_intent: string,
      plan_listing_context: 'goal plans' | 'non goal plans',
      experiment_name?: string,
      experiment_variant?: string,
    ) {
      const properties = {transact_intent, plan_listing_context, experiment_name, experiment_variant};
      send('Choose Plan PV', properties);
      logPlotlineEvent('Choose Plan PV', properties);
    },
  },
};

export const chooseAccountEvents = {onLoad: {selectAccount: send}};
