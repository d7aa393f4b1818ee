import {useEffect} from 'react';
import {imageAssets} from '#/components/imageAssets';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {appState} from '#/platform/appState';
import {commonTrackEventApp} from '#/services/analytics/events';
import {NoticeScreen} from './NoticeScreen';

/** Stands in for the app while it can't reach the service at all. */
export function NoInternet({onPress}: {onPress: () => void}) {
  useEffect(() => {
    if (appState() === 'active') commonTrackEventApp('No Internet PV', {type: 'screen'});
  }, []);
  return (
    <NoticeScreen
      picture={imageAssets.flyingFailed}
      pictureHeight={170}
      pictureTestID="no-internet-image"
      title="Cannot Reach Kovantra"
      text="This may be due to loss of network on your device, or heavy load on our servers. Please check for Internet on your device and try again after few a minutes."
      footer={<KvFooterButton buttonActions={[{label: 'Retry', onPress}]} />}
    />
  );
}
