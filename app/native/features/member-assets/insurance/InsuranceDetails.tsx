import {useState} from 'react';
import {SwitchCard} from '#/components/primary/vantile/choices/SwitchCard';
import {AmountField, leadingDigits} from '#/components/primary/vantile/inputs/AmountField';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {ChoiceField} from '#/components/primary/vantile/pickers/ChoiceField';
import {DateField} from '#/components/primary/vantile/pickers/DateField';
import {DAYS_IN_100_YEARS, DD_MMMM_YYYY, readDate} from '#/domain/dates';
import {quietly} from '#/services/quietly';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {getFirmModalLabel} from '../components/getFirmModalLabel';
import {
  ACCIDENTAL_COVERAGE_RIDER,
  ACCIDENTAL_DISABILITY_RIDER,
  CRITICAL_ILLNESS,
  LIFE_INSURANCE_TYPE_DATA,
  RiderOptionData,
} from './constants';
import {FieldGroup} from './FieldGroup';
import {isCoverTooHigh, isPeriodReversed} from './lifeRules';
import {logLifeStep} from './logLifeStep';
import {getfilteredData, sortList} from './options';
import {callGetInsuranceProduct, callGetInsuranceProvider, insuranceActions} from './slice';

const NO_MATCH = 'We didn’t find a match';
const notLoaded = (what: string): [string, string] => [
  `The ${what} aren’t loaded yet`,
  'Please wait a moment, or open this list again.',
];
const COVER_TOO_HIGH =
  "Something doesn't look right, Cover amount should be less than or equals to 99,99,99,999.";
const DAYS = {format: DD_MMMM_YYYY, pickedFormat: 'D MMMM, YYYY', hasIcon: true, style: null};

const SET_RIDER = {
  [CRITICAL_ILLNESS]: insuranceActions.setCriticalIllness,
  [ACCIDENTAL_DISABILITY_RIDER]: insuranceActions.setAccidentalDisability,
  [ACCIDENTAL_COVERAGE_RIDER]: insuranceActions.setAccidentalCoverage,
};

const optionOf = (key: string, title: string, logo?: string | null) => ({
  key,
  title,
  label: getFirmModalLabel(title, logo),
});

/** The first step of a life insurance policy: insurer, cover and period. */
export function InsuranceDetails() {
  const dispatch = useAppDispatch();
  const form = useAppSelector(state => state.insurance);
  const [today] = useState(() => readDate(new Date()));
  const {policyStartDate} = form;
  const dayAfterStart = (policyStartDate ? readDate(policyStartDate) : today).add(1, 'day').toDate();
  const riders = RiderOptionData(
    (isOn, rider) => dispatch(SET_RIDER[rider](isOn)),
    form.isCriticalIllness,
    form.isAccidentalDisabilityRider,
    form.isAccidentalCoverageRider,
  );
  return (
    <>
      <InsurerField />
      {!!form.selectedInsuranceProvider.key && <PolicyField />}
      <ChoiceField
        label="Type of insurance"
        placeholder="Select a type"
        title="Type of Insurance"
        testID="dropdown-insurance-type"
        options={LIFE_INSURANCE_TYPE_DATA}
        selectedKey={form.lifeInsuranceType}
        onPick={({key}) => dispatch(insuranceActions.setLifeInsuranceType(key))}
      />
      <AmountField
        label="Life cover"
        placeholder="Enter amount"
        testID="textinput-life-cover"
        keyboardType="number-pad"
        readDigits={leadingDigits}
        value={form.lifeCoverAmount}
        onChangeValue={digits => dispatch(insuranceActions.setLifeCoverAmount(digits))}
        error={isCoverTooHigh(form) ? COVER_TOO_HIGH : ''}
      />
      <FieldGroup label="Policy period">
        <DateField
          {...DAYS}
          placeholder="Select start date"
          testID="dropdown-start-date"
          value={policyStartDate}
          onChange={day => dispatch(insuranceActions.setPolicyStartDate(day))}
        />
        <DateField
          {...DAYS}
          placeholder="Select maturity date"
          testID="dropdown-maturity-date"
          isDisabled={!policyStartDate}
          minDate={dayAfterStart}
          opensAt={dayAfterStart}
          maxDate={today.add(DAYS_IN_100_YEARS, 'day').toDate()}
          value={form.policyMaturityDate}
          onChange={day => dispatch(insuranceActions.setPolicyMaturityDate(day))}
        />
        {isPeriodReversed(form) && <InputInfo message="Maturity date should be after the start date" />}
      </FieldGroup>
      <FieldGroup label="Add rider (if any)">
        {riders.map((rider, place) => (
          <SwitchCard key={rider.label} {...rider} testID={`switch-rider-${place}`} />
        ))}
      </FieldGroup>
    </>
  );
}

function InsurerField() {
  const dispatch = useAppDispatch();
  const insurers = useAppSelector(state => state.insurance.insuranceProviders);
  const chosen = useAppSelector(state => state.insurance.selectedInsuranceProvider);
  const [query, setQuery] = useState('');
  const options = insurers
    .map(one => optionOf(String(one.insurer_id), one.insurer_name, one.logo_url))
    .sort(sortList);

  function pick({key, title}: {key: string; title: string}) {
    if (key !== chosen.key) dispatch(insuranceActions.setSelectedProductId(''));
    dispatch(insuranceActions.setInsuranceProvider({key, title, label: title}));
    logLifeStep('Insurance Details', title);
    quietly(() => dispatch(callGetInsuranceProduct(Number(key))));
  }

  return (
    <ChoiceField
      label="Policy provider"
      placeholder="Select a provider"
      title="Select a Policy Provider"
      listHeading="All providers"
      testID="dropdown-policy-provider"
      search={{
        placeholder: 'Search by Policy Provider',
        onSearch: setQuery,
        empty: insurers.length ? [NO_MATCH, 'Please try searching for provider.'] : notLoaded('providers'),
      }}
      onOpen={() => {
        if (!insurers.length) quietly(() => dispatch(callGetInsuranceProvider()));
      }}
      closesBy="either"
      options={getfilteredData(query, options)}
      selectedKey={chosen.key}
      value={chosen.title}
      onPick={pick}
    />
  );
}

function PolicyField() {
  const dispatch = useAppDispatch();
  const products = useAppSelector(state => state.insurance.currentProductList);
  const askedFor = useAppSelector(state => state.insurance.productListInsurerId);
  const insurerId = Number(useAppSelector(state => state.insurance.selectedInsuranceProvider.key));
  const chosen = useAppSelector(state => state.insurance.selectedProductId);
  const [query, setQuery] = useState('');
  const options = (products ?? [])
    .map(({_source}) => optionOf(_source.product_uin, _source.product_name, _source.logo_url))
    .sort(sortList);
  return (
    <ChoiceField
      label="Policy name"
      placeholder="Select policy name"
      title="Select Policy Name"
      listHeading="All Policies"
      testID="dropdown-policy-name"
      search={{
        placeholder: 'Search policy name',
        onSearch: setQuery,
        empty: products ? [NO_MATCH, 'Please try searching for policy.'] : notLoaded('policies'),
      }}
      onOpen={() => {
        if (askedFor !== insurerId) quietly(() => dispatch(callGetInsuranceProduct(insurerId)));
      }}
      options={getfilteredData(query, options)}
      selectedKey={chosen}
      value={options.find(({key}) => key === chosen)?.title}
      onPick={({key}) => dispatch(insuranceActions.setSelectedProductId(key))}
    />
  );
}
