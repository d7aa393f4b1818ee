import {useEffect} from 'react';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {validateCityOfBirth} from '#/domain/validators';
import {registrationEvents} from '#/services/analytics/registrationEvents';
import {useAppSelector} from '#/state/store';
import {PickListTags} from '../components/FormTags';
import {SignupLayout} from '../components/SignupLayout';
import {DISPLAY_FIVE_TAGS, DISPLAY_SIX_TAGS, PICKLIST_KIND} from '../constants';
import {useBackToPan} from '../hooks/useBackToPan';
import {useNextStep} from '../hooks/useNextStep';
import {useTyped} from '../hooks/useTyped';
import {useWrite} from '../hooks/useWrite';
import {toCode} from '../pickLists';
import {getMemberId} from '../readers';
import {basicDetailsCallHelper} from '../requests';

const {FATCA_COUNTRY, SOURCE_OF_WEALTH, INCOME_BRACKET} = PICKLIST_KIND;

/** Asks where the investor was born, and what they live on. */
export function BasicDetails() {
  const write = useWrite();
  const openNextStep = useNextStep();
  const isLoading = useAppSelector(({signUp}) => signUp.isLoading);
  const [form, setForm] = useTyped('basic_details', () => ({city: '', country: '', source: '', income: ''}));
  const {city, country, source, income} = form;
  const set = (field: keyof typeof form) => (text: string) => setForm({...form, [field]: text});
  useBackToPan(['kyc_details', 'open_invest_account', 'choose_contact']);

  useEffect(() => {
    registrationEvents.basicDetails.onLoad('Enter FATCA Details PV');
  }, []);

  async function submit() {
    const isSaved = await write(
      basicDetailsCallHelper(
        toCode(FATCA_COUNTRY, country),
        toCode(SOURCE_OF_WEALTH, source),
        toCode(INCOME_BRACKET, income),
        getMemberId(),
        city,
      ),
    );
    if (isSaved) openNextStep();
  }

  return (
    <SignupLayout
      title="Personal information"
      buttonActions={[
        {
          label: 'Continue',
          testID: 'button-basic-details',
          isLoading,
          disabled: !city.trim() || !country || !source || !income,
          onPress: submit,
        },
      ]}
    >
      <KvInputBox
        label="City of Birth"
        placeholder="Enter city of birth"
        testID="textinput-enter-name"
        autoCapitalize="words"
        value={city}
        onChangeValue={text => {
          if (!validateCityOfBirth(text).name) set('city')(text);
        }}
        isDisabled={isLoading}
      />
      <PickListTags
        tagTitle="Country of Birth"
        title="Select of Country"
        kind={FATCA_COUNTRY}
        noOfTagsToBeDisplayed={DISPLAY_FIVE_TAGS}
        isSearchBoxEnable
        searchLabel="Search by country"
        testID="tag-country"
        viewID="view-country"
        selectedTag={country}
        onPress={set('country')}
        isDisabled={isLoading}
      />
      <PickListTags
        tagTitle="Source of Wealth"
        kind={SOURCE_OF_WEALTH}
        noOfTagsToBeDisplayed={DISPLAY_FIVE_TAGS}
        testID="tag-source-wealth"
        viewID="view-income-source"
        selectedTag={source}
        onPress={set('source')}
        isDisabled={isLoading}
      />
      <PickListTags
        tagTitle="Annual income"
        kind={INCOME_BRACKET}
        noOfTagsToBeDisplayed={DISPLAY_SIX_TAGS}
        testID="tag-annual-income"
        viewID="view-income-range"
        selectedTag={income}
        onPress={set('income')}
        isDisabled={isLoading}
      />
    </SignupLayout>
  );
}
