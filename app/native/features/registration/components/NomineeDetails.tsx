import {useEffect, useRef, useState} from 'react';
import {type KeyboardTypeOptions, type TextInput, View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {DateField} from '#/components/primary/vantile/pickers/DateField';
import {
  AADHAR_LENGTH,
  MAX_DL_LENGTH,
  MIN_DL_LENGTH,
  PAN_LENGTH,
  PHONE_LENGTH,
} from '#/domain/accountConstants';
import {isValidDlNumber, isValidEmailFormat, isValidNumber, isValidPanNumber} from '#/domain/validators';
import {dismissKeyboard} from '#/platform/keyboard';
import {registrationEvents} from '#/services/analytics/registrationEvents';
import {getState, useAppDispatch, useAppSelector} from '#/state/store';
import {
  DISPLAY_FIVE_TAGS,
  GENDER,
  KIND,
  NATIONALITY,
  NOMINEE_DOCUMENT_TYPE,
  PICKLIST_KIND,
} from '../constants';
import {validateNumber} from '../contactPatterns';
import {NO_PIN_CODE, onlyWhole, usePinCode} from '../hooks/usePinCode';
import {useSignupBack} from '../hooks/useSignupBack';
import {forgetTyped, useTyped} from '../hooks/useTyped';
import {getRegistrationData} from '../readers';
import type {NomineeEntry} from '../records';
import {getPanKeyboardType, nomineeDetailCondition, validateNomineeDetails} from '../requests';
import {signUpActions} from '../slice';
import {isMinorAccount} from '../status';
import {tidy} from '../validName';
import {AddressFields} from './AddressFields';
import {FormSection} from './FormSection';
import {FormTags, PickListTags} from './FormTags';
import {NameInput} from './NameInput';
import {SignupLayout} from './SignupLayout';

type Props = {
  onDismiss: () => void;
  /** The nominee to change; without one the form adds a new nominee. */
  historyNominee?: NomineeEntry;
};

const newNominee: NomineeEntry = {
  fullName: '',
  relationshipWithAccHolder: '',
  dob: '',
  percentageAllocation: 0,
  nomineeEmail: '',
  nomineeMobile: '',
  gender: '',
  selectedDocumentType: NOMINEE_DOCUMENT_TYPE[0],
  nomineePAN: '',
  dl: '',
  aadhar: '',
  address: '',
  pincode: '',
  city: [],
  stateName: '',
  countryAddress: '',
  isMinor: false,
  guardianName: '',
  relationshipWithNominee: '',
};

type Paper = {
  minLength: number;
  maxLength: number;
  isValid: (number: string) => boolean;
  message: string;
  keyboard: (typed: string) => KeyboardTypeOptions;
};

/** What the number of each paper looks like. A wrong one is reported once it has its full length. */
const PAPERS: Record<NomineeEntry['selectedDocumentType']['key'], Paper> = {
  nomineePAN: {
    minLength: PAN_LENGTH,
    maxLength: PAN_LENGTH,
    isValid: isValidPanNumber,
    message: 'Enter a valid PAN',
    keyboard: getPanKeyboardType,
  },
  dl: {
    minLength: MIN_DL_LENGTH,
    maxLength: MAX_DL_LENGTH,
    isValid: isValidDlNumber,
    message: 'Enter a valid driving license number',
    keyboard: () => 'default',
  },
  aadhar: {
    minLength: AADHAR_LENGTH,
    maxLength: AADHAR_LENGTH,
    isValid: isValidNumber,
    message: '',
    keyboard: () => 'phone-pad',
  },
};

type Messages = Record<string, string[]>;

/** Asks for one nominee. Nothing reaches the service before the whole list is saved. */
export function NomineeDetails({onDismiss, historyNominee}: Props) {
  const dispatch = useAppDispatch();
  const isLoading = useAppSelector(({signUp}) => signUp.isLoading);
  // Kept beyond the component: after a failed call the error page replaces this screen. Only closing the form drops what was
  // typed.
  const form = historyNominee ? `nominee ${JSON.stringify(historyNominee)}` : 'new nominee';
  const [nominee, setNominee] = useTyped(form, () => historyNominee ?? newNominee);
  const [messages, setMessages] = useState<Messages>({});
  const place = usePlace(form, historyNominee);
  const nameField = useRef<TextInput>(null);
  const guardianField = useRef<TextInput>(null);
  const idField = useRef<TextInput>(null);
  const fields = {name: nameField, guardian_name: guardianField, nomineePAN: idField};
  useSignupBack({onBack: close, isClose: true});

  function close() {
    forgetTyped(form);
    onDismiss();
  }

  useEffect(() => {
    registrationEvents.addNominee.onLoad('Enter Nominee Details PV');
  }, []);

  const {selectedDocumentType: documentType, isMinor} = nominee;
  const paper = PAPERS[documentType.key];
  const number = nominee[documentType.key];

  const set = (change: Partial<NomineeEntry>) => setNominee(current => ({...current, ...change}));
  const setText = (field: keyof NomineeEntry) => (text: string) => set({[field]: text});
  const setMessage = (field: string, message = '') =>
    setMessages(current => ({...current, [field]: message ? [message] : []}));

  function changeNumber(text: string) {
    const bare = text.replace(/\s/g, '');
    const typed = documentType.key === 'nomineePAN' ? bare.toUpperCase() : bare;
    setMessage(documentType.key);
    if (typed.length > paper.maxLength) return;
    set({[documentType.key]: typed});
    if (typed.length >= paper.minLength && !paper.isValid(typed)) setMessage(documentType.key, paper.message);
    if (typed.length === paper.maxLength) dismissKeyboard();
  }

  const fullName = tidy(nominee.fullName);
  const guardianName = tidy(nominee.guardianName ?? '');
  const address = tidy(nominee.address);
  const isComplete =
    [fullName, nominee.relationshipWithAccHolder, nominee.dob, nominee.gender, address].every(Boolean) &&
    isValidEmailFormat(nominee.nomineeEmail) &&
    nominee.nomineeMobile.length >= PHONE_LENGTH &&
    paper.isValid(number) &&
    place.isComplete &&
    (!isMinor || (guardianName !== '' && nominee.relationshipWithNominee !== ''));

  function submit() {
    const {nomineeList} = getState().signUp;
    const key = String(place.cities.indexOf(place.city));
    const entry: NomineeEntry = {
      ...nominee,
      fullName,
      guardianName,
      address,
      pincode: place.pinCode,
      city: place.cities,
      selectedCity: {label: place.city, value: place.city, key},
      stateName: place.state,
      countryAddress: NATIONALITY.INDIA,
    };
    const found = validateNomineeDetails(entry, nomineeList, {
      name: getRegistrationData(KIND.MEMBER)?.first_name,
      pan: getRegistrationData(KIND.PAN)?.account_number,
    });
    setMessages(found);
    if (Object.keys(found).length) {
      // The field may have been scrolled away.
      const [wrong] = (['name', 'guardian_name', 'nomineePAN'] as const).filter(field => found[field]);
      if (wrong) fields[wrong].current?.focus();
      return;
    }
    if (historyNominee) {
      const indexToBeUpdated = nomineeList.findIndex(one => nomineeDetailCondition(one, historyNominee));
      dispatch(signUpActions.updateNomineeDetails({updatedNomineeDetails: entry, indexToBeUpdated}));
    } else dispatch(signUpActions.pushNomineeDetails(entry));
    close();
  }

  return (
    <SignupLayout
      title="Enter nominee details"
      buttonActions={[
        {
          label: historyNominee ? 'Update Nominee' : 'Add Nominee',
          testID: 'button-add-nominee-details',
          disabled: !isComplete,
          onPress: submit,
        },
      ]}
    >
      <NameInput
        ref={nameField}
        label="Nominee Full Name"
        placeholder="Enter nominee full name"
        testID="textinput-nominee-fullname"
        value={nominee.fullName}
        onChangeValue={text => {
          setMessage('name');
          set({fullName: text});
        }}
        suggestMsg={<Message texts={messages.name} />}
      />
      <PickListTags
        kind={PICKLIST_KIND.NOMINEE_RELATIONSHIP}
        tagTitle="Nominee Relationship"
        testID="tag-relationship-account-holder"
        noOfTagsToBeDisplayed={DISPLAY_FIVE_TAGS}
        selectedTag={nominee.relationshipWithAccHolder}
        onPress={setText('relationshipWithAccHolder')}
      />
      <DateField
        label="Nominee Date of Birth"
        placeholder="Select nominee date of birth"
        testID="dropdown-nominee-dob"
        pickerTestID="datepicker-nominee-dob"
        isHeldAsShown
        value={nominee.dob}
        onChange={dob => set({dob, isMinor: isMinorAccount(dob)})}
        hint={
          isMinor && (
            <InputInfo hideIcon message="It is mandatory to add guardian for minor nominee as per SEBI." />
          )
        }
      />
      {isMinor && (
        <>
          <NameInput
            ref={guardianField}
            label="Guardian Name"
            placeholder="Enter guardian name"
            value={nominee.guardianName}
            onChangeValue={text => {
              setMessage('guardian_name');
              set({guardianName: text});
            }}
            suggestMsg={<Message texts={messages.guardian_name} />}
          />
          <PickListTags
            kind={PICKLIST_KIND.GUARDIAN_NOMINEE_RELATIONSHIP}
            tagTitle="Relationship with nominee"
            testID="tag-relationship-nominee"
            noOfTagsToBeDisplayed={DISPLAY_FIVE_TAGS}
            selectedTag={nominee.relationshipWithNominee}
            onPress={setText('relationshipWithNominee')}
          />
        </>
      )}
      <KvInputBox
        label="Nominee Email"
        placeholder="Enter nominee email"
        testID="textinput-nominee-email"
        inputMode="email"
        autoCapitalize="none"
        value={nominee.nomineeEmail}
        onChangeValue={setText('nomineeEmail')}
      />
      <KvInputBox
        label="Nominee Mobile Number"
        prefix="+91"
        placeholder="Enter nominee mobile number"
        testID="textinput-nominee-mobile"
        inputMode="tel"
        maxLength={PHONE_LENGTH}
        value={nominee.nomineeMobile}
        onChangeValue={text => set({nomineeMobile: validateNumber(text) ? text : ''})}
      />
      <FormTags
        viewID="view-gender"
        tagTitle="Nominee Gender"
        labels={GENDER}
        noOfTagsToBeDisplayed={DISPLAY_FIVE_TAGS}
        selectedTag={nominee.gender}
        onPress={setText('gender')}
      />
      <FormSection>
        <View style={atomicStyles.mb8}>
          <KvRadioGroup
            headerText="Document type"
            options={[...NOMINEE_DOCUMENT_TYPE]}
            selectedOption={documentType}
            onClickHandler={selectedDocumentType => {
              set({selectedDocumentType, nomineePAN: '', dl: '', aadhar: ''});
              setMessages(({name = [], guardian_name = []}) => ({name, guardian_name}));
            }}
          />
        </View>
        <KvInputBox
          ref={idField}
          label="ID number"
          placeholder={`Enter ${documentType.label}`}
          testID="textinput-nominee-pan"
          autoCapitalize="characters"
          keyboardType={paper.keyboard(number)}
          returnKeyType="done"
          maxLength={paper.maxLength}
          value={number}
          onChangeValue={changeNumber}
          suggestMsg={
            messages[documentType.key]?.length ? (
              <Message texts={messages[documentType.key]} />
            ) : (
              <InputInfo
                hideIcon
                message={`Nominee or Guardian ${documentType.label.toLowerCase()} is required.`}
              />
            )
          }
        />
      </FormSection>
      <AddressFields
        isNominee
        premises={nominee.address}
        onChangePremises={setText('address')}
        place={place}
        isDisabled={isLoading}
      />
    </SignupLayout>
  );
}

const Message = ({texts = []}: {texts?: string[]}) => texts[0] && <InputInfo message={texts[0]} />;

/** State and cities show only for a whole code, as the nominee's entry holds them. */
function usePlace(form: string, known?: NomineeEntry) {
  return onlyWhole(usePinCode(useTyped(`${form} place`, () => (known ? pinCodeOf(known) : NO_PIN_CODE))));
}

const pinCodeOf = ({pincode, stateName, city, selectedCity}: NomineeEntry) => ({
  pinCode: pincode,
  place: {pinCode: pincode, state: stateName, cities: city},
  city: selectedCity?.value ?? '',
  unknown: '',
});
