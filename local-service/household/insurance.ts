import {newId} from './ids';
import {type Fields, type Household, text} from './model';
import {amountIn, dayIn, Refused} from './refused';

export const insurers = [
  {insurer_id: 6, insurer_name: 'Konkan Life Insurance Company Limited'},
  {insurer_id: 24, insurer_name: 'Himadri Life Insurance Company Limited'},
].map(insurer => ({...insurer, slug: null, logo_url: null, insurance_type: 'Life'}));

const PLANS = ['Secure Term Plan', 'Whole Life Promise', 'Wealth Builder ULIP'];

export function policiesOf({filter}: {filter?: {insurer_id?: unknown[]}}) {
  const found = insurers.filter(({insurer_id}) =>
    (filter?.insurer_id ?? []).map(Number).includes(insurer_id),
  );
  return found.flatMap(({insurer_id, insurer_name}) =>
    PLANS.map((plan, index) => ({
      _source: {
        product_uin: `${100 + insurer_id}N10${index}V01`,
        product_name: `${insurer_name.split(' ')[0]} ${plan}`,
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

export function savePolicy(
  household: Household,
  {external_insurance: entry}: {external_insurance: Fields},
  today: string,
  id?: string,
) {
  const known = household.policies.find(({policy_id}) => policy_id === id);
  if (id && !known) throw new Refused('No such record');
  const more = (entry.additional_params ?? {}) as Fields;
  const isProvident =
    entry.insurance_type === 'PF_LINKED_INSURANCE' || known?.product === 'PF_LINKED_INSURANCE';
  const product = policiesOf({filter: {insurer_id: [more.insurer_id]}}).find(
    ({_source}) => _source.product_uin === entry.product_id,
  );
  const policy = {
    policy_id: newId(),
    user_id: household.user,
    member_id: text(entry.investor_id),
    instrument_id: text(entry.product_id),
    instrument_name: isProvident
      ? 'EPF linked insurance'
      : (product?._source.product_name ?? 'Life insurance'),
    insurer_name: isProvident ? 'Government Of India' : text(entry.insurer_name),
    instrument_account_number: '',
    product_account_id: null,
    aggregate_type: 'INDIVIDUAL',
    ...known,
    insured_members: [text(entry.investor_id ?? known?.member_id)],
    managed_by: 'NON_KOVANTRA',
    source: 'insurance.data_aggregator',
    product_group: 'LIFE_INSURANCE',
    product: isProvident
      ? 'PF_LINKED_INSURANCE'
      : (POLICY_KINDS[text(more.life_insurance_type)] ?? known?.product),
    cover_amount: amountIn(entry.insured_amount).toFixed(4),
    premium_amount: amountIn(entry.premium_amount).toFixed(4),
    premium_frequency: text(entry.premium_frequency).toUpperCase(),
    premium_payment_date: entry.premium_payment_date,
    start_date: dayIn(entry.start_date),
    maturity_date: dayIn(entry.maturity_date),
    record_date: today,
    annotations: {
      __typename: 'LifeInsuranceAnnotation',
      premium_completion_date: entry.premium_completion_date,
      premium_tenure: more.premium_tenure,
      premium_till_maturity: more.premium_till_maturity,
      recommended_coverage: '0',
      recommended_riders: Object.entries((more.recommended_riders ?? {}) as Fields).map(
        ([rider, is_covered]) => ({
          rider,
          is_covered,
        }),
      ),
    },
  };
  household.policies = [...household.policies.filter(one => one !== known), policy];
  household.version++;
  return {...entry, id: policy.policy_id, product_name: policy.instrument_name};
}
