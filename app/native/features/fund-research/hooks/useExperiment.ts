/*
 * Switches the watchlist and the fund comparison on or off by a remote flag each. Both exported
 * hooks share one implementation and differ only in the flag and the analytics property.
 */
import {useEffect} from 'react';
import {setAmplitudeUserProps} from '#/services/analytics/productAnalytics';
import {IS_PRODUCTION} from '#/services/config';
import {useRemoteValue} from '#/services/remoteConfig';

/** Always on outside production. Also reports to analytics which variant the investor sees. */
function useExperiment(key: 'exp_watchlist' | 'compare_fund_factsheet', property: string) {
  // The hook stands first because `||` would otherwise skip it, and React needs it called at each
  // render.
  const isOn = useRemoteValue(key, 'boolean') || !IS_PRODUCTION;
  useEffect(() => {
    setAmplitudeUserProps({[property]: isOn});
  }, [property, isOn]);
  return isOn;
}

export const useIsWatchlistOn = () => useExperiment('exp_watchlist', 'exp_watchlist');

export const useIsCompareOn = () => useExperiment('compare_fund_factsheet', 'exp_compare_fund_factsheet');
