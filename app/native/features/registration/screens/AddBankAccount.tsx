import {useEffect} from 'react';
import {View} from 'react-native';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {isNumeric} from '#/domain/amounts';
import {validateBankDetails} from '#/domain/validators';
import {dismissKeyboard} from '#/platform/keyboard';
import {logAppsFlyerEvent} from '#/services/analytics/attribution';
import {logFirebaseEvent} from '#/services/analytics/events';
import {registrationEvents} from '#/services/analytics/registrationEvents';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {describeBranch, findBranch, UNKNOWN_IFSC} from '../branches';
import {FormTags} from '../components/FormTags';
import {LookupFailed} from '../components/LookupFailed';
import {MissingChoices} from '../components/MissingChoices';
import {SignupLayout} from '../components/SignupLayout';
import {
  BANK_ACCOUNT_NUMBER_MAX_LENGTH,
  BANK_ACCOUNT_NUMBER_MIN_LENGTH,
  BANK_IFSC_CODE_MAX_LENGTH,
  DISPLAY_FOUR_TAGS,
  KIND,
} from '../constants';
import {useBankVerification} from '../hooks/useBankVerification';
import {useNextStep} from '../hooks/useNextStep';
import {useSignupBack} from '../hooks/useSignupBack';
import {useTyped} from '../hooks/useTyped';
import {getBankAccounts, getMemberId} from '../readers';
import type {BankBranch} from '../records';
import {signUpActions} from '../slice';
import {getIsAgeGreaterThan18} from '../status';

type Form = {
  accountType: string;
  accountNumber: string;
  ifsc: string;
  branch?: BankBranch;
  /** The branch couldn't be looked up. */
  isLost?: boolean;
  messages: {accountNumber?: string; ifsc?: string};
};

const EMPTY: Form = {accountType: '', accountNumber: '', ifsc: '', messages: {}};

/** Asks for the account from which the investor pays, and has a rupee sent there to see whether it is theirs. */
export function AddBankAccount({route}: ScreenProps<'add_bank_account'>) {
  const dispatch = useAppDispatch();
  const openNextStep = useNextStep();
  const accountTypes = useAppSelector(() => getBankAccounts(), haveSameKeys);
  const isLoading = useAppSelector(({signUp}) => signUp.isLoading);
  const [form, setForm] = useTyped<Form>('add_bank_account', () => EMPTY);
  const {accountType, accountNumber, ifsc, branch, isLost, messages} = form;
  const {isWaiting, save} = useBankVerification(isVerified => {
    // A minor's account needs nothing more; an adult's has a nominee first.
    if (isVerified && !getIsAgeGreaterThan18()) dispatch(signUpActions.setIsAccountCreated(true));
    openNextStep();
  });
  useSignupBack();

  useEffect(() => {
    logAppsFlyerEvent('add_bank_account_pv');
    logFirebaseEvent('add_bank_account_pv');
    registrationEvents.addBank.onLoad('Add Bank Account PV');
  }, []);

  // Saved already: the investor has only come back to look.
  const isSaved = route.params?.isBackNavigation ?? false;
  const isFixed = isSaved || isWaiting;
  const isComplete =
    accountNumber.length >= BANK_ACCOUNT_NUMBER_MIN_LENGTH &&
    ifsc.length === BANK_IFSC_CODE_MAX_LENGTH &&
    accountType !== '' &&
    !messages.accountNumber &&
    !messages.ifsc;

  const set = (change: Partial<Form>) => setForm(current => ({...current, ...change}));

  function changeAccountNumber(text: string) {
    if (/[.e\s]/.test(text) || !isNumeric(text)) return;
    const isValid = text === '' || !validateBankDetails({accountNumber: text}).accountNumber;
    set({accountNumber: text, ...(isValid && {messages: {ifsc: messages.ifsc}})});
  }

  async function changeIfsc(text: string) {
    const isValid = !validateBankDetails({ifsc: text}).ifsc;
    const isWhole = text.length === BANK_IFSC_CODE_MAX_LENGTH;
    set({ifsc: text, branch: undefined, isLost: false, messages: messagesAfter()});
    if (!isValid) return;
    const found = await findBranch(text);
    setForm(current => {
      // The answer may be late, and another code in the field by now.
      if (current.ifsc !== text) return current;
      const isUnknown = found === 'unknown' || found?.valid === false;
      return {
        ...current,
        branch: found === 'unknown' ? undefined : found,
        isLost: !found,
        messages: isUnknown ? {...current.messages, ifsc: UNKNOWN_IFSC} : current.messages,
      };
    });

    function messagesAfter() {
      if (isWhole && !isValid) return {ifsc: UNKNOWN_IFSC};
      return isWhole || text === '' ? {} : {accountNumber: messages.accountNumber};
    }
  }

  function submit() {
    if (isSaved) return openNextStep();
    const found = validateBankDetails({accountNumber, ifsc});
    set({messages: found});
    if (found.accountNumber || found.ifsc) return;
    dismissKeyboard();
    const type = accountTypes.find(({label}) => label === accountType);
    save({
      api_version: '1.0',
      context: 'Add bank account details',
      data: [
        {kind: KIND.MEMBER, id: getMemberId()},
        {
          kind: KIND.BANK_ACCOUNT,
          account_number: accountNumber,
          ifsc_code: ifsc.toUpperCase(),
          bank_account_type: type?.bank_account_type,
          resident_type: type?.resident_type,
        },
      ],
    });
  }

  return (
    <SignupLayout
      title="Bank account details"
      intro="We will deposit ₹ 1 to verify your account."
      footerNote="Please make sure your bank account type and details match to avoid transaction failures."
      buttonActions={[
        {
          label: 'Add Bank Account',
          testID: 'button-add-bank-continue',
          isLoading: isLoading || isWaiting,
          disabled: !isSaved && !isComplete,
          onPress: submit,
        },
      ]}
    >
      <FormTags
        tagTitle="Account type"
        testID="tag-account-type"
        labels={accountTypes.map(({label}) => label)}
        noOfTagsToBeDisplayed={DISPLAY_FOUR_TAGS}
        selectedTag={accountType}
        isDisabled={isFixed}
        onPress={label => set({accountType: label})}
      />
      <MissingChoices />
      <KvInputBox
        label="Account number"
        placeholder="Enter account number"
        testID="textinput-add-bank-account"
        inputMode="numeric"
        autoCapitalize="none"
        maxLength={BANK_ACCOUNT_NUMBER_MAX_LENGTH}
        value={accountNumber}
        onChangeValue={changeAccountNumber}
        isDisabled={isFixed}
        suggestMsg={messages.accountNumber && <InputInfo message={messages.accountNumber} />}
      />
      <KvInputBox
        label="IFSC"
        placeholder="Enter IFSC"
        testID="textinput-ifsc-code"
        autoCapitalize="characters"
        maxLength={BANK_IFSC_CODE_MAX_LENGTH}
        value={ifsc}
        onChangeValue={changeIfsc}
        isDisabled={isFixed}
        suggestMsg={
          <>
            {describeBranch(branch) !== '' && (
              <View testID="text-add-account-bank-name">
                <InputInfo hideIcon message={describeBranch(branch)} />
              </View>
            )}
            {messages.ifsc && <InputInfo message={messages.ifsc} />}
            {isLost && <LookupFailed what="this IFSC" onRetry={() => changeIfsc(ifsc)} />}
          </>
        }
      />
    </SignupLayout>
  );
}

type AccountTypes = ReturnType<typeof getBankAccounts>;

const haveSameKeys = (before: AccountTypes, now: AccountTypes) =>
  before.length === now.length && before.every(({key}, place) => key === now[place]?.key);
