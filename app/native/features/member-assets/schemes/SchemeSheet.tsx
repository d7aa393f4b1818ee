import {GOVT_SCHEME_DELETE_ALERT_DATA} from '#/features/external-assets/govt-scheme/constants';
import {SOURCES} from '#/features/portfolio/wealth/aggregationKeys';
import {useAppSelector} from '#/state/store';
import {clearAssetForm} from '../assetActions';
import {AssetSheet} from '../components/AssetSheet';

/** What can be done with the scheme that was tapped. Closing forgets it: the next form would be its update. */
export function SchemeSheet() {
  const scheme = useAppSelector(state => state.govtScheme.activeSchemeForUpdate);
  const isOpen = useAppSelector(state => state.govtScheme.isOpenGsModal);
  return (
    <AssetSheet
      asset={scheme}
      isOpen={isOpen}
      onClose={() => clearAssetForm('scheme')}
      header={scheme?.instrument_name}
      update={{title: 'Update Savings'}}
      remove={{title: 'Delete Account', subTitle: 'Remove this investment from Kovantra'}}
      question={GOVT_SCHEME_DELETE_ALERT_DATA}
      waitMessage={`Deleting ${scheme?.instrument_name ?? ''}....`}
      toast={scheme?.source === SOURCES.GOVT_SCHEME ? 'Government Schemes removed' : undefined}
    />
  );
}
