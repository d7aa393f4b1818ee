import dayjs from 'dayjs';
import {getInsuredAmount, isEpfComplete, profileBody} from './epfRules';
import {addPolicyBody, isStepComplete, latestDueDate, updatePolicyBody} from './lifeRules';
import {getfilteredData, sortList} from './options';
import {type InsuranceState, insuranceReducer} from './slice';

const owner = {leadID: 'lead', member: {id: 'member'}};
const form: InsuranceState = {
  ...insuranceReducer(undefined, {type: 'none'}),
  annualIncome: '10000',
  activeContributor: 'yes',
  selectedInsuranceProvider: {key: '6', label: 'Konkan', title: 'Konkan'},
  selectedProductId: 'others',
  lifeInsuranceType: 'money_back',
  lifeCoverAmount: '999999999',
  policyStartDate: '2020-03-01',
  policyMaturityDate: '2030-02-28',
  policyFrequency: 'yearly',
  premiumAmount: '5000',
  premiumDueDate: '2027-03-01',
  paymentTenure: '9',
};

test.each([
  [{}, 550_000, true],
  [{annualIncome: '20000'}, 700_000, true],
  [{activeContributor: 'no'}, 0, true],
  [{age: '17'}, 550_000, false],
  [{dependents: '2'}, 550_000, false],
  [{dependents: '2', dependentIncome: '0'}, 550_000, true],
])('the provident fund with %j has a cover of %d; complete: %s', (change, cover, isComplete) => {
  const answers = {...form, ...change};
  expect([getInsuredAmount(answers), isEpfComplete(answers)]).toEqual([cover, isComplete]);
});

test('an income for dependents isn’t sent if there are no dependents any more', () => {
  expect(profileBody({...form, dependentIncome: '90000'}, owner).data.profile.dependents_income).toBe('0');
});

test.each<[Partial<InsuranceState>, boolean]>([
  [{}, true],
  [{lifeCoverAmount: '1000000000'}, false],
  [{policyStartDate: '2030-02-28'}, false],
  [{selectedProductId: ''}, false],
  [{premiumAmount: ''}, true],
  [{premiumAmount: '', insuranceId: 'id'}, false],
  [{currentStep: 'premium_details', premiumDueDate: ''}, false],
  [{currentStep: 'premium_details', insuranceId: 'id', lifeCoverAmount: ''}, false],
  [{currentStep: 'premium_details', insuranceId: 'id', policyStartDate: '2031-01-01'}, false],
])('a life policy with %j can go on: %s', (change, canGoOn) => {
  expect(isStepComplete({...form, ...change})).toBe(canGoOn);
});

test('a policy that isn’t listed gets its insurer’s name', () => {
  expect(addPolicyBody(form, owner).external_insurance).toMatchObject({
    product_id: 'other_6',
    is_other_insurance: true,
    premium_completion_date: '2029-03-01',
  });
});

test.each([
  ['6', {insurer_id: 6}],
  ['', {}],
])('updating a policy of the insurer "%s" sends %j', (key, sent) => {
  const policy = {...form, selectedInsuranceProvider: {key, label: 'Konkan'}};
  const {additional_params} = JSON.parse(JSON.stringify(updatePolicyBody(policy, 'id'))).external_insurance;
  expect('insurer_id' in additional_params ? {insurer_id: additional_params.insurer_id} : {}).toEqual(sent);
});

test.each([
  ['2027-08-26', '2027-08-26'],
  ['2031-12-26', '2027-12-26'],
  ['2020-01-01', '2026-12-26'],
])('for a policy that matures on %s the next premium is due by %s', (maturity, latest) => {
  expect(latestDueDate(dayjs('2026-12-26'), maturity).format('YYYY-MM-DD')).toBe(latest);
});

test('insurers are sorted and found regardless of upper and lower case', () => {
  const options = ['Zuari LIFE', 'abc Life', 'ABC General'].map(title => ({title})).sort(sortList);
  expect(options[0]?.title).toBe('ABC General');
  expect(getfilteredData('lIfe', options)).toEqual([{title: 'abc Life'}, {title: 'Zuari LIFE'}]);
});
