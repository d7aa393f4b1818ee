import {useState} from 'react';
import {View} from 'react-native';
import {useLoader} from '#/components/overlay/useLoader';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {AmountField} from '#/components/primary/vantile/inputs/AmountField';
import {KvDropdown} from '#/components/primary/vantile/pickers/KvDropdown';
import type {HoldingRow} from '#/features/portfolio/wealth/udsRecords';
import {quietly} from '#/services/quietly';
import {useOnMount} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {getState, useAppDispatch, useAppSelector} from '#/state/store';
import {AssetForm} from '../components/AssetForm';
import {InterestRateField} from '../components/InterestRateField';
import {TermFields} from '../components/TermFields';
import {FD_UPDATE_FORM_TYPE} from '../deposits/constants';
import {
  type DepositEntry,
  depositEntry,
  depositPayload,
  isDepositChanged,
  isValidDeposit,
} from '../deposits/depositEntry';
import {FirmSelectionModal} from '../deposits/FirmSelectionModal';
import {addFixedDeposit, fetchFirmList, updateFixedDeposit} from '../deposits/slice';
import {fixedDepositEvents} from '../events';
import {useSaveAsset} from '../hooks/useSaveAsset';
import {currentOwner} from '../owner';

export function FixedDepositForm({route}: ScreenProps<'fixed_deposit_form'>) {
  const {formType, selectedFundForUpdate, shouldRedirectToFp} = route.params ?? {};
  // Without an id there is no deposit to update, so the form adds a new one.
  const deposit =
    formType === FD_UPDATE_FORM_TYPE && selectedFundForUpdate?.instrument_id
      ? selectedFundForUpdate
      : undefined;
  return <Form key={deposit?.instrument_id} deposit={deposit} shouldRedirectToFp={shouldRedirectToFp} />;
}

function Form({deposit, shouldRedirectToFp}: {deposit?: HoldingRow; shouldRedirectToFp?: boolean}) {
  const dispatch = useAppDispatch();
  const [entry, setEntry] = useState(() => depositEntry(deposit));
  const [isChoosingFirm, setChoosingFirm] = useState(false);
  const {save, isSaving} = useSaveAsset('deposit', {isUpdate: !!deposit, shouldRedirectToFp});
  const isChanged = isDepositChanged(entry, deposit);
  const change = (fields: Partial<DepositEntry>) => setEntry(before => ({...before, ...fields}));

  useLoader(useAppSelector(state => state.fixedDeposit.isLoading));
  useOnMount(() => {
    const load = () => dispatch(fetchFirmList());
    // An update keeps its bank, and a list from before will do.
    if (deposit || getState().fixedDeposit.firmList.length) quietly(load);
    else load();
    fixedDepositEvents.onLoad.fixedDepositLoad('Update Manual Tracking PV', {
      instrument_updated: 'Fixed Deposit',
    });
  });

  function handleAddOrUpdateFd() {
    const data = depositPayload(entry, currentOwner());
    const instrument_id = deposit?.instrument_id;
    save(() =>
      instrument_id ? dispatch(updateFixedDeposit({data, instrument_id})) : dispatch(addFixedDeposit(data)),
    );
  }

  return (
    <AssetForm
      kind="deposit"
      title="Fixed Deposit"
      hasChanges={isChanged}
      button={{
        label: deposit ? 'Update' : 'Add Fixed Deposit',
        testID: 'button-save-deposit',
        disabled: !isChanged || !isValidDeposit(entry),
        isLoading: isSaving,
        onPress: handleAddOrUpdateFd,
      }}
    >
      <View style={atomicStyles.mb20}>
        <KvDropdown
          label="Organisation name"
          placeholder="Select organisation name"
          testID="dropdown-organisation"
          selectedValue={entry.selectedFirm.title}
          isDisabled={!!deposit}
          dropdownClick={() => setChoosingFirm(true)}
        />
      </View>
      <AmountField
        label="Invested amount"
        placeholder="Enter invested amount"
        keyboardType="decimal-pad"
        testID="textinput-invested-amount"
        value={entry.investAmount}
        onChangeValue={investAmount => change({investAmount})}
      />
      <InterestRateField
        label="Interest rate"
        value={entry.interestRate}
        onChange={interestRate => change({interestRate})}
      />
      <TermFields term={{startDate: entry.startDate, maturityDate: entry.maturityDate}} onChange={change} />
      <FirmSelectionModal
        shouldShowFirmModal={isChoosingFirm}
        toggleModal={setChoosingFirm}
        selectedFirm={entry.selectedFirm}
        setSelectedFirm={selectedFirm => change({selectedFirm})}
      />
    </AssetForm>
  );
}
