import {type RouteProp, useRoute} from '@react-navigation/native';
import {type ComponentProps, useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {AmountField, leadingDigits} from '#/components/primary/vantile/inputs/AmountField';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {KvDropdown} from '#/components/primary/vantile/pickers/KvDropdown';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {useOnMount} from '#/state/hooks';
import type {Routes} from '#/state/routes';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {AssetForm} from '../components/AssetForm';
import {realEstateEvents} from '../events';
import {useSaveAsset} from '../hooks/useSaveAsset';
import {currentOwner} from '../owner';
import {
  hasPropertyInput,
  isPropertyChanged,
  isPropertyComplete,
  propertyAmountError,
  propertyBody,
} from '../property/rules';
import {callAddRealEstate, callUpdateRealEstate, realEstateActions} from '../property/slice';
import {YEAR_HEADING, YearPicker} from '../property/YearPicker';

const {realEstateLoad} = realEstateEvents.onLoad;

/** Adds a property for the active member, or updates the one whose id is in the slice. */
export function AddRealEstate() {
  const {investmentDetail, shouldRedirectToFp} = useRoute<RouteProp<Routes, 'real_estate'>>().params ?? {};
  const dispatch = useAppDispatch();
  const property = useAppSelector(state => state.realEstate);
  const {propertyId} = property;
  const {save, isSaving} = useSaveAsset('property', {isUpdate: !!propertyId, shouldRedirectToFp});
  const [isYearShown, setYearShown] = useState(false);
  const hasChanges = propertyId ? isPropertyChanged(property, investmentDetail) : hasPropertyInput(property);

  useOnMount(() => {
    realEstateLoad('Track Instrument Type PV', {instrument_type: 'Real Estate'});
  });

  function rename(name: string) {
    dispatch(realEstateActions.setPropertyName(name));
    realEstateLoad('Update Manual Tracking PV', {
      instrument_type: 'Real Estate',
      instrument_updated: 'Real Estate',
    });
  }

  const send = () =>
    propertyId
      ? dispatch(callUpdateRealEstate(propertyBody(property, currentOwner(), propertyId)))
      : dispatch(callAddRealEstate(propertyBody(property, currentOwner(), null)));

  return (
    <AssetForm
      kind="property"
      title="Property details"
      screenHeading={propertyId ? 'Real Estate' : undefined}
      lastUpdated={property.lastUpdatedDate}
      hasChanges={hasChanges}
      button={{
        label: propertyId ? 'Update' : 'Add Real Estate',
        testID: 'button-save-property',
        isLoading: isSaving,
        disabled: !hasChanges || !isPropertyComplete(property),
        onPress: () => save(send),
      }}
    >
      <KvInputBox
        label="Property name"
        placeholder="Enter property name"
        testID="textinput-property-name"
        autoCapitalize="words"
        value={property.propertyName}
        onChangeValue={rename}
      />
      <PriceField
        label="Purchase price"
        placeholder="Enter purchase price"
        testID="textinput-purchase-price"
        value={property.purchasePrice}
        onChangeValue={digits => dispatch(realEstateActions.setPurchasePrice(digits))}
      />
      <View style={atomicStyles.mb20}>
        <KvDropdown
          label="Purchase year"
          placeholder="Select a year"
          testID="dropdown-purchase-year"
          selectedValue={property.purchaseYear}
          dropdownClick={() => setYearShown(true)}
        />
      </View>
      <PriceField
        label="Estimated current value"
        placeholder="Enter current value"
        testID="textinput-current-value"
        value={property.currentValue}
        onChangeValue={digits => dispatch(realEstateActions.setCurrentValue(digits))}
        hint={
          <InputInfo
            hideIcon
            message="This amount is used to calculate your year over year (YoY) growth rate"
          />
        }
      />
      <KvBottomSheet open={isYearShown} onDismiss={() => setYearShown(false)} label={YEAR_HEADING}>
        <YearPicker
          year={property.purchaseYear}
          onChoose={year => {
            dispatch(realEstateActions.setPurchaseYear(year));
            setYearShown(false);
          }}
        />
      </KvBottomSheet>
    </AssetForm>
  );
}

/** Keeps the last valid amount, and shows why the new one was refused. */
function PriceField({onChangeValue, ...field}: ComponentProps<typeof AmountField>) {
  const [error, setError] = useState('');
  function change(digits: string) {
    const refusal = propertyAmountError(digits);
    setError(refusal);
    if (!refusal) onChangeValue?.(digits);
  }
  return (
    <AmountField
      {...field}
      keyboardType="number-pad"
      readDigits={leadingDigits}
      error={error}
      onChangeValue={change}
    />
  );
}
