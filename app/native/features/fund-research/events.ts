import {setAmplitudeUserProps} from '#/features/engagement/analytics/productAnalytics';
import {getRemoteValue} from '#/services/remoteConfig';

/** Which variant of the search an investor has seen. */
export const setGlobalSearchUserProperty = () =>
  setAmplitudeUserProps({exp_global_search: getRemoteValue('exp_global_search', 'boolean')});
