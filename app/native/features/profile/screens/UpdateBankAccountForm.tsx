import {useState} from 'react';
import {View} from 'react-native';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {ChoiceField} from '#/components/primary/vantile/pickers/ChoiceField';
import {BANK_ACCOUNT} from '#/domain/accountConstants';
import {validateBankDetails} from '#/domain/validators';
import {describeBranch, findBranch, UNKNOWN_IFSC} from '#/features/registration/branches';
import {LookupFailed} from '#/features/registration/components/LookupFailed';
import {
  BANK_ACCOUNT_NUMBER_MAX_LENGTH,
  BANK_ACCOUNT_NUMBER_MIN_LENGTH,
  BANK_IFSC_CODE_MAX_LENGTH,
} from '#/features/registration/constants';
import {getBankAccountsDetails} from '#/features/registration/readers';
import type {ScreenProps} from '#/state/routes';
import {useRead} from '#/state/store';
import {RequestFooter} from '../changeRequests/RequestFooter';
import {usePaperRequest} from '../changeRequests/usePaperRequest';
import {type AccountOfMember, WithAccount} from '../changeRequests/WithAccount';
import {PageIntro} from '../components/PageIntro';

const TITLE = 'Bank Account';

/** Asks the fund houses to pay into another bank account. */
export const UpdateBankAccountForm = ({route: {params}}: ScreenProps<'update_bank_nft'>) => (
  <WithAccount title={TITLE} checkedAs={BANK_ACCOUNT} params={params}>
    {whose => <Form {...whose} />}
  </WithAccount>
);

function Form({member, account}: AccountOfMember) {
  const {send, isSending, refusal, edit} = usePaperRequest({member, account}, BANK_ACCOUNT);
  const types = useRead(() =>
    getBankAccountsDetails(
      account.citizenship_type ?? member.citizenship_type,
      account.resident_type ?? member.resident_type,
    ),
  );
  const [typeKey, setTypeKey] = useState('');
  const [holder, setHolder] = useState('');
  const [number, setNumber] = useState('');
  const [ifsc, changeIfsc] = useIfsc();
  const type = types.find(({key}) => key === typeKey);
  const isComplete =
    !!type &&
    number.length >= BANK_ACCOUNT_NUMBER_MIN_LENGTH &&
    ifsc.code.length === BANK_IFSC_CODE_MAX_LENGTH &&
    !ifsc.isUnknown;

  const submit = () =>
    send({
      kind: BANK_ACCOUNT,
      account_number: number,
      ifsc_code: ifsc.code,
      bank_account_type: type?.bank_account_type,
      resident_type: type?.resident_type ?? '',
      account_holder_name: holder,
    });

  return (
    <AppLayout
      title={TITLE}
      keyboardAwareScrollView
      footerSection={
        <RequestFooter
          label="Add Bank Account"
          testID="button-add-bank-account"
          refusal={refusal}
          disabled={!isComplete}
          isLoading={isSending}
          onPress={submit}
        />
      }
    >
      <PageIntro>Update your bank Account</PageIntro>
      <ChoiceField
        label="Account Type"
        placeholder="Select a type"
        testID="dropdown-select-account-type"
        title="Select Account Type"
        options={types}
        selectedKey={typeKey}
        onPick={({key}) => edit(setTypeKey)(key)}
      />
      <KvInputBox
        label="Account Holder Name"
        placeholder="Enter Account holder Name"
        testID="textinput-add-account-holder-name"
        autoCapitalize="none"
        value={holder}
        onChangeValue={edit(setHolder)}
      />
      <KvInputBox
        label="Account number"
        placeholder="Enter account number"
        testID="textinput-add-account-number"
        inputMode="numeric"
        autoCapitalize="none"
        maxLength={BANK_ACCOUNT_NUMBER_MAX_LENGTH}
        value={number}
        onChangeValue={edit(text => /^\d*$/.test(text) && setNumber(text))}
      />
      <KvInputBox
        label="Bank IFSC Code (11 Digit)"
        placeholder="Enter IFSC code"
        testID="textinput-add-ifsc-code"
        autoCapitalize="none"
        maxLength={BANK_IFSC_CODE_MAX_LENGTH}
        value={ifsc.code}
        onChangeValue={edit(changeIfsc)}
        suggestMsg={
          <>
            {ifsc.isUnknown && <InputInfo message={UNKNOWN_IFSC} />}
            {ifsc.isLost && <LookupFailed what="this IFSC" onRetry={() => changeIfsc(ifsc.code)} />}
            {ifsc.branch !== '' && (
              <View testID="text-add-account-bank-name">
                <InputInfo hideIcon message={ifsc.branch} />
              </View>
            )}
          </>
        }
      />
    </AppLayout>
  );
}

/** An IFSC while it is typed, with the branch that it stands for. */
function useIfsc() {
  const [ifsc, setIfsc] = useState({code: '', branch: '', isUnknown: false, isLost: false});
  async function change(code: string) {
    const isWhole = code.length === BANK_IFSC_CODE_MAX_LENGTH;
    const isWellFormed = isWhole && !validateBankDetails({ifsc: code}).ifsc;
    setIfsc({code, branch: '', isUnknown: isWhole && !isWellFormed, isLost: false});
    if (!isWellFormed) return;
    const found = await findBranch(code);
    const isUnknown = found === 'unknown' || found?.valid === false;
    // The answer may be late, and another code in the field by now.
    setIfsc(now =>
      now.code === code
        ? {code, isUnknown, isLost: !found, branch: isUnknown ? '' : describeBranch(found)}
        : now,
    );
  }
  return [ifsc, change] as const;
}
