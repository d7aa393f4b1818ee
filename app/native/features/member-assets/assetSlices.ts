import type {Action} from '@reduxjs/toolkit';
import type {RootState} from '#/state/store';
import type {AssetKind} from './assetRows';
import {fixedDepositActions} from './deposits/slice';
import {insuranceActions} from './insurance/slice';
import {liabilityActions} from './loans/slice';
import {realEstateActions} from './property/slice';
import {govtSchemesActions} from './schemes/slice';

type SetFlag = (isSet: boolean) => Action;

type AssetSlice = {
  setIsAdded: SetFlag;
  setIsUpdated: SetFlag;
  setIsDeleted: SetFlag;
  /** The actions that empty the form. */
  clear: (() => Action)[];
  outcome: (state: RootState) => {isAdded: boolean; isUpdated: boolean; isAddFailed?: boolean};
};

/** Gives the five slices of tracked assets the same names for their actions. */
export const ASSET_SLICES: Record<AssetKind, AssetSlice> = {
  deposit: {
    ...fixedDepositActions,
    clear: [fixedDepositActions.invalidate],
    outcome: state => state.fixedDeposit,
  },
  scheme: {
    ...govtSchemesActions,
    setIsDeleted: govtSchemesActions.setIsDeletedGs,
    clear: [govtSchemesActions.invalidate],
    outcome: ({govtScheme}) => ({isAdded: govtScheme.isAddedGs, isUpdated: govtScheme.isUpdatedGs}),
  },
  property: {...realEstateActions, clear: [realEstateActions.invalidate], outcome: state => state.realEstate},
  loan: {...liabilityActions, clear: [liabilityActions.invalidate], outcome: state => state.liability},
  insurance: {
    ...insuranceActions,
    clear: [insuranceActions.invalidateEpf, insuranceActions.invalidateLifeInsurance],
    outcome: state => state.insurance,
  },
};
