import {emptyHousehold, type Household, type Member} from './model';
import {plan, registered, writer} from './seedParts';
import {subscriber} from './subscriber';

const POOR_FUND = 4107;
const POOR_OUTSIDE_FUND = 4108;
const PAUSED = 'Orders are paused while a change of bank is verified';

const withAccount = (member: Member, account: Partial<Member['account']>): Member => ({
  ...member,
  account: {...member.account, ...account},
});

const rao = (name: string, pan: string, gender: string, born: string, more: Partial<Member>) =>
  registered(
    `member-${name.toLowerCase()}`,
    {first_name: `${name} Rao`, pan, gender, date_of_birth: born, marital_status: 'married'},
    more,
  );

/** Everybody in this family holds a poor fund, and each is kept from selling it by something else. */
export function blocked(today: string): Household {
  const write = writer('lead-blocked', today);
  const as = (primary_member_relationship: string) => ({primary_member_relationship});
  const harini = rao('Harini', 'BHRPR2002H', 'female', '1984-04-12', as('wife'));
  const nalini = rao('Nalini', 'CNLPR3003N', 'female', '1956-08-21', as('mother'));
  const members = [
    rao('Manoj', 'AMNPR1001M', 'male', '1981-02-03', {is_primary: true, mandate: null}),
    withAccount({...harini, bank_accounts: []}, {registration_status: 'initiated', account_number: null}),
    {...nalini, nominees: nalini.nominees.map(nominee => ({...nominee, email: null}))},
    withAccount(rao('Suraj', 'DSRPR4004S', 'male', '1952-11-30', as('father')), {status: 'suspended'}),
    rao('Pooja', 'EPJPR5005P', 'female', '2003-06-09', as('daughter')),
    rao('Eshan', 'FESPR6006E', 'male', '2001-01-17', as('son')),
  ];
  members.forEach(({id, account}, place) => {
    const amount = 30_000 + place * 5000;
    // Somebody without an open account can only hold funds elsewhere.
    if (account.registration_status === 'activated')
      write.once(id, 'ala_carte', 30, {4101: 90_000, [POOR_FUND]: amount});
    else write.outside(id, 30, {[POOR_OUTSIDE_FUND]: amount});
  });
  return {
    ...emptyHousehold('lead-blocked', 'Manoj Rao', '9000000021', 'blocked@example.com'),
    exists: true,
    members,
    barred: {
      'member-pooja': {portfolio_audit_actionable: PAUSED, withdrawal: PAUSED},
      'member-eshan': {portfolio_audit: 'Excluded since these funds are managed by another adviser.'},
    },
    plans: [plan('ala_carte', 'Core Mutual Fund Portfolio', write.ago(30))],
    instructions: write.instructions,
    version: 3,
  };
}

/** Two subscribers: Tanvi's outside funds are still listed under her regular account, and Jai has no direct account yet. */
export function twins(today: string): Household {
  const write = writer('lead-twins', today);
  const {subscription} = subscriber(today);
  const regular = rao('Tanvi', 'GTNPR7007T', 'female', '1986-03-15', {});
  const direct = rao('Tanvi', 'GTNPR7007T', 'female', '1986-03-15', {
    id: 'member-tanvi~2',
    is_primary: true,
    fee_mode: 'advisory',
    advisory_agreement_signed_at: subscription.start_at,
  });
  const husband = rao('Jai', 'HDVPR8008D', 'male', '1983-09-27', {primary_member_relationship: 'husband'});
  write.once(direct.id, 'ala_carte', 6, {9101: 200_000});
  write.outside(regular.id, 40, {[POOR_OUTSIDE_FUND]: 50_000});
  write.once(husband.id, 'ala_carte', 30, {4101: 90_000, [POOR_FUND]: 40_000});
  return {
    ...emptyHousehold('lead-twins', 'Tanvi Rao', '9000000022', 'twins@example.com'),
    exists: true,
    subscription,
    members: [withAccount(direct, {id: `account-${direct.id}`, provider_name: 'bse'}), regular, husband],
    barred: {[regular.id]: {portfolio_audit_actionable: 'This investor has a direct account'}},
    plans: [plan('ala_carte', 'Core Mutual Fund Portfolio', write.ago(30))],
    instructions: write.instructions,
    version: 3,
  };
}
