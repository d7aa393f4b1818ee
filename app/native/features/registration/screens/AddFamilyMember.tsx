import {useEffect, useState} from 'react';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {DateField} from '#/components/primary/vantile/pickers/DateField';
import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {formateDateForDatePicker, getFormattedDate} from '#/domain/dates';
import {getAllMembersSelector} from '#/domain/members';
import {capitalizeWords} from '#/domain/utilities';
import {validateName} from '#/domain/validators';
import {callMemberDetails, callUserDetails} from '#/features/portfolio/user/userActions';
import {userActions} from '#/features/portfolio/user/userSlice';
import {fetchFeatureFlags} from '#/services/featureFlagsSlice';
import {quietly} from '#/services/quietly';
import {reasonOf} from '#/services/requestThunk';
import {guardPerson} from '#/state/guard';
import {useOnFocus, useOnMount} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {getState, useAppDispatch, useAppSelector, useRead} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {getNavigationRoutes, isCompleteRegistrationRoutePresent} from '../backNavigation';
import {FormTags, PickListTags} from '../components/FormTags';
import {type Guardian, GuardianPicker} from '../components/GuardianPicker';
import {LookupFailed} from '../components/LookupFailed';
import {NameInput} from '../components/NameInput';
import {SignupLayout} from '../components/SignupLayout';
import {
  ADD_INVESTOR_CONTEXT,
  DISPLAY_FIVE_TAGS,
  KIND,
  MINOR_RELATIONSHIP_ARRAY,
  PICKLIST_KIND,
} from '../constants';
import {useNextStep} from '../hooks/useNextStep';
import {useSignupBack} from '../hooks/useSignupBack';
import {forgetTyped, ownerOfForms, useTyped} from '../hooks/useTyped';
import {useWrite} from '../hooks/useWrite';
import {toCode, toLabel} from '../pickLists';
import {findAdded, getMemberId, getRegistrationData, isRegistered, type Relative} from '../readers';
import {getAccountForGuardian} from '../requests';
import {signUpActions} from '../slice';
import {isGuardianAndRelationRequired, isMinorAccount} from '../status';
import {registrationStepper} from '../steps';
import {checkValidName, tidy} from '../validName';

const {PRIMARY_MEMBER_RELATIONSHIP} = PICKLIST_KIND;

const EMPTY = {
  name: '',
  relationship: '',
  dateOfBirth: '',
  guardianId: '',
  guardianRelation: '',
  wasSent: false,
};

/** A new investor in the family. A minor needs a guardian who invests already. */
export function AddFamilyMember({navigation}: ScreenProps<'add_family_member'>) {
  const dispatch = useAppDispatch();
  const write = useWrite();
  const openNextStep = useNextStep();
  const showToast = useToast();
  const primaryName = useAppSelector(
    state => getAllMembersSelector(state).find(({is_primary}) => is_primary)?.first_name,
  );
  // Only a minor whose guardian is still missing comes with a record.
  const [member] = useState(() =>
    isGuardianAndRelationRequired() ? getRegistrationData(KIND.MEMBER) : undefined,
  );
  const {guardians, isLost, load} = useGuardians();
  const [form, setForm] = useTyped('add_family_member', () => ({
    name: member?.first_name ?? '',
    relationship: toLabel(PRIMARY_MEMBER_RELATIONSHIP, member?.primary_member_relationship),
    dateOfBirth: formateDateForDatePicker(member?.date_of_birth),
    guardianId: member?.guardian_id ?? '',
    guardianRelation: capitalizeWords(member?.guardian_relation),
    wasSent: false,
  }));
  // Belongs to the open form alone: another name in it is a correction, in one that is opened again it is somebody else.
  const [sent, setSent] = useState<Relative[]>([]);
  const [owner] = useState(ownerOfForms);
  const [isAdded, setAdded] = useState(false);
  const {name, relationship, dateOfBirth, guardianId, guardianRelation} = form;
  const set = (field: keyof typeof form) => (text: string) => setForm({...form, [field]: text});

  const person = {first_name: tidy(name), date_of_birth: getFormattedDate(dateOfBirth)};

  useEffect(() => {
    // What is changed after that is about the relative who was added, and must not begin the next one's form.
    if (isAdded && form) forgetTyped('add_family_member', owner);
  }, [form, isAdded, owner]);

  useSignupBack();
  useOnMount(() => {
    // The answer was lost, but the account has been opened from the profile since: the form is for the next relative.
    if (form.wasSent && isRegistered(person)) setForm(EMPTY);
  });
  useOnFocus(() => {
    dispatch(userActions.setIsFamilyMember(false));
    registrationStepper.init({currentNavigation: navigation});
    // A link has opened this screen. A new relative begins at "complete_registration", which ends anybody else's
    // registration, and to which the next link to one returns.
    if (!member && !isCompleteRegistrationRoutePresent(getNavigationRoutes(navigation)))
      navigation.popTo('complete_registration', {isFamilyMember: true});
  });

  const isMinor = useRead(() => dateOfBirth !== '' && isMinorAccount(dateOfBirth));
  const guardian = guardians.find(({id}) => id === guardianId);
  const isComplete =
    checkValidName(name) && dateOfBirth && relationship && (!isMinor || (guardian && guardianRelation));

  const [submit, isLoading] = useOnePress(async isCurrent => {
    const isSamePerson = guardPerson();
    // With another name and another birthday than all that was sent, the next relative is typed over the one before.
    const isNext = !member && sent.length > 0 && !sent.some(known => isAlike(known, person));
    // Back from the next step, the investor changes the member added before, and doesn't add another one.
    let id = isNext ? '' : getMemberId();
    if (!id) {
      // They may have been added before: by a write whose answer never came, or by a registration that was left.
      const profile = await quietly(() => dispatch(callUserDetails()));
      if (!isCurrent()) return;
      if (callUserDetails.rejected.match(profile)) return showToast({message: reasonOf(profile.payload)});
    }
    // Any of the names that were sent may be the one that the service took.
    const people = isNext ? [person] : [person, ...sent];
    if (!id) id = people.map(findAdded).find(Boolean) ?? '';
    if (isNext) {
      dispatch(signUpActions.invalidate());
      dispatch(signUpActions.setSignupState('signup'));
      // They have contacts of their own to choose from.
      dispatch(signUpActions.setMobileContactSelected(false));
      dispatch(signUpActions.setEmailContactSelected(false));
    }
    setSent(people);
    setForm(current => ({...current, wasSent: true}));
    const isSaved = await write({
      api_version: '1.0',
      context: ADD_INVESTOR_CONTEXT,
      data: [
        {
          kind: KIND.MEMBER,
          ...person,
          primary_member_relationship: toCode(PRIMARY_MEMBER_RELATIONSHIP, relationship),
          ...(isMinor && {guardian_id: guardianId, guardian_relation: guardianRelation.toLowerCase()}),
          ...(id && {id}),
        },
      ],
    });
    // Whoever doesn't find them in the profile adds them again. An answer that was lost may have added them too.
    if (isSamePerson())
      quietly(() => {
        dispatch(callUserDetails());
        // Without flags of their own they can’t be chosen to invest, which is also the way to complete their registration.
        dispatch(fetchFeatureFlags(getState().user.leadID));
      });
    if (!isSaved) return;
    setAdded(true);
    openNextStep();
  });

  const nameMessage = validateName(name).name;
  return (
    <SignupLayout
      title="Investor details"
      intro="Create a new Kovantra account for your spouse, children or other relatives."
      buttonActions={[
        {
          label: 'Continue',
          testID: 'button-add-family-member',
          isLoading,
          disabled: !isComplete,
          onPress: submit,
        },
      ]}
    >
      <NameInput
        label="Name"
        placeholder="Enter investor name"
        testID="textinput-family-name-signup"
        autoFocus
        isClearable
        value={name}
        onChangeValue={set('name')}
        suggestMsg={nameMessage && <InputInfo message={nameMessage} />}
      />
      <PickListTags
        tagTitle={`Relationship with ${primaryName ?? ''}`}
        kind={PRIMARY_MEMBER_RELATIONSHIP}
        noOfTagsToBeDisplayed={DISPLAY_FIVE_TAGS}
        selectedTag={relationship}
        onPress={set('relationship')}
      />
      <DateField
        label="Date of birth"
        placeholder="Select a date"
        testID="dropdown-family-member-dob"
        pickerTestID="datepicker-family-member-dob"
        isHeldAsShown
        value={dateOfBirth}
        onChange={date => {
          set('dateOfBirth')(date);
          if (isLost) load();
        }}
        hint={
          isMinor && isLost ? (
            <LookupFailed what="who can be the guardian" onRetry={load} />
          ) : (
            <DateHint isMinor={isMinor} hasGuardian={guardians.length > 0} />
          )
        }
      />
      {isMinor && guardians.length > 0 && (
        <>
          <GuardianPicker guardians={guardians} chosen={guardian} onChoose={set('guardianId')} />
          <FormTags
            tagTitle="Relationship of guardian with minor"
            testID="tag-relationship-nominee"
            labels={MINOR_RELATIONSHIP_ARRAY.map(({label}) => label)}
            selectedTag={guardianRelation}
            onPress={set('guardianRelation')}
          />
        </>
      )}
    </SignupLayout>
  );
}

const isAlike = (one: Relative, other: Relative) =>
  one.first_name.toLowerCase() === other.first_name.toLowerCase() ||
  one.date_of_birth === other.date_of_birth;

function useGuardians() {
  const dispatch = useAppDispatch();
  const guardians = useAppSelector(readGuardians, (a, b) => JSON.stringify(a) === JSON.stringify(b));
  // Somebody's age couldn't be loaded, so that it isn't known who is missing from the list.
  const [isLost, setLost] = useState(false);
  async function load() {
    // Not every screen that leads here has loaded everybody's age.
    const {memberDetailsResponse: known} = getState().user;
    const missing = getAllMembersSelector(getState()).filter(({id}) => !known?.[id]);
    const answers = await quietly(() => Promise.all(missing.map(({id}) => dispatch(callMemberDetails(id)))));
    setLost(answers.some(callMemberDetails.rejected.match));
  }
  useOnMount(() => void load());
  return {guardians, isLost, load};
}

const readGuardians = (): Guardian[] =>
  getAccountForGuardian().map(({member_id, name, profile_image, resident_type}) => ({
    id: member_id ?? '',
    displayName: name ?? '',
    profileImage: profile_image ?? '',
    subText: resident_type,
  }));

function DateHint({isMinor, hasGuardian}: {isMinor: boolean; hasGuardian: boolean}) {
  if (!isMinor) return <InputInfo hideIcon message="Same as on your PAN" />;
  return hasGuardian ? (
    <InputInfo hideIcon message="This investor is a minor" />
  ) : (
    <InputInfo message="Complete the signup of an investor to add minor as an investor" />
  );
}
