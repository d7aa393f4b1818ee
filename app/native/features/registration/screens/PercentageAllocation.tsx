/*
 * Edits one share per nominee and lets the user continue once every share is above zero and
 * together they make the required total. The typed shares are kept as strings in local state, in
 * the order of the nominee list, and reach the store as numbers only on submit. So 60 and 40 pass,
 * while 100 and an empty field don't, as an empty string counts as 0.
 */
import {useFocusEffect} from '@react-navigation/native';
import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {KvSize15Weight520, TypographyColors} from '#/components/primary/vantile/typography';
import {registrationEvents} from '#/services/analytics/registrationEvents';
import {isSet} from '#/state/linkTexts';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {SignupLayout} from '../components/SignupLayout';
import {MAX_ALLOWED_NOMINEE, MAX_ALLOWED_PERCENTAGE_ALLOCATION} from '../constants';
import {useNomineeSave} from '../hooks/useNomineeSave';
import {setSignUpMandateUserProperty} from '../requests';
import {signUpActions} from '../slice';

/**
 * Defined outside the component so that it stays the same function from render to render.
 * useFocusEffect runs its callback again whenever it changes, and an inline one would log the
 * opening at each keystroke.
 */
const logOpening = () => {
  registrationEvents.addNominee.onLoad('Enter Nominee Share PV');
  setSignUpMandateUserProperty();
};

/** Splits the investments between two or three nominees. */
export function PercentageAllocation({route}: ScreenProps<'add_percentage_allocation'>) {
  const dispatch = useAppDispatch();
  const save = useNomineeSave();
  const {nomineeList, isLoading} = useAppSelector(({signUp}) => signUp);
  // Copied from the store once, on the first render. The place in this array is the only link
  // between a share and its nominee, so both lists must keep the same order and length.
  const [shares, setShares] = useState(() =>
    nomineeList.map(nominee => String(nominee.percentageAllocation)),
  );
  useFocusEffect(logOpening);

  // The button is enabled only for shares that pass isWhole, so each one converts to a number
  // above zero. Text that isn't a number becomes NaN, which fails that comparison.
  function submit() {
    // The store has to be updated before the save, which is handed only the flag below and not the
    // shares. A typed 060 is stored as 60.
    dispatch(
      signUpActions.setNomineeDetails(
        nomineeList.map((nominee, place) => ({...nominee, percentageAllocation: Number(shares[place])})),
      ),
    );
    // The route parameter arrives as text such as 'true', so isSet turns it into the flag.
    save(isSet(route.params?.showNomineeSOA));
  }

  return (
    <SignupLayout
      title="Choose percentage allocation for each nominee"
      footerNote="Total should be equal to 100%"
      buttonActions={[
        {
          label: 'Continue',
          testID: 'button-confirm-percentage-allocation',
          isLoading,
          disabled: !isWhole(shares),
          onPress: submit,
        },
      ]}
    >
      <View style={atomicStyles.pt16}>
        {nomineeList.map(({fullName}, place) => (
          // Nominees may share a name, and none leaves while the screen is open.
          <View key={place}>
            <View testID="text-nominee-fullname" style={[atomicStyles.pl8, atomicStyles.mb12]}>
              <KvSize15Weight520 color={TypographyColors.base}>{fullName}</KvSize15Weight520>
            </View>
            <KvInputBox
              aria-label={fullName}
              testID={`textinput-nominee-percentage-${place + 1}`}
              inputMode="numeric"
              suffix="%"
              maxLength={MAX_ALLOWED_NOMINEE}
              formatInputWithCommas
              value={shares[place]}
              onChangeValue={text => setShares(shares.map((share, at) => (at === place ? text : share)))}
            />
          </View>
        ))}
      </View>
    </SignupLayout>
  );
}

/** Everyone has a share, and nothing is left over. */
const isWhole = (shares: string[]) =>
  shares.every(share => Number(share) > 0) &&
  shares.reduce((sum, share) => sum + Number(share), 0) === MAX_ALLOWED_PERCENTAGE_ALLOCATION;
