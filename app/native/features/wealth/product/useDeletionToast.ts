import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent} from 'react';
import {useSuccessToast} from '#/components/primary/vantile/sheets/useSuccessToast';
import {changeUndescoreToWord} from '#/domain/utilities';
import {fixedDepositActions} from '#/features/member-assets/deposits/slice';
import {insuranceActions} from '#/features/member-assets/insurance/slice';
import {liabilityActions} from '#/features/member-assets/loans/slice';
import {realEstateActions} from '#/features/member-assets/property/slice';
import {govtSchemesActions} from '#/features/member-assets/schemes/slice';
import {type RootState, useAppDispatch, useAppSelector} from '#/state/store';

function isDeletionDone({realEstate, liability, insurance, fixedDeposit, govtScheme}: RootState) {
  const records = [realEstate, liability, insurance, fixedDeposit];
  const isDeleted = govtScheme.isDeletedGs || records.some(record => record.isDeleted);
  return isDeleted && !govtScheme.isLoadingGs && !records.some(record => record.isLoading);
}

/** Says once that a holding was deleted, when its screen has closed. */
export function useDeletionToast(productGroup: string) {
  const dispatch = useAppDispatch();
  const showSuccess = useSuccessToast();
  const isFocused = useIsFocused();
  const isDone = useAppSelector(isDeletionDone);
  const tell = useEffectEvent(() => {
    showSuccess(`${changeUndescoreToWord(productGroup)} deleted`);
    for (const actions of [realEstateActions, liabilityActions, insuranceActions, fixedDepositActions])
      dispatch(actions.setIsDeleted(false));
    dispatch(govtSchemesActions.setIsDeletedGs(false));
  });
  useEffect(() => {
    if (isDone && isFocused) tell();
  }, [isDone, isFocused]);
}
