import {useEffect} from 'react';
import {setAmplitudeUserProps} from '#/features/engagement/analytics/productAnalytics';
import {IS_PRODUCTION} from '#/services/config';
import {getRemoteValue} from '#/services/remoteConfig';

/** The funds that the investor keeps an eye on. Nothing yet. */
export function WatchlistSection() {
  useEffect(() => {
    const exp_watchlist = IS_PRODUCTION ? getRemoteValue('exp_watchlist', 'boolean') : true;
    setAmplitudeUserProps({exp_watchlist});
  }, []);
  return null;
}
