import {useNavigationState} from '@react-navigation/native';
import {useRef} from 'react';
import {SheetsStayInSight} from '#/components/overlay/SheetLayer';
import {withLoader} from '#/components/overlay/useLoader';
import {useSuccessToast} from '#/components/primary/vantile/sheets/useSuccessToast';
import {NUMBER_3000} from '#/domain/numbers';
import {UpdateOrDeleteModal} from '#/features/registration/components/UpdateOrDeleteModal';
import {pause} from '#/services/poll';
import {guardPerson} from '#/state/guard';
import {useStackNavigation} from '#/state/hooks';
import {getCurrentRouteName, getHomeStack} from '#/state/navigationRef';
import {asPress} from '#/state/presses';
import {dispatch} from '#/state/store';
import {deleteAsset, openAssetUpdate} from '../assetActions';
import {type AssetRow, assetKindOf, lastUpdatedOn} from '../assetRows';
import {ASSET_SLICES} from '../assetSlices';
import {confirmRemoval, type Question} from '../confirmRemoval';
import {loadWealth, reloadWealth} from '../reloadWealth';

const LIST = 'product_middleware_screen';

type Props = {
  asset: AssetRow | null | undefined;
  isOpen: boolean;
  onClose: () => void;
  header?: string | null;
  /** Without this the record can only be deleted. The default subtitle is the date of the last update. */
  update?: {title: string; subTitle?: string};
  remove: {title: string; subTitle: string};
  question: Question;
  /** If given, the loader shows this message, and stays for the time that the service needs to process the deletion. */
  waitMessage?: string;
  /** Shown after the record was deleted. */
  toast?: string;
  /** Loads what the form needs, if it isn't there yet. */
  formData?: () => Promise<unknown> | undefined;
};

/** Offers to update or delete a record of a member's page. It can also open above the list of several records. */
export function AssetSheet({
  asset,
  isOpen,
  onClose,
  header,
  update,
  remove,
  question,
  waitMessage,
  toast,
  formData,
}: Props) {
  const navigation = useStackNavigation();
  const showToast = useSuccessToast();
  const isListInFront = useNavigationState(state => state?.routes[state.index]?.name === LIST);
  const isDeleting = useRef(false);

  async function edit(row: AssetRow) {
    const [isSamePerson, openScreen] = [guardPerson(), getHomeStack()?.open];
    onClose();
    const loading = formData && asPress(async () => formData());
    if (loading) await withLoader(loading);
    if (isSamePerson() && getHomeStack()?.open === openScreen) openAssetUpdate(navigation, row);
  }

  async function askAndDelete(row: AssetRow) {
    const isSamePerson = guardPerson();
    const isWanted = await confirmRemoval(question);
    onClose();
    if (!isWanted || isDeleting.current || !isSamePerson()) return;
    isDeleting.current = true;
    const isDeleted = await withLoader(deleteAndReload(row, waitMessage ? NUMBER_3000 : 0), waitMessage);
    isDeleting.current = false;
    // The list can't follow the deletion, so leave it, even if the answer was lost.
    if (getCurrentRouteName() === LIST) navigation.navigate('member_screen');
    if (isDeleted && toast) showToast(toast);
  }

  const removal = {...remove, action: 'Delete', run: askAndDelete};
  const change = update && {
    subTitle: lastUpdatedOn(asset?.record_date),
    ...update,
    action: 'Update',
    run: edit,
  };
  return (
    <SheetsStayInSight value={isListInFront}>
      <UpdateOrDeleteModal
        openModal={isOpen && !!asset}
        header={header || undefined}
        actionItems={change ? [change, removal] : [removal]}
        handleCardClick={({run}) => asset && run(asset)}
        handleActionButton={onClose}
      />
    </SheetsStayInSight>
  );
}

async function deleteAndReload(row: AssetRow, wait: number) {
  const isSamePerson = guardPerson();
  if (!(await deleteAsset(row)) || !isSamePerson()) return false;
  const kind = assetKindOf(row);
  // This sheet reports the deletion itself, so clear the flag that other screens react to.
  if (kind && kind !== 'other') dispatch(ASSET_SLICES[kind].setIsDeleted(false));
  reloadWealth();
  if (!wait) return true;
  await pause(wait);
  if (isSamePerson()) loadWealth();
  return isSamePerson();
}
