import {isFulfilled} from '@reduxjs/toolkit';
import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';
import {getMemberDetailById} from '#/domain/members';
import {getMemberResponse} from '#/features/portfolio/user/userActions';
import {userActions} from '#/features/portfolio/user/userSlice';
import {INSTRUMENT_PRODUCT_GROUP, SOURCES} from '#/features/portfolio/wealth/aggregationKeys';
import {investmentOrUpdateNotSupportedProductGroups} from '#/features/portfolio/wealth/holdings';
import {getSchemeIdFromProduct} from '#/features/portfolio/wealth/schemeCodes';
import type {
  HoldingRow,
  InsurancePolicyRow,
  LiabilityAccountRow,
} from '#/features/portfolio/wealth/udsRecords';
import {quietly} from '#/services/quietly';
import {guardPerson} from '#/state/guard';
import type {useStackNavigation} from '#/state/hooks';
import {dispatch, getState} from '#/state/store';
import {type AssetKind, type AssetRow, assetKindOf, isEpfLinked} from './assetRows';
import {ASSET_SLICES} from './assetSlices';
import {FD_UPDATE_FORM_TYPE, KIND_FOR_DELETE} from './deposits/constants';
import {deleteFixedDeposit, fixedDepositActions} from './deposits/slice';
import {epfValues, insurerOf, lifeValues, loanValues, propertyValues} from './formValues';
import {
  callDeleteExternalInsurance,
  callGetInsuranceProduct,
  callGetInsuranceProvider,
  callGetProfile,
  insuranceActions,
} from './insurance/slice';
import {callDeleteLiability, liabilityActions} from './loans/slice';
import {forgetOwner} from './owner';
import {callDeleteRealEstate, realEstateActions} from './property/slice';
import {deleteOtherScheme} from './schemes/api';
import {deleteGovtSchemes, govtSchemesActions, selectGovtScheme} from './schemes/slice';
import {tellFailure} from './tellFailure';

type Navigation = Pick<ReturnType<typeof useStackNavigation>, 'navigate' | 'isFocused'>;

/** Called before every "Add": a form that still has an id would overwrite that record. */
export function clearAssetForm(kind: AssetKind) {
  forgetOwner(kind);
  for (const clear of ASSET_SLICES[kind].clear) dispatch(clear());
}

// Changing

async function loadPolicyData() {
  const answers = await Promise.all([
    dispatch(callGetProfile()),
    ...(getState().insurance.insuranceProviders.length ? [] : [dispatch(callGetInsuranceProvider())]),
  ]);
  return answers.every(isFulfilled);
}

/**
 * Loads ahead what the form of the active member's policy needs: opened without it, the form would save the policy without its
 * insurer. The function that this returns waits for it. If it didn't come, that matters only now, and it is loaded again.
 */
export function preparePolicyForm() {
  const isLoaded = quietly(loadPolicyData);
  return async () => (await isLoaded) || loadPolicyData();
}

const OPEN_FORM: Record<AssetKind, (navigation: Navigation, row: AssetRow) => void> = {
  deposit(navigation, row: HoldingRow) {
    dispatch(fixedDepositActions.setSelectedFundForUpdate(row));
    navigation.navigate('fixed_deposit_form', {formType: FD_UPDATE_FORM_TYPE, selectedFundForUpdate: row});
  },
  scheme(navigation, row: HoldingRow) {
    dispatch(selectGovtScheme({key: getSchemeIdFromProduct(row.product), label: ''}));
    dispatch(govtSchemesActions.setActiveSchemeForUpdate(row));
    dispatch(govtSchemesActions.setUpdateGSForUpdate(row));
    navigation.navigate('select_govt_scheme');
  },
  property(navigation, row: HoldingRow) {
    dispatch(realEstateActions.updateRealState(propertyValues(row)));
    navigation.navigate('real_estate', {memberId: row.member_id ?? '', investmentDetail: row});
  },
  loan(navigation, row: LiabilityAccountRow) {
    dispatch(liabilityActions.setLiabilityId(row.record_id ?? null));
    dispatch(liabilityActions.updateLiabilityState(loanValues(row)));
    navigation.navigate('liability', {memberId: row.member_id ?? '', investmentDetails: row});
  },
  insurance(navigation, row) {
    const policy = row as InsurancePolicyRow;
    dispatch(insuranceActions.setInsuranceId(policy.policy_id ?? null));
    if (isEpfLinked(policy)) {
      const epfProfileData = epfValues(getState(), policy);
      dispatch(insuranceActions.updateEpfState(epfProfileData));
      return navigation.navigate('epf_linked_insurance', {epfProfileData});
    }
    const insurer = insurerOf(getState(), policy);
    const insuranceData = lifeValues(getState(), policy);
    dispatch(insuranceActions.updateLifeInsuranceState(insuranceData));
    navigation.navigate('life_insurance', {insuranceData});
    // Loaded last, because the form must be open to receive the products.
    if (insurer) quietly(() => dispatch(callGetInsuranceProduct(insurer.insurer_id)));
  },
};

/** Opens the form of a tracked record, filled in, for its member. For funds and stocks it opens their import. */
export async function openAssetUpdate(navigation: Navigation, row: AssetRow) {
  const member = getMemberDetailById(getState(), row.member_id);
  const group = row.product_group ?? '';
  if (!member || investmentOrUpdateNotSupportedProductGroups.includes(group)) return;
  dispatch(userActions.setActiveMember(member));

  const kind = assetKindOf(row);
  if (kind && kind !== 'other') {
    clearAssetForm(kind);
    dispatch(ASSET_SLICES[kind].setIsDeleted(false));
    dispatch(ASSET_SLICES[kind].setIsUpdated(false));
    OPEN_FORM[kind](navigation, row);
  } else if (group === INSTRUMENT_PRODUCT_GROUP.STOCKS) navigation.navigate('add_stocks', {type: 'stocks'});
  else if (group === INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS) {
    const isSamePerson = guardPerson();
    await dispatch(getMemberResponse(member.id));
    if (isSamePerson() && navigation.isFocused()) navigation.navigate('add_mf', {type: 'update'});
  }
}

// Deleting

/** Deletes a record, and rejects if that fails. Returns undefined if the row lacks what is needed to delete it. */
type Deletion = (row: AssetRow) => Promise<unknown> | undefined;

const deleteOther: Deletion = ({instrument_id: id}: HoldingRow) =>
  id ? deleteOtherScheme({id, leadID: getState().user.leadID}) : undefined;

const DELETE: Record<AssetKind | 'other', Deletion> = {
  deposit({instrument_id, source, member_id}: HoldingRow) {
    if (!instrument_id) return undefined;
    const deposit = {
      instrument_id,
      source: source ?? '',
      kind: KIND_FOR_DELETE,
      investor_id: member_id ?? '',
    };
    return dispatch(deleteFixedDeposit(deposit)).unwrap();
  },
  scheme(row: HoldingRow) {
    if (row.source === SOURCES.OTHER_GOVT_SCHEME) return deleteOther(row);
    const id = row.source === SOURCES.GOVT_SCHEME && row.instrument_id;
    return id ? dispatch(deleteGovtSchemes(id)).unwrap() : undefined;
  },
  property: ({instrument_id: id}: HoldingRow) =>
    id ? dispatch(callDeleteRealEstate({real_estate: {id}})).unwrap() : undefined,
  loan: ({record_id: id}: LiabilityAccountRow) =>
    id ? dispatch(callDeleteLiability(id)).unwrap() : undefined,
  insurance(row) {
    const {policy_id: id} = row as InsurancePolicyRow;
    return id ? dispatch(callDeleteExternalInsurance(id)).unwrap() : undefined;
  },
  other: deleteOther,
};

/**
 * Resolves with true only if the service has deleted the record. Then `isDeleted` stays set in the record's
 * slice, for the screen that reports it. A failure has already been shown.
 */
export async function deleteAsset(row: AssetRow) {
  const kind = assetKindOf(row);
  const isSamePerson = guardPerson();
  if (kind && kind !== 'other') dispatch(ASSET_SLICES[kind].setIsUpdated(false));
  const request = kind && DELETE[kind](row);
  if (!request) {
    KvAlert({title: 'Nothing was deleted', message: 'This record cannot be deleted in the app.'});
    return false;
  }
  try {
    await request;
  } catch (failure) {
    if (isSamePerson()) tellFailure('delete', failure);
    return false;
  }
  if (isEpfLinked(row)) dispatch(insuranceActions.setIsEpfInsuranceAdded(false));
  return true;
}
