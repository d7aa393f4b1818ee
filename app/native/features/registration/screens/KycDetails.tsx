import {useEffect, useState} from 'react';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {capitalizeWords} from '#/domain/utilities';
import {validateName} from '#/domain/validators';
import {registrationEvents} from '#/services/analytics/registrationEvents';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {redirectToProfileFlow} from '../backNavigation';
import {AddressFields} from '../components/AddressFields';
import {FormTags, PickListTags} from '../components/FormTags';
import {KycStatusModal} from '../components/KycStatusSheet';
import {NameInput} from '../components/NameInput';
import {SignupLayout} from '../components/SignupLayout';
import {
  ADDRESS_TYPE,
  CITIZENSHIP_TYPE,
  DEFAULT_USER_NAME,
  DISPLAY_FIVE_TAGS,
  GENDER,
  KIND,
  NATIONALITY,
  PICKLIST_KIND,
  RESIDENCY,
  RESIDENCY_TYPE,
} from '../constants';
import {useBackToPan} from '../hooks/useBackToPan';
import {useNextStep} from '../hooks/useNextStep';
import {NO_PIN_CODE, usePinCode} from '../hooks/usePinCode';
import {useTyped} from '../hooks/useTyped';
import {useWrite} from '../hooks/useWrite';
import {toCode, toLabel} from '../pickLists';
import {
  getMemberId,
  getMissingFields,
  getRegistrationData,
  getResidency,
  getResidencyCodes,
  isAddressTypeAvailable,
} from '../readers';
import {kycDetailsCallHelper} from '../requests';
import {signUpActions} from '../slice';
import {isMissingIn} from '../status';
import {checkValidName, tidy} from '../validName';

const {COUNTRY, MARITAL_STATUS, OCCUPATION} = PICKLIST_KIND;

/** Asks for what the KYC record didn't tell about the investor. */
export function KycDetails({navigation}: ScreenProps<'kyc_details'>) {
  const dispatch = useAppDispatch();
  const write = useWrite();
  const openNextStep = useNextStep();
  const isLoading = useAppSelector(({signUp}) => signUp.isLoading);
  const [form, setForm] = useTyped('kyc_details', readAnswers);
  // The questions stay as asked at first: the answer to the write would empty the form while the next step opens.
  const [asked, setAsked] = useState(readQuestions);
  const [isSheetOpen, setSheetOpen] = useState(false);
  const [isOfIndianOrigin] = useState(
    () => getRegistrationData(KIND.MEMBER)?.citizenship_type === CITIZENSHIP_TYPE.PIO_OCI,
  );
  const place = usePinCode(useTyped('kyc_details place', () => NO_PIN_CODE));
  useBackToPan(['open_invest_account', 'choose_contact']);

  useEffect(() => {
    registrationEvents.kycDetails.onLoad('Enter KYC Details PV');
  }, []);

  const set = (field: Field) => (text: string) => setForm(answers => ({...answers, [field]: text}));
  const answer = (field: Field) => ({
    noOfTagsToBeDisplayed: DISPLAY_FIVE_TAGS,
    selectedTag: form[field],
    onPress: set(field),
  });
  const fields = Object.keys(form) as Field[];
  const isAnswered = fields.every(field => !asked[field] || form[field].trim() !== '');
  const isComplete = isAnswered && (!asked.address || place.isComplete);

  async function submit() {
    // What isn't asked may have reached the service another way since the form was begun.
    const given = readAnswers();
    for (const field of fields) if (asked[field]) given[field] = tidy(form[field]);
    if (given.residency === RESIDENCY_TYPE.FOREIGN_NATIONAL) return setSheetOpen(true);
    const {citizenship_type, resident_type, entity_type} = getResidencyCodes(given.residency);
    const isSaved = await write(
      kycDetailsCallHelper(
        given.name,
        citizenship_type,
        resident_type,
        entity_type,
        given.gender,
        toCode(MARITAL_STATUS, given.maritalStatus),
        toCode(OCCUPATION, given.occupation),
        getMemberId(),
        given.fatherOrSpouse,
        toCode(COUNTRY, given.nationality),
        given.address,
        place.pinCode,
        place.city,
        place.state,
      ),
    );
    if (isSaved) goOn();
  }

  function goOn() {
    // A late answer may find another member in the registration.
    if (!navigation.isFocused()) return;
    const member = getRegistrationData(KIND.MEMBER);
    const residency = getResidency(member?.entity_type, member?.citizenship_type, member?.resident_type);
    if (residency !== RESIDENCY_TYPE.FOREIGN_NATIONAL) openNextStep();
    else if (member?.nationality !== NATIONALITY.INDIA) redirectToProfileFlow(navigation, dispatch);
    // The service still lacks something: ask for that alone.
    if (navigation.isFocused()) setAsked(readQuestions());
  }

  const nameMessage = validateName(form.name).name;
  const fatherMessage = validateName(form.fatherOrSpouse).name;
  return (
    <SignupLayout
      title="KYC Details"
      buttonActions={[
        {label: 'Continue', testID: 'button-kyc-details', isLoading, disabled: !isComplete, onPress: submit},
      ]}
    >
      {asked.name && (
        <NameInput
          label="Name"
          placeholder="Enter name"
          testID="textinput-enter-name"
          value={form.name}
          onChangeValue={set('name')}
          isDisabled={isLoading}
          suggestMsg={<InputInfo message={nameMessage ?? 'Same as on your PAN'} hideIcon={!nameMessage} />}
        />
      )}
      {asked.fatherOrSpouse && (
        <KvInputBox
          label="Father or spouse name"
          placeholder="Enter father or spouse name"
          testID="textinput-enter-father-name"
          autoCapitalize="words"
          value={form.fatherOrSpouse}
          onChangeValue={text => {
            if (text === '' || checkValidName(text)) set('fatherOrSpouse')(text);
          }}
          isDisabled={isLoading}
          suggestMsg={fatherMessage && <InputInfo message={fatherMessage} />}
        />
      )}
      {asked.residency && (
        <FormTags tagTitle="Residency" viewID="view-residency" labels={RESIDENCY} {...answer('residency')} />
      )}
      {asked.nationality && (
        <PickListTags
          tagTitle="Nationality"
          viewID="view-nationality"
          kind={COUNTRY}
          // Somebody of Indian origin is a citizen of another country.
          without={isOfIndianOrigin ? [NATIONALITY.INDIA] : undefined}
          isSearchBoxEnable
          searchLabel="Search by country"
          {...answer('nationality')}
        />
      )}
      {asked.gender && (
        <FormTags tagTitle="Gender" viewID="view-gender" labels={GENDER} {...answer('gender')} />
      )}
      {asked.maritalStatus && (
        <PickListTags
          tagTitle="Marital Status"
          viewID="view-marital-status"
          kind={MARITAL_STATUS}
          {...answer('maritalStatus')}
        />
      )}
      {asked.occupation && (
        <PickListTags
          tagTitle="Occupation"
          viewID="view-occupation"
          kind={OCCUPATION}
          isDisabled={isLoading}
          {...answer('occupation')}
        />
      )}
      {asked.address && (
        <AddressFields
          premises={form.address}
          onChangePremises={set('address')}
          place={place}
          isDisabled={isLoading}
        />
      )}
      <KycStatusModal
        modalOpen={isSheetOpen}
        onDismiss={() => setSheetOpen(false)}
        heading="Unavailable Right Now"
        description="We've not enabled investment accounts for Foreign Nationals yet. You can still set up your profile to track and review your existing investments."
        ctaText="Create Profile"
        handleProfileCreation={() => {
          setSheetOpen(false);
          dispatch(signUpActions.setIsProfileCreated(true));
          redirectToProfileFlow(navigation, dispatch);
        }}
      />
    </SignupLayout>
  );
}

type Answers = ReturnType<typeof readAnswers>;
type Field = keyof Answers;

/** What the service knows already. The residency is always asked anew. */
function readAnswers() {
  const member = getRegistrationData(KIND.MEMBER);
  const name = member?.first_name ?? '';
  return {
    name: name === DEFAULT_USER_NAME ? '' : name,
    fatherOrSpouse: member?.fatca_details?.father_or_spouse_name ?? '',
    residency: '',
    nationality: toLabel(COUNTRY, member?.nationality),
    gender: capitalizeWords(member?.gender),
    maritalStatus: toLabel(MARITAL_STATUS, member?.marital_status),
    occupation: toLabel(OCCUPATION, member?.professional_details?.occupation),
    address: '',
  };
}

/** Which of the answers the service lacks. */
function readQuestions(): Record<Field, boolean> {
  const missing = getMissingFields(KIND.MEMBER);
  const isMissing = (field: string) => missing.includes(field);
  return {
    name: isMissing('first_name') || getRegistrationData(KIND.MEMBER)?.first_name === DEFAULT_USER_NAME,
    fatherOrSpouse: isMissingIn(KIND.FATCA_DETAILS, 'father_or_spouse_name'),
    residency: isMissing('citizenship_type') || isMissing('resident_type'),
    nationality: isMissing('nationality'),
    gender: isMissing('gender'),
    maritalStatus: isMissing('marital_status'),
    occupation: isMissingIn(KIND.PROFESSIONAL_DETAILS, 'occupation'),
    address: isAddressTypeAvailable(ADDRESS_TYPE.RESIDENT),
  };
}
