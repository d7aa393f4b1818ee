/*
 * Keeps the life insurance policies that a household enters by hand, and offers the catalogue they
 * are picked from. A new policy is checked against that catalogue, while an update keeps its
 * identity and changes only the terms. Bad input is refused by throwing before the household is
 * touched, and a successful save or removal raises the household's version.
 */
import {newId} from './ids';
import {type Fields, type Household, text} from './model';
import {amountIn, dayIn, ownerIn, periodIn, positiveIn, Refused} from './refused';

export const insurers = [
  {insurer_id: 6, insurer_name: 'Konkan Life Insurance Company Limited'},
  {insurer_id: 24, insurer_name: 'Himadri Life Insurance Company Limited'},
].map(insurer => ({...insurer, slug: null, logo_url: null, insurance_type: 'Life'}));

const PLANS = ['Secure Term Plan', 'Whole Life Promise', 'Wealth Builder ULIP', 'Others'];
const OTHERS = 'others';

/**
 * Without a filter the answer is empty, not the whole catalogue. Ids may arrive as text, since
 * they are turned into numbers before they are compared.
 */
export function policiesOf({filter}: {filter?: {insurer_id?: unknown[]}}) {
  const found = insurers.filter(({insurer_id}) =>
    (filter?.insurer_id ?? []).map(Number).includes(insurer_id),
  );
  // Product codes are built from the insurer and the plan's place: insurer 6 with the first plan
  // gives 106N100V01. "Others" has the same code for both insurers, so a code alone doesn't
  // identify a product.
  return found.flatMap(({insurer_id, insurer_name}) =>
    PLANS.map((plan, index) => ({
      _source: {
        product_uin: plan === 'Others' ? OTHERS : `${100 + insurer_id}N10${index}V01`,
        product_name: plan === 'Others' ? plan : `${insurer_name.split(' ')[0]} ${plan}`,
        insurer_id: String(insurer_id),
        insurer_name,
        logo_url: null,
        insurance_type: 'Life',
      },
    })),
  );
}

const POLICY_KINDS: Record<string, string> = {
  unit_linked_insurance_plan: 'UNIT_LINKED_INSURANCE_PLANS',
  money_back: 'MONEYBACK_POLICY',
  full_profit_endowment: 'ENDOWMENT_PLANS',
  non_profit_endowment: 'ENDOWMENT_PLANS',
  term_life_insurance: 'TERM_INSURANCE',
  pension_plans: 'RETIREMENT_PLANS',
  whole_life_policy: 'WHOLE_LIFE_INSURANCE',
  child_plan: 'CHILD_INSURANCE_PLANS',
};

const PROVIDENT = 'PF_LINKED_INSURANCE';
const FREQUENCIES = ['monthly', 'quarterly', 'half_yearly', 'yearly'];

/** Fields that are set with a new policy, and that an update can't change. */
function newPolicy(household: Household, entry: Fields, more: Fields): Fields {
  const member_id = ownerIn(household, entry);
  const plain = {
    policy_id: newId(),
    user_id: household.user,
    member_id,
    insured_members: [member_id],
    instrument_id: text(entry.product_id),
    instrument_account_number: '',
    product_account_id: null,
    aggregate_type: 'INDIVIDUAL',
    managed_by: 'NON_KOVANTRA',
    source: 'insurance.data_aggregator',
    product_group: 'LIFE_INSURANCE',
  };
  if (entry.insurance_type === PROVIDENT) {
    // A member can have only one policy of this kind; life policies have no such limit.
    if (household.policies.some(one => one.member_id === member_id && one.product === PROVIDENT))
      throw new Refused('This insurance is already tracked');
    return {
      ...plain,
      product: PROVIDENT,
      instrument_name: 'EPF linked insurance',
      insurer_name: 'Government Of India',
    };
  }
  const isOther = entry.is_other_insurance && plain.instrument_id.startsWith('other_');
  // Compares the insurer's name as well as the code, so the name that is stored below is one from
  // the catalogue.
  const found = policiesOf({filter: {insurer_id: [more.insurer_id]}}).find(
    ({_source}) =>
      _source.product_uin === (isOther ? OTHERS : entry.product_id) &&
      _source.insurer_name === entry.insurer_name,
  );
  if (!found) throw new Refused('The insurer has no such policy');
  return {
    ...plain,
    instrument_name: isOther ? 'Life insurance' : found._source.product_name,
    insurer_name: entry.insurer_name,
  };
}

/**
 * The checks and the derived fields that new and updated life policies share. With no insurer id
 * the result has no insurer_name, so the stored name survives the merge.
 */
function lifeTerms(entry: Fields, more: Fields) {
  const product = POLICY_KINDS[text(more.life_insurance_type)];
  if (!product) throw new Refused('No such kind of insurance');
  periodIn(entry.start_date, entry.maturity_date);
  positiveIn(entry.insured_amount);
  // An update names the insurer only by its id.
  const insurer = insurers.find(({insurer_id}) => insurer_id === more.insurer_id);
  if (!insurer && more.insurer_id !== undefined) throw new Refused('No such insurer');
  return {product, ...(insurer && {insurer_name: insurer.insurer_name})};
}

export function savePolicy(
  household: Household,
  {external_insurance: entry = {}}: {external_insurance?: Fields},
  today: string,
  id?: string,
) {
  const known = household.policies.find(({policy_id}) => policy_id === id);
  if (id && !known) throw new Refused('No such record');
  if (!FREQUENCIES.includes(text(entry.premium_frequency))) throw new Refused('No such frequency');
  const more = (entry.additional_params ?? {}) as Fields;
  // An update works on the stored record itself, a new policy on an object that isn't in the
  // household yet.
  const base = known ?? newPolicy(household, entry, more);
  const riders = Object.entries((more.recommended_riders ?? {}) as Fields);
  // The new values are all worked out before Object.assign writes any of them, so a refusal here
  // leaves a stored policy unchanged. Provident policies skip lifeTerms: their product is fixed,
  // and they need no insurer or kind of insurance.
  const policy = Object.assign(base, {
    ...(base.product !== PROVIDENT && lifeTerms(entry, more)),
    cover_amount: amountIn(entry.insured_amount).toFixed(4),
    premium_amount: amountIn(entry.premium_amount).toFixed(4),
    premium_frequency: text(entry.premium_frequency).toUpperCase(),
    premium_payment_date: dayIn(entry.premium_payment_date),
    start_date: dayIn(entry.start_date),
    maturity_date: dayIn(entry.maturity_date),
    record_date: today,
    annotations: {
      __typename: 'LifeInsuranceAnnotation',
      premium_completion_date: entry.premium_completion_date,
      premium_tenure: more.premium_tenure,
      premium_till_maturity: more.premium_till_maturity,
      recommended_coverage: '0',
      recommended_riders: riders.map(([rider, is_covered]) => ({rider, is_covered})),
    },
  });
  // A known policy was already changed in place; pushing it again would list it twice.
  if (!known) household.policies.push(policy);
  household.version++;
  return {...entry, id: policy.policy_id, product_name: policy.instrument_name};
}

export function removePolicy(household: Household, id: string) {
  // Checked first, so that an unknown id is refused without raising the version.
  if (!household.policies.some(({policy_id}) => policy_id === id)) throw new Refused('No such record');
  household.policies = household.policies.filter(({policy_id}) => policy_id !== id);
  household.version++;
}
