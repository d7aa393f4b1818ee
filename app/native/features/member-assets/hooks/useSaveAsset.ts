import {isFulfilled, type UnknownAction} from '@reduxjs/toolkit';
import {useSuccessToast} from '#/components/primary/vantile/sheets/useSuccessToast';
import {pause} from '#/services/poll';
import {playConfirmSound} from '#/services/uploads';
import {guardPerson} from '#/state/guard';
import {useStackNavigation} from '#/state/hooks';
import {isSet} from '#/state/linkTexts';
import {useAppDispatch} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import type {AssetKind} from '../assetRows';
import {ASSET_SLICES} from '../assetSlices';
import {reloadWealth} from '../reloadWealth';
import {tellFailure} from '../tellFailure';

const AFTER_SAVING: Record<AssetKind, {sound?: 'always' | 'onAdd'; toPlan?: {toast: string; after: number}}> =
  {
    deposit: {sound: 'onAdd', toPlan: {toast: 'Fixed deposit added. Redirecting....', after: 2000}},
    scheme: {sound: 'always', toPlan: {toast: 'Government scheme added. Redirecting....', after: 1000}},
    property: {sound: 'always', toPlan: {toast: 'Real estate added. Redirecting....', after: 2000}},
    loan: {},
    insurance: {},
  };

type Send = () => Promise<UnknownAction | undefined>;

type Options = {
  isUpdate: boolean;
  /** After adding a record, go back to the financial plan instead of the member's page. */
  shouldRedirectToFp?: boolean;
};

/**
 * `save(() => dispatch(thunk))` sends a form's record once. If that succeeds, the wealth is reloaded, and the
 * member's page opens and confirms it. Otherwise the form stays open, and an alert says what failed.
 */
export function useSaveAsset(kind: AssetKind, {isUpdate, shouldRedirectToFp}: Options) {
  const dispatch = useAppDispatch();
  const navigation = useStackNavigation();
  const showToast = useSuccessToast();

  const [press, isSaving] = useOnePress(async (isCurrent, send: Send, settle: (isSaved: boolean) => void) => {
    const {setIsAdded, setIsUpdated} = ASSET_SLICES[kind];
    const {sound, toPlan} = AFTER_SAVING[kind];
    const isSamePerson = guardPerson();
    const outcome = await send();
    const isSaved = isFulfilled(outcome);
    settle(isSaved);
    if (!isSamePerson()) return;
    if (!isSaved) return tellFailure('save', outcome?.payload);

    reloadWealth();
    return async () => {
      const redirect = !isUpdate && isSet(shouldRedirectToFp) && toPlan;
      dispatch(setIsAdded(!isUpdate && !redirect));
      dispatch(setIsUpdated(isUpdate));
      if (sound === 'always' || (sound === 'onAdd' && !isUpdate)) playConfirmSound();
      if (!redirect) return navigation.popTo('member_screen');
      showToast(redirect.toast);
      await pause(redirect.after);
      if (isCurrent()) navigation.navigate('financial_planner_tab', {isWealthUpdated: true});
    };
  });
  const save = (send: Send) => new Promise<boolean>(settle => press(send, settle));

  return {save, isSaving};
}
