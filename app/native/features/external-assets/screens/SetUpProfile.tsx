import {useState} from 'react';
import {View} from 'react-native';
import {GoHome} from '#/components/GoHome';
import {InputClose} from '#/components/icons/InputClose';
import {withLoader} from '#/components/overlay/useLoader';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {TagsGroup} from '#/components/primary/vantile/choices/TagsGroup';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {DateField} from '#/components/primary/vantile/pickers/DateField';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {CTA_ADD, CTA_UPDATE} from '#/domain/accountConstants';
import {getFormattedDate} from '#/domain/dates';
import {getAllMembersSelector, getMemberDetailById} from '#/domain/members';
import {validateName} from '#/domain/validators';
import {callUserDetails} from '#/features/portfolio/user/userActions';
import {userActions} from '#/features/portfolio/user/userSlice';
import {MissingChoices} from '#/features/registration/components/MissingChoices';
import {DISPLAY_FIVE_TAGS, KIND, PICKLIST_KIND} from '#/features/registration/constants';
import {findAdded, formatPickList, getFilteredPickList, type Relative} from '#/features/registration/readers';
import {recordIn} from '#/features/registration/records';
import {callUpdateRegistrationDetails} from '#/features/registration/slice';
import {isMinorAccount} from '#/features/registration/status';
import {checkValidName, tidy} from '#/features/registration/validName';
import {quietly} from '#/services/quietly';
import {reasonOf} from '#/services/requestThunk';
import type {IsCurrent} from '#/state/guard';
import {useOnFocus, useOnMount} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {getState, useAppDispatch, useAppSelector, useRead} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {addMemberEvents} from '../events';
import {externalInvestmentActions} from '../externalInvestmentSlice';
import {holdsPan} from '../importing/constants';
import {resumeImport, savePan} from '../savePan';

/** Gives the PAN of an import to a new member, or to a member without a date of birth, and then continues the import. */
export function SetUpProfile({route, navigation}: ScreenProps<'setup_profile'>) {
  const dispatch = useAppDispatch();
  const type = route.params?.type;
  const isAdding = type === CTA_ADD;
  const newPanNumber = useAppSelector(state => state.externalInvestment.newPanNumber);
  const members = useAppSelector(getAllMembersSelector);
  const relationships = useRead(() => getFilteredPickList(PICKLIST_KIND.PRIMARY_MEMBER_RELATIONSHIP));
  const [pan] = useState(newPanNumber);
  const [name, setName] = useState('');
  const [relationship, setRelationship] = useState('');
  const [dateOfBirth, setDateOfBirth] = useState('');
  // Remember the new member: after a refused PAN, trying again must not add them twice.
  const [addedId, setAddedId] = useState('');
  const [sent, setSent] = useState<Relative[]>([]);
  const [isFamilyKnown, setFamilyKnown] = useState(false);
  const [refusal, setRefusal] = useState('');
  const isMinor = useRead(() => !!dateOfBirth && isMinorAccount(dateOfBirth));

  async function loadFamily() {
    const profile = await quietly(() => dispatch(callUserDetails()));
    setFamilyKnown(callUserDetails.fulfilled.match(profile));
    return profile;
  }
  useOnMount(() => {
    addMemberEvents.addMember.onLoad('Add Member PV');
    // The form may have been closed after its member was added, before the family was loaded anew.
    if (isAdding) loadFamily();
  });
  useOnFocus(() => {
    dispatch(userActions.setIsFamilyMember(false));
    dispatch(externalInvestmentActions.setIsLinKPanEnabled(false));
  });

  async function addMember() {
    const person = {first_name: tidy(name), date_of_birth: getFormattedDate(dateOfBirth)};
    if (!isFamilyKnown || sent.length > 0) {
      // The write whose answer never came may have added them.
      const profile = await loadFamily();
      if (callUserDetails.rejected.match(profile)) {
        setRefusal(reasonOf(profile.payload));
        return '';
      }
    }
    const people = [person, ...sent];
    const knownId = people.map(findAdded).find(id => id && mayTake(pan, id));
    setSent(people);
    const member = {
      kind: KIND.MEMBER,
      ...person,
      primary_member_relationship: relationships?.find(({label}) => label === relationship)?.code,
      ...(knownId && {id: knownId}),
    };
    const added = await dispatch(
      callUpdateRegistrationDetails({api_version: '1.0', context: 'Add Member', data: [member]}),
    );
    const records = callUpdateRegistrationDetails.fulfilled.match(added) ? added.payload.data : [];
    const id = recordIn(records, KIND.MEMBER)?.id ?? '';
    setAddedId(id);
    if (!id) setRefusal(reasonOf(added.payload));
    return id;
  }

  async function callAddUpdateUser(isCurrent: IsCurrent) {
    setRefusal('');
    const memberId = isAdding ? addedId || (await addMember()) : route.params.memberId || members[0]?.id;
    if (!memberId || !isCurrent()) return;
    const failure = await savePan({pan, memberId, dateOfBirth}, 'profile');
    if (!isCurrent()) return;
    if (failure) return setRefusal(failure);
    if (await resumeImport({pan, memberId}, isCurrent)) navigation.navigate('add_mf', {type: 'add'});
  }
  const [submit, isBusy] = useOnePress(isCurrent =>
    withLoader(callAddUpdateUser(isCurrent), 'Fetching your details'),
  );

  if (!pan || (!isAdding && type !== CTA_UPDATE)) return <GoHome />;
  const isComplete = checkValidName(name) && !!dateOfBirth && !isMinor && (!isAdding || !!relationship);
  const relationTitle = `Relationship with ${members.find(({is_primary}) => is_primary)?.first_name ?? ''}`;
  return (
    <AppLayout
      title="Setup profile"
      keyboardAvoidingView
      footerSection={
        <KvFooterButton
          buttonActions={[
            {
              label: `${type} Member`,
              testID: 'button-add-family-member',
              disabled: !isComplete,
              isLoading: isBusy,
              onPress: () => submit(),
            },
          ]}
        />
      }
    >
      <View style={[atomicStyles.px8, atomicStyles.mb24]}>
        <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
          Give us your name and DOB to add member
        </KvSize15Weight440>
      </View>
      <KvInputBox
        label="Name"
        placeholder="Enter investor name"
        testID="textinput-family-name-signup"
        autoFocus
        value={name}
        isDisabled={!!addedId}
        onChangeValue={text => (!text || !validateName(text)?.name) && setName(text)}
        suffixIcon={name && !addedId ? <InputClose width={16} height={16} /> : undefined}
        suffixClick={() => setName('')}
      />
      {isAdding && (
        <View style={atomicStyles.mb20}>
          <TagsGroup
            tagTitle={relationTitle}
            title={relationTitle}
            tagsData={relationships?.map(({label}) => label)}
            radioOptionList={formatPickList(relationships)}
            noOfTagsToBeDisplayed={DISPLAY_FIVE_TAGS}
            selectedTag={relationship}
            onPress={setRelationship}
            isDisabled={!!addedId}
            testID="tag-group-family-member-relation"
          />
        </View>
      )}
      {isAdding && <MissingChoices />}
      <DateField
        label="Date of birth"
        placeholder="Select a date"
        testID="dropdown-family-member-dob"
        pickerTestID="datepicker-family-member-dob"
        isHeldAsShown
        value={dateOfBirth}
        onChange={setDateOfBirth}
        hint={
          <InputInfo
            hideIcon
            message={
              isMinor ? 'Currently, you cannot import MF data belonging to a minor' : 'Same as on your PAN'
            }
          />
        }
      />
      {!!refusal && <InputInfo message={refusal} />}
    </AppLayout>
  );
}

/** A relative who has another PAN keeps it. */
function mayTake(pan: string, memberId: string) {
  const member = getMemberDetailById(getState(), memberId);
  return !member?.masked_pan || holdsPan(member, pan);
}
