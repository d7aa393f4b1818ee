import {useEffect, useState} from 'react';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvInputBox} from '#/components/primary/vantile/KvInputBox';
import {validateCityOfBirth} from '#/domain/validators';
import {registrationEvents} from '#/features/engagement/registrationEvents';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {PickListTags} from '../components/FormTags';
import {SignupLayout} from '../components/SignupLayout';
import {DISPLAY_FIVE_TAGS, DISPLAY_SIX_TAGS, PICKLIST_KIND} from '../constants';
import {toCode} from '../pickLists';
import {getMemberId} from '../readers';
import {basicDetailsCallHelper} from '../requests';
import {callUpdateRegistrationDetails} from '../slice';
import {registrationStepper} from '../steps';
import {useBackToPan} from '../useBackToPan';
import {useNextStep} from '../useNextStep';

const {FATCA_COUNTRY, SOURCE_OF_WEALTH, INCOME_BRACKET} = PICKLIST_KIND;

/** Asks where the investor was born, and what they live on. */
export function BasicDetails({navigation}: ScreenProps<'basic_details'>) {
  const dispatch = useAppDispatch();
  const openNextStep = useNextStep();
  const isLoading = useAppSelector(({signUp}) => signUp.isLoading);
  const [city, setCity] = useState('');
  const [country, setCountry] = useState('');
  const [source, setSource] = useState('');
  const [income, setIncome] = useState('');
  useBackToPan(['kyc_details', 'open_invest_account', 'choose_contact']);

  useEffect(() => {
    registrationStepper.init({currentRoute: 'basic_details', currentNavigation: navigation});
    registrationEvents.basicDetails.onLoad('Enter FATCA Details PV');
  }, [navigation]);

  async function submit() {
    const written = await dispatch(
      callUpdateRegistrationDetails(
        basicDetailsCallHelper(
          toCode(FATCA_COUNTRY, country),
          toCode(SOURCE_OF_WEALTH, source),
          toCode(INCOME_BRACKET, income),
          getMemberId(),
          city,
        ),
      ),
    );
    if (callUpdateRegistrationDetails.fulfilled.match(written)) openNextStep();
  }

  return (
    <SignupLayout
      title="Personal information"
      contentContainerStyle={atomicStyles.pt16}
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
          if (!validateCityOfBirth(text).name) setCity(text);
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
        onPress={setCountry}
        isDisabled={isLoading}
      />
      <PickListTags
        tagTitle="Source of Wealth"
        kind={SOURCE_OF_WEALTH}
        noOfTagsToBeDisplayed={DISPLAY_FIVE_TAGS}
        testID="tag-source-wealth"
        viewID="view-income-source"
        selectedTag={source}
        onPress={setSource}
        isDisabled={isLoading}
      />
      <PickListTags
        tagTitle="Annual income"
        kind={INCOME_BRACKET}
        noOfTagsToBeDisplayed={DISPLAY_SIX_TAGS}
        testID="tag-annual-income"
        viewID="view-income-range"
        selectedTag={income}
        onPress={setIncome}
        isDisabled={isLoading}
      />
    </SignupLayout>
  );
}
