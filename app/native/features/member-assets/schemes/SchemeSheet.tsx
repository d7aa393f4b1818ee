import {changeUndescoreToWord} from '#/domain/utilities';
import {SOURCES} from '#/features/portfolio/wealth/aggregationKeys';
import {useAppSelector} from '#/state/store';
import {clearAssetForm} from '../assetActions';
import {AssetSheet} from '../components/AssetSheet';
import {GOVT_SCHEME_DELETE_ALERT_DATA} from './constants';

/** Offers to update or delete the scheme that was tapped. Closing the sheet clears it, or the next form would update it. */
export function SchemeSheet() {
  const scheme = useAppSelector(state => state.govtScheme.activeSchemeForUpdate);
  const isOpen = useAppSelector(state => state.govtScheme.isOpenGsModal);
  // The tiers of the pension scheme have names such as "…_TIER_1".
  const held = scheme?.instrument_name ?? '';
  const name = held.includes('_') ? changeUndescoreToWord(held) : held;
  return (
    <AssetSheet
      asset={scheme}
      isOpen={isOpen}
      onClose={() => clearAssetForm('scheme')}
      header={name}
      update={{title: 'Update Savings'}}
      remove={{title: 'Delete Account', subTitle: 'Remove this investment from Kovantra'}}
      question={GOVT_SCHEME_DELETE_ALERT_DATA}
      waitMessage={`Deleting ${name}....`}
      toast={scheme?.source === SOURCES.GOVT_SCHEME ? 'Government Schemes removed' : undefined}
    />
  );
}
