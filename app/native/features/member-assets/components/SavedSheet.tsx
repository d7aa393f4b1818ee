import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {UpdateOrAddSuccessModal} from '#/components/primary/vantile/sheets/UpdateOrAddSuccessModal';
import {useOnFocus} from '#/state/hooks';
import {useAppDispatch, useAppSelector} from '#/state/store';
import type {AssetKind} from '../assetRows';
import {ASSET_SLICES} from '../assetSlices';

type Texts = {title: string; description: string};

/** Confirms that the form for this kind of asset has saved a record. */
export function SavedSheet({kind, added, updated}: {kind: AssetKind; added: Texts; updated: Texts}) {
  const dispatch = useAppDispatch();
  const {outcome, setIsAdded, setIsUpdated} = ASSET_SLICES[kind];
  const isAdded = useAppSelector(state => outcome(state).isAdded && !outcome(state).isAddFailed);
  const isUpdated = useAppSelector(state => outcome(state).isUpdated && !outcome(state).isAddFailed);
  // Clear the flags on leaving, or the sheet would open on the next member's page.
  useOnFocus(() => () => {
    dispatch(setIsAdded(false));
    dispatch(setIsUpdated(false));
  });
  return (
    <>
      <Confirmation {...added} open={isAdded} onDismiss={() => dispatch(setIsAdded(false))} />
      <Confirmation {...updated} open={isUpdated} onDismiss={() => dispatch(setIsUpdated(false))} />
    </>
  );
}

const Confirmation = ({open, onDismiss, ...texts}: Texts & {open: boolean; onDismiss: () => void}) => (
  <KvBottomSheet open={open} onDismiss={onDismiss} label={texts.title}>
    <UpdateOrAddSuccessModal {...texts} />
  </KvBottomSheet>
);
