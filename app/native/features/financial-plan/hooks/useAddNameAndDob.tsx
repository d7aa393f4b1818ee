import {useEffect, useEffectEvent, useState} from 'react';
import {InputCloseSmall} from '#/components/icons/InputCloseSmall';
import {withLoader} from '#/components/overlay/useLoader';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {formateDateForDatePicker, getFormattedDate, readDate} from '#/domain/dates';
import {validateName} from '#/domain/validators';
import {isDobMinor} from '#/features/planner/plan/ages';
import {fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import {callUserDetails} from '#/features/portfolio/user/userActions';
import {KIND} from '#/features/registration/constants';
import {useWrite} from '#/features/registration/hooks/useWrite';
import {checkValidName} from '#/features/registration/validName';
import {getPrimaryMemberIdForRIA} from '#/services/loginSession';
import {guardPerson} from '#/state/guard';
import {dispatch, getState, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';

/** The name of an account until its owner enters one. */
const NO_NAME = 'User';
export const LONGEST_NAME = 20;
const NAME_LIMIT = `Max character limit is ${LONGEST_NAME}`;

/** Asks for the name and the date of birth, which every plan needs. Calls `onDone` as soon as the profile has both. */
export function useAddNameAndDob(onDone: () => void) {
  const write = useWrite();
  const member = useAppSelector(({user}) => user.userDetailsResponse?.members?.[0]);
  const [typedName, setTypedName] = useState('');
  const [pickedDob, setPickedDob] = useState('');
  const [hasNameError, setHasNameError] = useState(false);
  const [isDobModalVisible, setDobModalVisible] = useState(false);
  const [today] = useState(() => new Date());

  const isComplete = !!member?.first_name && !!member.date_of_birth;
  const complete = useEffectEvent(onDone);
  useEffect(() => {
    if (isComplete) complete();
  }, [isComplete]);

  const knownName = member?.first_name === NO_NAME ? '' : (member?.first_name ?? '');
  const name = knownName || typedName;
  const dob = formateDateForDatePicker(member?.date_of_birth) || pickedDob;
  const isMinor = !!dob && isDobMinor(dob);

  async function save() {
    const isSamePerson = guardPerson();
    const id = getPrimaryMemberIdForRIA();
    const isSaved = await write({
      api_version: '1.0',
      context: 'Update name and dob',
      data: [
        {kind: KIND.USER, name},
        {kind: KIND.MEMBER, first_name: name, date_of_birth: getFormattedDate(dob), ...(id && {id})},
      ],
    });
    if (!isSaved || !isSamePerson()) return;
    await dispatch(callUserDetails());
    if (isSamePerson())
      await fetchUserDetails(dispatch, getState().user.leadID, {udsFinance: true, udsAggregate: true});
  }

  // The length is only checked for a name that can be changed here.
  const [handleFooterAction] = useOnePress(async () => {
    if (!knownName && name.length > LONGEST_NAME) setHasNameError(true);
    else await withLoader(save(), 'Fetching your details');
  });

  function handleChangeName(text: string) {
    setHasNameError(false);
    if (!validateName(text).name) setTypedName(text);
  }

  return {
    isComplete,
    name,
    dob,
    selectedDate: dob ? readDate(dob).toDate() : today,
    isDobModalVisible,
    handleChangeName,
    onCloseIconClick: () => handleChangeName(''),
    getInputEndIcon: () => (name ? <InputCloseSmall /> : undefined),
    errorBlock: <InputInfo message={NAME_LIMIT} hideIcon={!hasNameError} />,
    handleDobModalShow: () => setDobModalVisible(true),
    datepickerDismiss: () => setDobModalVisible(false),
    handleDateChange: (date: string) => setPickedDob(formateDateForDatePicker(date)),
    ageField: (
      <InputInfo
        hideIcon
        message={isMinor ? 'Primary account holder must be above 18 years of age' : 'Same as on your PAN'}
      />
    ),
    isNameDisabled: !member || !!knownName,
    isDobDisabled: !!member?.date_of_birth,
    isButtonDisabled: !(knownName || checkValidName(name)) || !dob || isMinor,
    handleFooterAction,
  };
}

export type NameAndDob = ReturnType<typeof useAddNameAndDob>;
