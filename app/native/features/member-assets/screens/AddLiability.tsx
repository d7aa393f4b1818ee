import {type RouteProp, useRoute} from '@react-navigation/native';
import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {AmountField, leadingDigits} from '#/components/primary/vantile/inputs/AmountField';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {ChoiceField} from '#/components/primary/vantile/pickers/ChoiceField';
import {DateField} from '#/components/primary/vantile/pickers/DateField';
import {MAX_LOAN_DURATION} from '#/domain/numbers';
import {validateName} from '#/domain/validators';
import {useOnMount} from '#/state/hooks';
import type {Routes} from '#/state/routes';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {AssetForm} from '../components/AssetForm';
import {InterestRateField} from '../components/InterestRateField';
import {liabilityEvents} from '../events';
import {useSaveAsset} from '../hooks/useSaveAsset';
import {
  LIABILITY_OPTION,
  LIABILITY_OPTION_DATA,
  LIABILITY_TYPE_DATA,
  loanTypeOf,
  type Repayment,
} from '../loans/constants';
import {EmiField} from '../loans/EmiField';
import {
  addLoanBody,
  hasLoanInput,
  isEmiOdd,
  isLoanChanged,
  isLoanComplete,
  updateLoanBody,
  withChosenTerm,
} from '../loans/rules';
import {callAddLiability, callUpdateLiability, liabilityActions} from '../loans/slice';
import {currentOwner} from '../owner';

const {liabilityLoad} = liabilityEvents.onLoad;

/** Adds a loan for the active member, or updates the one whose id is in the slice. */
export function AddLiability() {
  const record = useRoute<RouteProp<Routes, 'liability'>>().params?.investmentDetails;
  const dispatch = useAppDispatch();
  const loan = useAppSelector(state => state.liability);
  const {liabilityId} = loan;
  const {save, isSaving} = useSaveAsset('loan', {isUpdate: !!liabilityId});
  const [repayment, setRepayment] = useState<Repayment | undefined>(
    Number(record?.emi_amount) ? LIABILITY_OPTION.EMI : undefined,
  );
  const update = withChosenTerm(loan, record, repayment);
  const hasChanges = liabilityId ? isLoanChanged(update, record) : hasLoanInput(loan);
  const type = loanTypeOf(loan.liabilityType);

  useOnMount(() => {
    liabilityLoad('Track Instrument Type PV', {instrument_type: 'Loans'});
  });

  const send = () =>
    liabilityId
      ? dispatch(callUpdateLiability(updateLoanBody(update, currentOwner(), liabilityId, record)))
      : dispatch(callAddLiability(addLoanBody(loan, currentOwner(), repayment)));

  return (
    <AssetForm
      kind="loan"
      title="Loan Details"
      lastUpdated={loan.lastUpdatedDate}
      hasChanges={hasChanges}
      button={{
        label: liabilityId ? 'Update Loan' : 'Add Loan',
        testID: 'button-save-loan',
        isLoading: isSaving,
        disabled: !hasChanges || !isLoanComplete(loan, repayment),
        onPress: () => save(send),
      }}
    >
      <ChoiceField
        label="Type of loan"
        placeholder="Select a type"
        title="Type of Loan"
        testID="dropdown-loan-type"
        closesBy="button"
        options={LIABILITY_TYPE_DATA}
        selectedKey={type?.key}
        onPick={({key, label}) => {
          liabilityLoad('Update Manual Tracking PV', {instrument_type: 'Loans', instrument_updated: label});
          dispatch(liabilityActions.setLiabilityType(key));
        }}
      />
      <KvInputBox
        label="Loan Provider"
        placeholder="Enter loan provider"
        testID="textinput-loan-provider"
        autoCapitalize="words"
        value={loan.loanProvider}
        onChangeValue={text => {
          if (!validateName(text).name) dispatch(liabilityActions.setLoanProvider(text));
        }}
      />
      <AmountField
        label="Loan principal amount"
        placeholder="Enter amount"
        testID="textinput-loan-amount"
        keyboardType="number-pad"
        readDigits={leadingDigits}
        value={loan.loanAmount}
        onChangeValue={digits => dispatch(liabilityActions.setLoanAmount(Number(digits) ? digits : ''))}
      />
      <KvInputBox
        label="Loan duration"
        placeholder="Enter number of years"
        testID="textinput-loan-duration"
        keyboardType="number-pad"
        maxLength={3}
        value={loan.loanDuration}
        onChangeValue={text => dispatch(liabilityActions.setLoanDuration(leadingDigits(text)))}
        suggestMsg={
          Number(loan.loanDuration) > MAX_LOAN_DURATION && (
            <InputInfo message="Loan Duration should not be more than 100 Years." />
          )
        }
      />
      <DateField
        label="Start date"
        placeholder="Select date"
        testID="dropdown-start-date"
        value={loan.startDate}
        onChange={day => dispatch(liabilityActions.setLiabilityStartDate(day))}
      />
      <View style={atomicStyles.mb12}>
        <KvRadioGroup
          isHorizontal
          headerText="I know my"
          options={LIABILITY_OPTION_DATA}
          selectedOption={{key: repayment}}
          onClickHandler={({key}) => setRepayment(key)}
        />
      </View>
      {repayment === LIABILITY_OPTION.INTEREST_RATE && (
        <InterestRateField
          value={loan.interestRate}
          onChange={text => dispatch(liabilityActions.setLiabilityInterestRate(text))}
        />
      )}
      {repayment === LIABILITY_OPTION.EMI && (
        <EmiField
          value={loan.emiAmount}
          onChange={digits => dispatch(liabilityActions.setLiabilityEmi(digits))}
          isOdd={isEmiOdd(loan)}
        />
      )}
    </AssetForm>
  );
}
