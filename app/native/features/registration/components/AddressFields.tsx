import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {TextAreaInput} from '#/components/primary/vantile/inputs/TextAreaInput';
import {KvDropdown} from '#/components/primary/vantile/pickers/KvDropdown';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {KvSize20Weight600} from '#/components/primary/vantile/typography';
import {NATIONALITY} from '../constants';
import type {usePinCode} from '../hooks/usePinCode';
import {FormSection} from './FormSection';
import {LookupFailed} from './LookupFailed';

type Props = {
  premises: string;
  onChangePremises: (text: string) => void;
  place: ReturnType<typeof usePinCode>;
  isDisabled: boolean;
  /** It is the nominee's address, not the investor's own. */
  isNominee?: boolean;
  /** The city is the PIN code's first one, and can't be changed. */
  isCityFixed?: boolean;
  /** Where a form has texts or ids of its own. */
  wording?: Partial<
    Record<
      | 'heading'
      | 'addressPlaceholder'
      | 'addressID'
      | 'pinCodePlaceholder'
      | 'pinCodeID'
      | 'cityID'
      | 'stateID'
      | 'countryID'
      | 'country',
      string
    >
  >;
};

/** Where somebody lives: the PIN code tells state and city. */
export function AddressFields({
  premises,
  onChangePremises,
  place,
  isDisabled,
  isNominee = false,
  isCityFixed = false,
  wording = {},
}: Props) {
  const [isCitySheetOpen, setCitySheetOpen] = useState(false);
  const whose = isNominee ? 'nominee' : 'your';
  const label = (name: string) => (isNominee ? `Nominee ${name}` : name);
  const cities = place.cities.map((name, key) => ({key, label: name, value: name}));
  return (
    <FormSection>
      <View accessible role="heading" style={[atomicStyles.px8, atomicStyles.pb16]}>
        <KvSize20Weight600>{wording.heading ?? label('Address')}</KvSize20Weight600>
      </View>
      <View style={atomicStyles.mb20}>
        <TextAreaInput
          testID={wording.addressID ?? 'textinput-enter-address'}
          placeholder={wording.addressPlaceholder ?? `Enter ${whose} address`}
          value={premises}
          onChangeText={onChangePremises}
        />
      </View>
      <KvInputBox
        label={label('Pincode')}
        placeholder={wording.pinCodePlaceholder ?? `Enter ${whose} pincode`}
        testID={wording.pinCodeID ?? 'textinput-enter-pincode'}
        inputMode="numeric"
        value={place.pinCode}
        onChangeValue={place.changePinCode}
        isDisabled={isDisabled}
        suggestMsg={
          place.isLost ? (
            <LookupFailed what="this pincode" onRetry={place.lookUpAgain} />
          ) : (
            place.unknown !== '' && <InputInfo message="Enter a valid pincode" />
          )
        }
      />
      {isCityFixed ? (
        <KvInputBox label="City" placeholder="City" testID={wording.cityID} value={place.city} isDisabled />
      ) : (
        <View style={atomicStyles.mb20}>
          <KvDropdown
            label={label('City')}
            testID={wording.cityID}
            placeholder={`Select ${whose} city`}
            selectedValue={place.city}
            isDisabled={cities.length === 0}
            dropdownClick={() => setCitySheetOpen(!isNominee || cities.length > 1)}
          />
        </View>
      )}
      <KvInputBox
        label={label('State')}
        placeholder={isNominee ? 'Nominee state' : 'State'}
        testID={wording.stateID ?? 'textinput-enter-state-name'}
        value={place.state}
        isDisabled
      />
      <KvInputBox
        label={label('Country')}
        placeholder={isNominee ? 'Nominee country' : 'Country'}
        testID={wording.countryID ?? 'textinput-enter-country-name'}
        value={wording.country ?? (place.state && NATIONALITY.INDIA)}
        isDisabled
      />
      <KvBottomSheet
        open={isCitySheetOpen}
        onDismiss={() => setCitySheetOpen(false)}
        testID="bottomsheet-cities-modal"
        label="City"
      >
        <View style={atomicStyles.px12}>
          <KvRadioGroup
            showBorder
            options={cities}
            selectedOption={cities.find(({value}) => value === place.city)}
            onClickHandler={({value}) => {
              place.setCity(value);
              setCitySheetOpen(false);
            }}
          />
        </View>
      </KvBottomSheet>
    </FormSection>
  );
}
