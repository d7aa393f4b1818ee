import {useEffect, useEffectEvent, useState} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {SwitchCard} from '#/components/primary/vantile/choices/SwitchCard';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {ChoiceField} from '#/components/primary/vantile/pickers/ChoiceField';
import {DateField} from '#/components/primary/vantile/pickers/DateField';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {AADHAR_LENGTH, PHONE_LENGTH} from '#/domain/accountConstants';
import {changeUndescoreToWord, transformTextInSentenceCase} from '#/domain/utilities';
import {AddressFields} from '#/features/registration/components/AddressFields';
import {FormSection} from '#/features/registration/components/FormSection';
import {FormTags} from '#/features/registration/components/FormTags';
import {MissingChoices} from '#/features/registration/components/MissingChoices';
import {NameInput} from '#/features/registration/components/NameInput';
import {DISPLAY_FIVE_TAGS, GENDER, NATIONALITY, PICKLIST_KIND} from '#/features/registration/constants';
import {NO_PIN_CODE, onlyWhole, usePinCode} from '#/features/registration/hooks/usePinCode';
import {formatPickList, getFilteredPickList} from '#/features/registration/readers';
import {getPanKeyboardType} from '#/features/registration/requests';
import {dismissKeyboard} from '#/platform/keyboard';
import {useRead} from '#/state/store';
import {
  DOCUMENT_TYPES,
  disableCta,
  documentTypeOf,
  emailMessage,
  isMinorNominee,
  isNameSameAsInvestor,
  mobileMessage,
  type NomineeFormEntry,
  testIdentifier,
} from './entry';

type Props = {
  initial: NomineeFormEntry;
  investorName?: string | null;
  isFirst: boolean;
  isEditView: boolean;
  /** Another of the account's nominees is still to be gone through. */
  hasNext: boolean;
  canAdd: boolean;
  isSaving: boolean;
  onNext: (entry: NomineeFormEntry) => void;
  onSave: (entry: NomineeFormEntry) => void;
};

type Change = (fields: Partial<NomineeFormEntry>, messages?: NomineeFormEntry['error']) => void;

const ADDRESS_WORDING = {
  heading: 'Nominee Address',
  addressPlaceholder: 'Enter nominee address',
  addressID: 'textinput-nft-nominee-address',
  pinCodePlaceholder: 'Nominee pincode',
  cityID: 'dropdown-city-name',
  stateID: 'textinput-state-name',
  countryID: 'textinput-country-name',
  country: NATIONALITY.INDIA,
};

/** Asks for one nominee. */
export function NomineeForm({
  initial,
  investorName,
  isFirst,
  isEditView,
  hasNext,
  canAdd,
  isSaving,
  onNext,
  onSave,
}: Props) {
  const [typed, setTyped] = useState(initial);
  const place = onlyWhole(usePinCode(useState({...NO_PIN_CODE, pinCode: initial.pincode})));
  const relationships = useRead(() => getFilteredPickList(PICKLIST_KIND.NOMINEE_RELATIONSHIP));

  const change: Change = (fields, messages) =>
    setTyped(entry => ({...entry, ...fields, error: {...entry.error, ...messages}}));

  const entry = {
    ...typed,
    pincode: place.pinCode,
    city: place.city,
    state: place.state,
    country: NATIONALITY.INDIA,
  };
  const {error, selectedRelationship} = entry;
  // A new number's message waits for a pause in the typing; the buttons don't.
  const isOwnNumber =
    entry.identifier === initial.identifier && entry.identifier_type === initial.identifier_type;
  const tested = isOwnNumber ? undefined : testIdentifier(entry.identifier_type, entry.identifier);
  const finished = {...entry, identifier: tested?.identifier ?? entry.identifier};
  const isIncomplete = useRead(() => disableCta(entry)) || !!tested?.message;
  const isMinor = useRead(() => isMinorNominee(entry));

  return (
    <AppLayout
      title="Nominee Details"
      keyboardAwareScrollView
      footerSection={
        <KvFooterButton
          buttonActions={[
            {
              label: 'Add another',
              variant: 'secondary',
              testID: 'button-nft-add-nominee',
              disabled: isIncomplete || hasNext || !canAdd || isSaving,
              onPress: () => onNext(finished),
            },
            {
              label: hasNext ? 'Next' : 'Save',
              testID: isEditView ? 'button-nft-nominee-edit' : 'button-nft-nominee-request',
              disabled: isIncomplete,
              isLoading: isSaving,
              onPress: () => (hasNext ? onNext : onSave)(finished),
            },
          ]}
        />
      }
    >
      <View style={[a.px8, a.pb24]}>
        <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
          {'Add a nominee to inherit your investments.\nThis is Mandatory'}
        </KvSize15Weight440>
      </View>
      <NameInput
        label="Nominee full name"
        placeholder="Enter nominee full name"
        testID="input-nft-nominee-name"
        autoCapitalize="none"
        value={entry.nomineeName}
        onChangeValue={nomineeName =>
          change(
            {nomineeName},
            {
              nomineeNameError: isNameSameAsInvestor(nomineeName, investorName)
                ? 'Nominee name cannot be same as investor name'
                : '',
            },
          )
        }
        suggestMsg={hint(error.nomineeNameError)}
      />
      <ChoiceField
        label="Nominee Relationship"
        placeholder="Select nominee relationship"
        testID="dropdown-nft-nominee-relationship"
        sheetID="bottom-sheet-nft-nominee-relationship"
        title="Relationship with Account Holder"
        options={formatPickList(relationships)}
        selectedKey={selectedRelationship.key}
        value={changeUndescoreToWord(selectedRelationship.key)}
        onPick={selectedRelationship => change({selectedRelationship})}
      />
      <MissingChoices />
      <DateField
        label="Nominee Date of Birth"
        placeholder="Select nominee DOB"
        testID="dropdown-nft-nominee-dob"
        pickerTestID="datepicker-nft-nominee-dob"
        isHeldAsShown
        value={entry.nomineeDob}
        onChange={nomineeDob => change({nomineeDob})}
      />
      <FormTags
        viewID="nft-view-gender"
        testID="tag-nominee-gender"
        tagTitle="Nominee Gender"
        title="Gender"
        labels={GENDER}
        noOfTagsToBeDisplayed={DISPLAY_FIVE_TAGS}
        selectedTag={transformTextInSentenceCase(entry.gender)}
        onPress={gender => change({gender})}
      />
      {isMinor && (
        <NameInput
          label="Guardian name"
          placeholder="Enter guardian name"
          testID="input-nft-guardian-name"
          value={entry.guardianName}
          onChangeValue={guardianName => change({guardianName})}
        />
      )}
      <FormSection>
        {isFirst && (
          <View style={a.mb20}>
            <SwitchCard
              label="Show Nominee on Statements"
              testID="show-nominee"
              enabled={entry.nominee_in_soa}
              onToggle={nominee_in_soa => change({nominee_in_soa})}
            />
          </View>
        )}
        <IdentityFields entry={entry} change={change} />
      </FormSection>
      <AddressFields
        wording={ADDRESS_WORDING}
        premises={entry.address}
        onChangePremises={address => change({address})}
        place={place}
        isDisabled={isSaving}
      />
      <KvInputBox
        label="Nominee Email"
        placeholder="Enter nominee email"
        testID="input-email-address"
        inputMode="email"
        autoCapitalize="none"
        value={entry.email}
        onChangeValue={email => change({email}, {email: emailMessage(email)})}
        suggestMsg={hint(error.email)}
      />
      <KvInputBox
        label="Nominee Mobile Number"
        prefix="+91"
        placeholder="Enter nominee mobile number"
        testID="textinput-indian-mobile-number"
        inputMode="tel"
        maxLength={PHONE_LENGTH}
        value={entry.phone_number}
        onChangeValue={phone_number =>
          change({phone_number}, {phoneNumberError: mobileMessage(phone_number)})
        }
        suggestMsg={hint(error.phoneNumberError)}
      />
    </AppLayout>
  );
}

const hint = (message?: string) => !!message && <InputInfo message={message} />;

const PAUSE_IN_TYPING = 200;

/** The document that identifies the nominee, or a minor's guardian. */
function IdentityFields({entry, change}: {entry: NomineeFormEntry; change: Change}) {
  const {identifier, identifier_type, error} = entry;
  const type = documentTypeOf(identifier_type);
  const name = type?.label.toLowerCase() ?? 'id number';
  const [untested, setUntested] = useState<string>();

  const test = useEffectEvent((text: string) => {
    const {identifier, message} = testIdentifier(identifier_type, text);
    change({identifier}, {identifierError: message});
    if (!message && type && type.key !== 'dl') dismissKeyboard();
  });
  useEffect(() => {
    if (untested === undefined) return;
    const timer = setTimeout(() => test(untested), PAUSE_IN_TYPING);
    return () => clearTimeout(timer);
  }, [untested]);

  const mayBeMinor = useRead(() => !entry.nomineeDob || isMinorNominee(entry));
  const keyboards = {pan: getPanKeyboardType(identifier), aadhar: 'phone-pad'} as const;
  return (
    <>
      <ChoiceField
        label="Document type"
        placeholder="Select document type"
        testID="dropdown-nft-nominee-identifier-type"
        options={DOCUMENT_TYPES}
        selectedKey={identifier_type}
        onPick={({key}) => {
          setUntested(undefined);
          change({identifier_type: key, identifier: ''}, {identifierError: ''});
        }}
      />
      <KvInputBox
        label="ID number"
        placeholder={`Enter ${name}`}
        testID="textinput-nft-nominee-pan"
        autoCapitalize="characters"
        keyboardType={keyboards[identifier_type as keyof typeof keyboards] ?? 'default'}
        returnKeyType="done"
        maxLength={type?.maxLength ?? AADHAR_LENGTH}
        value={identifier}
        onChangeValue={text => {
          setUntested(text);
          change({identifier: text});
        }}
        suggestMsg={
          hint(error.identifierError) ||
          (mayBeMinor && <InputInfo hideIcon message={`Nominee or Guardian ${name} required.`} />)
        }
      />
    </>
  );
}
