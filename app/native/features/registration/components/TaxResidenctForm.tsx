import {useState} from 'react';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {registrationEvents} from '#/services/analytics/registrationEvents';
import {useOnMount} from '#/state/hooks';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {DISPLAY_FIVE_TAGS, PICKLIST_KIND} from '../constants';
import {filterTaxAddedCountryList} from '../readers';
import {signUpActions} from '../slice';
import {PickListTags} from './FormTags';
import {SignupLayout} from './SignupLayout';

type Props = {
  editCountryName?: string;
  editTinValue?: string;
  /** Changes the entry with these values in place of adding one. */
  isUpdateTaxResident?: boolean;
  onDismiss: () => void;
};

/** One more country in which the investor pays taxes. */
export function TaxResidenctForm({
  editCountryName = '',
  editTinValue = '',
  isUpdateTaxResident = false,
  onDismiss,
}: Props) {
  const dispatch = useAppDispatch();
  const taxResidency = useAppSelector(({signUp}) => signUp.taxResidency);
  const [country, setCountry] = useState(editCountryName);
  const [tin, setTin] = useState(editTinValue);
  const isUnchanged = isUpdateTaxResident && country === editCountryName && tin === editTinValue;

  useOnMount(() => {
    if (!isUpdateTaxResident) registrationEvents.fatca.onLoad('Add Tax Residency PV');
  });

  function save() {
    const entry = {country, tpin: tin.toUpperCase()};
    if (isUpdateTaxResident) {
      const indexToBeUpdated = taxResidency.findIndex(
        known => known.country === editCountryName && known.tpin === editTinValue,
      );
      dispatch(signUpActions.updateTaxResident({updatedTaxResidency: entry, indexToBeUpdated}));
    } else dispatch(signUpActions.setTaxResidency(entry));
    onDismiss();
  }

  return (
    <SignupLayout
      title="Tax residency details"
      intro="Regulations require disclosure of tax residency."
      buttonActions={[
        {
          label: 'Add Tax Residency',
          testID: 'button-add-tax-residency',
          disabled: !country || !tin || isUnchanged,
          onPress: save,
        },
      ]}
    >
      <PickListTags
        tagTitle="Country"
        title="Select a Country"
        kind={PICKLIST_KIND.COUNTRY}
        without={filterTaxAddedCountryList(taxResidency)}
        noOfTagsToBeDisplayed={DISPLAY_FIVE_TAGS}
        isSearchBoxEnable
        searchLabel="Search by country"
        testID="tag-country"
        selectedTag={country}
        onPress={setCountry}
      />
      <KvInputBox
        label="Tax indentification number"
        placeholder="Enter your TIN"
        testID="textinput-tax-residency-tin"
        autoCapitalize="characters"
        value={tin}
        onChangeValue={text => setTin(text.replace(/\s/g, ''))}
      />
    </SignupLayout>
  );
}
