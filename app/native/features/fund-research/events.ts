import {commonTrackEventApp, filterNullUndefinedKeys} from '#/services/analytics/events';
import {setAmplitudeUserProps} from '#/services/analytics/productAnalytics';
import {getRemoteValue} from '#/services/remoteConfig';

const send = (name: string, properties: Record<string, unknown> = {}) =>
  commonTrackEventApp(name, filterNullUndefinedKeys(properties));

/** Reports which variant of the search the investor sees. */
export const setGlobalSearchUserProperty = () =>
  setAmplitudeUserProps({exp_global_search: getRemoteValue('exp_global_search', 'boolean')});

export const globalSearchEvents = {
  onLoad: {globalSearchPV: () => send('Global Search PV')},
  onClick: {
    featureSearchClick: () => send('Feature Search Click'),
    fundSearchClick: () => send('Fund Search Click'),
    faqSearchClick: () => send('FAQ Search Click'),
  },
};

export const catalogueEvents = {
  onLoad: {
    addFundsPV: (transact_intent: string, filters_applied: string[]) =>
      send('Add Funds PV', {transact_intent, filters_applied}),
    searchFundFiltersPV: (transact_intent: string) => send('Search Fund Filters PV', {transact_intent}),
  },
};
