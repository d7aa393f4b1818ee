/*
 * Builds the households the service starts with, each by a function that takes today's date and is
 * looked up by lead id. The builders here write orders through a writer, then lay members, plans
 * and extras over emptyHousehold; later properties win. For one investor, single does this and
 * leaves the orders to a callback, which may also change them once written. Order dates are
 * counted back from today, so a history keeps its length whatever the day. Member ids, plan codes
 * and folios are plain strings that tie the parts together and have to match wherever they recur.
 */
import {blocked, twins} from './auditBlocks';
import {addDays, addMonths} from './days';
import {everyKind} from './everyKind';
import {everything} from './everything';
import {funds} from './funds';
import {dueUpTo} from './instalments';
import {type AccountRecords, emptyHousehold, type Household, type Member, newMember} from './model';
import {type Being, childPlan, plan, registered, shareOf, writer} from './seedParts';
import {processed} from './statements';
import {strategiesFor} from './strategies';
import {subscriber} from './subscriber';

/**
 * Three members whose orders use each of the writer's shortcuts. The ids and plan codes below come
 * back in plans, strategies, statements and user data, so a changed string has to be changed in
 * all of them.
 */
function family(today: string): Household {
  const rohan = 'member-rohan';
  const anita = 'member-anita';
  const ishaan = 'member-ishaan';
  const write = writer('lead-1', today);
  const {ago, once, monthly} = write;
  const lately = `${addDays(today, -6)}T06:30:00Z`;
  // The child turns ten in the current year: in 2026 he is born on 2016-05-21, and childPlan puts
  // the first college payment 17 years later, on 2033-05-21.
  const born = `${Number(today.slice(0, 4)) - 10}-05-21`;

  monthly(rohan, 'ala_carte', 96, {4101: 5000, 4102: 5000, 4103: 3000});
  once(rohan, 'ala_carte', 71, {4104: 120_000, 4401: 40_000});
  once(rohan, 'ala_carte', 44, {4107: 60_000});
  // These purchases have to be older than the withdrawal below, which takes 60,000 out of the
  // 180,000 put into 4204.
  once(rohan, 'debt', 38, {4204: 180_000, 4205: 120_000});
  write.withdraw(rohan, 'debt', 14, {4204: 60_000});
  // The switch draws on the 120,000 put into 4104 sixty months earlier and moves 50,000 of it to
  // 4102, which the SIP above already buys.
  write.move(rohan, 'ala_carte', 11, {fund: '4104', amount: 50_000, into: '4102'});
  // The long code is the one given to plan as its fourth argument further down, not the template
  // 'financial_freedom'. The 10 is the day of the month.
  monthly(rohan, 'retirement_dunmere_3f21', 60, {4101: 6000, 4102: 6000, 4501: 3000}, 10);
  monthly(rohan, 'child_brookling_ishaan_9c04', 48, {4103: 5000, 4105: 5000}, 15);
  // ELSS units are locked for three years, so of these two purchases the one 50 months old is past
  // the lock and the one 20 months old is still within it.
  once(rohan, 'elss', 50, {4109: 50_000}, 22);
  once(rohan, 'elss', 20, {4109: 60_000}, 22);
  // The last 0 turns off the default yearly rise of a tenth, so this SIP stays at 8000. The day
  // has to be given to reach that argument.
  monthly(anita, 'ala_carte', 30, {4102: 5000, 4108: 3000}, 7, 0);
  once(anita, 'debt', 24, {4201: 100_000, 4203: 75_000});
  once(ishaan, 'ala_carte', 34, {4101: 25_000});
  write.unpaid(rohan, 'debt', {4203: 10_000});
  write.outside(rohan, 52, {9101: 90_000});
  // Anita also buys 4108 through her SIP, so the same fund is held both inside and outside.
  write.outside(anita, 40, {4108: 60_000});

  // The strategies are keyed in two ways: the core portfolio by plan code and member, the child's
  // plan by its code alone. If no strategy matches, an empty object stands in, so the key is there
  // either way.
  return {
    ...emptyHousehold('lead-1', 'Rohan Mehta', '9000000001', 'family@example.com'),
    exists: true,
    members: [
      registered(
        rohan,
        {
          first_name: 'Rohan Mehta',
          date_of_birth: '1984-08-17',
          gender: 'male',
          marital_status: 'married',
          pan: 'ABCPM1234R',
        },
        {is_primary: true},
      ),
      registered(
        anita,
        {
          first_name: 'Anita Mehta',
          date_of_birth: '1986-02-09',
          gender: 'female',
          marital_status: 'married',
          pan: 'BCDPM2345A',
        },
        {primary_member_relationship: 'wife'},
      ),
      registered(
        ishaan,
        {
          first_name: 'Ishaan Mehta',
          date_of_birth: born,
          gender: 'male',
          marital_status: 'single',
        },
        {primary_member_relationship: 'son', guardian_id: rohan, guardian_relation: 'father', nominees: []},
      ),
    ],
    plans: [
      plan('ala_carte', 'Core Mutual Fund Portfolio', ago(96)),
      plan('debt', 'Short Term Money', ago(38)),
      plan('elss', 'Tax Saver', ago(50)),
      plan('financial_freedom', 'Dunmere', ago(60), 'retirement_dunmere_3f21'),
      {
        ...plan('brookling', 'Ishaan’s Brookling', ago(48), 'child_brookling_ishaan_9c04'),
        request: childPlan('Ishaan', born, ago(48)),
      },
    ],
    instructions: write.instructions,
    assets: [
      shareOf(rohan, 'Tungabhadra Steel', 120, 54_000, ago(41), 0.13),
      shareOf(rohan, 'Meghna Foods', 40, 38_000, ago(29), 0.09),
      shareOf(anita, 'Vindhya Power', 300, 46_500, ago(18), 0.16),
      {
        id: 'deposit-rohan-1',
        member: rohan,
        group: 'BANK_ACCOUNTS',
        product: 'BANK_FIXED_DEPOSIT',
        asset_class: 'DEBT',
        sub_asset_class: 'FIXED_DEPOSIT',
        name: 'Konkan Bank',
        issuer_id: 'konkan-bank',
        issuer_name: 'Konkan Bank',
        source: 'fixed_deposit.data_aggregator.fixed_deposit',
        start: ago(16),
        units: 1,
        cost: 500_000,
        annotations: {
          __typename: 'FixedDepositAnnotation',
          interest_rate: '7.1',
          maturity_date: addMonths(ago(16), 36),
          maturity_amount: '617487.0000',
          compounding_period: 'QUARTERLY',
        },
      },
    ],
    strategies: {
      [`ala_carte ${rohan}`]:
        strategiesFor(emptyHousehold('lead-1', '')).find(({recommended}) => recommended) ?? {},
      child_brookling_ishaan_9c04:
        strategiesFor(emptyHousehold('lead-1', ''), 'brookling').find(({code}) => code === 'growth_v1') ?? {},
    },
    statements: [processed(rohan, 'cams', lately), processed(anita, 'cams', lately)],
    userData: [
      {
        type: 'user_properties',
        schema_version: '1',
        data: {
          asset_allocation: {ability: 'HIGH', willingness: 'MEDIUM'},
          targets: [
            {offering: 'retirement_dunmere_3f21', amount: 20_000_000},
            {offering: 'child_brookling_ishaan_9c04', amount: 5_100_000},
          ],
        },
      },
    ],
    version: 7,
  };
}

/** A family abroad, in which each member has other ways to pay. */
function abroad(today: string): Household {
  const write = writer('lead-8', today);
  // Besides building a person this writes their purchase, so the order of the calls decides the
  // order numbers. The gender given here is only a default, which more can replace, as it does for
  // Arjun.
  const member = (name: string, pan: string, born: string, provider_name: string, more: Partial<Member>) => {
    const being = {
      first_name: `${name} Pillai`,
      pan,
      date_of_birth: born,
      gender: 'female',
      marital_status: 'married',
    };
    const person = registered(`member-${name.toLowerCase()}`, being, {
      resident_type: 'non_resident',
      tax_residence_country: 'AE',
      ...more,
    });
    write.once(person.id, 'debt', 20, {4203: 150_000});
    // provider_name goes in after registered has run. Passed within more, an account holding just
    // this field would replace the one with the account number.
    return {...person, account: {...person.account, provider_name}};
  };
  // Arjun is built ahead of the list because his bank accounts are rewritten as NRO there. His
  // purchase is therefore the first order.
  const arjun = member('Arjun', 'JKLPP9012A', '1982-03-19', 'nse', {
    is_primary: true,
    gender: 'male',
    mandate: 25_000,
    bank: {hasCheckout: true, isUpgrading: true},
  });
  // Latha's agreement is dated 21 months back, the month before her purchase, so it was signed
  // before she invested.
  const members = [
    {...arjun, bank_accounts: arjun.bank_accounts.map(account => ({...account, resident_type: 'nro'}))},
    member('Divya', 'KLMPP0123D', '1985-10-02', 'rta', {
      primary_member_relationship: 'wife',
      mandate: null,
      bank: {hasCheckout: true, isPaperOnly: true, closed: 'upi'},
    }),
    member('Latha', 'LMNPP1234L', '1957-06-11', 'bse', {
      primary_member_relationship: 'mother',
      fee_mode: 'advisory',
      advisory_agreement_signed_at: `${write.ago(21)}T06:30:00Z`,
      mandate: null,
      upi: [],
      bank: {closed: 'net_banking'},
    }),
  ];
  return {
    ...emptyHousehold('lead-8', 'Arjun Pillai', '9000000008', 'abroad@example.com'),
    exists: true,
    members,
    plans: [plan('debt', 'Short Term Money', write.ago(20))],
    instructions: write.instructions,
    version: 3,
  };
}

/** A family in which only the first member can invest; each of the others is kept from it by something else. */
function blockedFamily(today: string): Household {
  // Unlike the helper in abroad, this one writes no orders. They follow below with ids typed by
  // hand, which have to equal the lower-cased first names used here.
  const write = writer('lead-barred', today);
  const member = (name: string, pan: string, date_of_birth: string, gender: string, more: Partial<Member>) =>
    registered(
      `member-${name.toLowerCase()}`,
      {first_name: `${name} Bose`, pan, date_of_birth, gender, marital_status: 'married'},
      more,
    );
  write.once('member-nikhil', 'debt', 16, {4203: 80_000});
  // Amal bought before he was barred, so he has holdings although he can't invest now. This is the
  // older of the two orders, and the plan is dated to its month.
  write.once('member-amal', 'debt', 30, {4203: 45_000});
  // Tara comes straight from newMember and so lacks the registration. Uma and Amal are fully
  // registered; an entry under their id in barred holds them back, for recommendations in her case
  // and for investing in his.
  return {
    ...emptyHousehold('lead-barred', 'Nikhil Bose', '9000000011', 'barred@example.com'),
    exists: true,
    members: [
      member('Nikhil', 'MNPPB2345N', '1987-01-23', 'male', {is_primary: true}),
      {...newMember('member-tara', 'Tara Bose', false), primary_member_relationship: 'wife'},
      member('Uma', 'NPQPB3456U', '1961-09-05', 'female', {primary_member_relationship: 'mother'}),
      member('Amal', 'PQRPB4567A', '1958-12-12', 'male', {primary_member_relationship: 'father'}),
    ],
    barred: {
      'member-uma': {fund_recommendation: 'Fund recommendations are not available for this account'},
      'member-amal': {invest: 'New investments are paused until the KYC is renewed'},
    },
    plans: [plan('debt', 'Short Term Money', write.ago(30))],
    instructions: write.instructions,
    version: 3,
  };
}

/** One registered person with what they have bought. */
function single(
  lead: string,
  mobile: string,
  email: string | undefined,
  being: Being,
  buy: (write: ReturnType<typeof writer>, member: string) => void,
  today: string,
  more?: Partial<Member>,
  provider_name = 'rta',
): Household {
  // 'Dev Kapoor' becomes 'member-dev'. Callers who need the id outside the callback write it out
  // themselves, as lead-5 does for its statement.
  const member = `member-${being.first_name.split(' ')[0]?.toLowerCase()}`;
  const write = writer(lead, today);
  // The orders have to be written before the plans are worked out, because the plans are derived
  // from them.
  buy(write, member);
  const person = registered(member, being, {is_primary: true, ...more});
  // Each plan code counts once, in order of first use. Outside orders are left out because OUTSIDE
  // isn't a plan of the household, so somebody with outside funds alone, like lead-5, ends up with
  // no plans.
  const codes = new Set(write.instructions.filter(({outside}) => !outside).map(bought => bought.plan));
  const titles: Record<string, string> = {ala_carte: 'Core Mutual Fund Portfolio', debt: 'Short Term Money'};
  return {
    ...emptyHousehold(lead, being.first_name, mobile, email),
    exists: true,
    members: [{...person, account: {...person.account, provider_name}}],
    plans: [...codes].map(code => plan(code, titles[code] ?? code, write.ago(36))),
    instructions: write.instructions,
    version: 3,
  };
}

/**
 * Somebody abroad with an NRE and an NRO account, each with its own folio, bank account and nominees. He
 * never verified his e-mail address.
 */
function twoAccounts(today: string): Household {
  // Kept apart because it is used twice: both accounts belong to one person with one PAN.
  const being: Being = {
    first_name: 'Imran Shaikh',
    date_of_birth: '1980-06-21',
    gender: 'male',
    marital_status: 'married',
    pan: 'VWXPS8901I',
  };
  // This number stands on the debt purchase and in the second account's folios, which ties that
  // purchase to the second account. The later purchase gets no folio here.
  const folio = '50077301';
  const household = single(
    'lead-doubled',
    '9000000030',
    'unverified@example.com',
    being,
    ({once, instructions}, member) => {
      // Has to stay the first order, since the next line puts the folio on instructions[0].
      once(member, 'debt', 30, {4203: 90_000});
      for (const share of instructions[0]?.shares ?? []) share.folio = folio;
      once(member, 'ala_carte', 24, {4101: 150_000});
    },
    today,
    {resident_type: 'non_resident', tax_residence_country: 'AE'},
  );
  // Registers the same person under another id just to get a different account number and bank
  // account, both of which are derived from the id. No second member joins the household.
  const {account, addresses, bank_accounts} = registered('member-imran-2', being);
  // Makes copies, so the accounts passed in keep their own resident type.
  const heldAs = (resident_type: string, accounts: AccountRecords['bank_accounts']) =>
    accounts.map(bank => ({...bank, resident_type}));
  for (const member of household.members) {
    member.bank_accounts = heldAs('nre', member.bank_accounts);
    // The empty list means that the second account has no nominee, while the first keeps the one
    // from registered.
    const second = {account, addresses, nominees: [], folios: [folio]};
    member.second = {...second, bank_accounts: heldAs('nro', bank_accounts)};
  }
  // Only the e-mail contact loses its verification; contacts of other types stay as emptyHousehold
  // made them.
  for (const contact of household.contacts) if (contact.contact_type === 'email') contact.verified_at = null;
  return household;
}

/** A person whose registration isn't complete. */
function beginner(lead: string, mobile: string, email: string, member: Member): Household {
  // The member arrives ready-made, so the caller decides how far the registration has come: lead-2
  // passes a bare newMember, lead-3 adds a PAN and an approved KYC.
  return {
    ...emptyHousehold(lead, member.first_name, mobile, email, '2026-01-15T06:30:00Z'),
    exists: true,
    members: [member],
  };
}

/** Everybody's data at the start, by lead id. */
export const seeds: Record<string, (today: string) => Household> = {
  'lead-1': family,

  'lead-2': () =>
    beginner('lead-2', '9000000002', 'new@example.com', newMember('member-kabir', 'Kabir Nair', true)),

  'lead-3': today =>
    beginner('lead-3', '9000000003', 'begun@example.com', {
      ...newMember('member-sana', 'Sana Qureshi', true),
      date_of_birth: '1994-11-02',
      pan: 'CDEPQ3456S',
      kyc_status: 'approved',
      kyc_details_fetched_at: `${addDays(today, -2)}T06:30:00Z`,
    }),

  'lead-4': today =>
    single(
      'lead-4',
      '9000000004',
      'ready@example.com',
      {
        first_name: 'Vikram Rao',
        date_of_birth: '1991-04-26',
        gender: 'male',
        marital_status: 'single',
        pan: 'DEFPR4567V',
      },
      () => {},
      today,
      // Without a mandate, his first SIP asks for one.
      {mandate: null},
    ),

  'lead-5': today => ({
    ...single(
      'lead-5',
      '9000000005',
      'outside@example.com',
      {
        first_name: 'Dev Kapoor',
        date_of_birth: '1979-12-30',
        gender: 'male',
        marital_status: 'married',
        pan: 'EFGPK5678D',
      },
      ({outside}, member) => {
        // With outside orders alone, single derives no plan from these.
        outside(member, 63, {9101: 150_000, 4108: 80_000});
        outside(member, 28, {4206: 120_000});
      },
      today,
    ),
    hidesOwners: true,
    statements: [processed('member-dev', 'cams', `${addDays(today, -6)}T06:30:00Z`)],
  }),

  'lead-6a': today =>
    single(
      'lead-6a',
      '9000000006',
      'meera@example.com',
      {
        first_name: 'Meera Nair',
        date_of_birth: '1988-07-08',
        gender: 'female',
        marital_status: 'married',
        pan: 'FGHPN6789M',
      },
      ({monthly, instructions}, member) => {
        // The SIP has to be written before the loop below can mark it. That loop keeps the date of
        // the last instalment due up to today, or an empty list if none is due yet.
        monthly(member, 'ala_carte', 18, {4101: 4000, 4102: 4000});
        // Her bank has refused the last instalment.
        for (const sip of instructions)
          sip.refused = dueUpTo(sip, today)
            .slice(-1)
            .map(({on}) => on);
      },
      today,
      // Without a nominee, her orders need a password.
      {nominees: []},
    ),

  'lead-6b': today => ({
    ...single(
      'lead-6b',
      '9000000006',
      'gopal@example.com',
      {
        first_name: 'Gopal Nair',
        date_of_birth: '1955-01-19',
        gender: 'male',
        marital_status: 'married',
        pan: 'GHJPN7890G',
      },
      ({once}, member) => once(member, 'debt', 22, {4204: 250_000}),
      today,
      // An exchange carries out his orders.
      {mandate: null},
      'bse',
    ),
    registrar: {hasPassword: false},
  }),

  'lead-7': today => {
    // Held in a constant because the result changes one field inside subscription and has to keep
    // the others.
    const household = single(
      'lead-7',
      '9000000007',
      'assisted@example.com',
      {
        first_name: 'Farida Khan',
        date_of_birth: '1972-09-14',
        gender: 'female',
        marital_status: 'married',
        pan: 'HJKPK8901F',
      },
      ({monthly, once, instructions}, member) => {
        // The loop below replaces the count that monthly set. If 41 instalments are due by today,
        // times drops from 160 to 43.
        monthly(member, 'ala_carte', 40, {4101: 15_000, 4104: 10_000});
        // Each SIP ends after two more instalments.
        for (const sip of instructions) sip.times = dueUpTo(sip, today).length + 2;
        // Comes after the loop on purpose: written earlier, this single purchase would be given
        // further instalments too.
        once(member, 'debt', 30, {4203: 400_000});
      },
      today,
    );
    return {
      ...household,
      subscription: {...household.subscription, service_channel: 'assisted'},
      registrar: {email: 'farida.khan@example.com', hasPassword: true},
    };
  },

  'lead-8': abroad,

  'lead-9': everything,

  'lead-10': subscriber,

  'lead-barred': blockedFamily,

  'lead-blocked': blocked,

  'lead-twins': twins,

  'lead-doubled': twoAccounts,

  'lead-kinds': everyKind,

  'lead-parent': today => {
    const being: Being = {
      first_name: 'Leela Menon',
      date_of_birth: '1991-07-02',
      gender: 'female',
      marital_status: 'married',
      pan: 'TUVPM6789L',
    };
    // The household has to exist before its strategies can be looked up, so the child's plan is
    // added to it afterwards.
    const household = single(
      'lead-parent',
      '9000000014',
      'parent@example.com',
      being,
      ({once}, member) => once(member, 'ala_carte', 18, {4107: 50_000}),
      today,
    );
    const code = 'child_brookling_mira';
    // 'growth_v1' is also the allocation code that childPlan writes into the request, so the plan
    // and its strategy agree.
    const growth = strategiesFor(household, 'brookling').find(strategy => strategy.code === 'growth_v1');
    // The child's plan is added by hand because single makes plans from orders, and this one has
    // none yet. It starts today, for a child aged three years and four months.
    return {
      ...household,
      plans: [
        ...household.plans,
        {
          ...plan('brookling', 'Mira’s Brookling', today, code),
          request: childPlan('Mira', addMonths(today, -40), today),
        },
      ],
      strategies: {[code]: growth ?? {}},
    };
  },

  'lead-exits': today => ({
    ...single(
      'lead-exits',
      '9000000020',
      'exits@example.com',
      {
        first_name: 'Ritu Malhotra',
        date_of_birth: '1981-10-17',
        gender: 'female',
        marital_status: 'married',
        pan: 'UVWPM7890R',
      },
      ({once, outside, instructions}, member) => {
        // Picks the first fund of a house and category, so the seed needn't know its id. The
        // rating isn't looked at, and if nothing matches the id is 0.
        const poor = (house: string, kind: string) =>
          funds.find(fund => fund.house.code === house && fund.subAssetClass === kind)?.id ?? 0;
        // Has to be the first order, because the next line gives its folio to instructions[0].
        once(member, 'ala_carte', 60, {4107: 30_000});
        for (const share of instructions[0]?.shares ?? []) share.folio = '50038812';
        // The 2000 in 4106 is under one percent of the 322,000 spent here. For 4108 the review
        // below keeps 100,000, less than the 120,000 bought.
        once(member, 'ala_carte', 40, {4101: 200_000, 4108: 120_000, 4106: 2000});
        // 4107 again, so the fund has one purchase five years old in a named folio and one younger
        // than a year without it.
        once(member, 'ala_carte', 7, {4107: 45_000});
        once(member, 'debt', 20, {4203: 60_000, [poor('L', 'FLOATER')]: 25_000});
        // Both funds are also bought inside, so each is held in two places.
        outside(member, 30, {4108: 40_000, 4107: 20_000});
        outside(member, 6, {[poor('L', 'VALUE')]: 30_000});
      },
      today,
    ),
    registrar: {email: 'ritu.malhotra@example.com', hasPassword: true},
    review: {
      findsClutter: true,
      keeps: {4108: 100_000},
      failing: ['debt'],
      isFinal: true,
      writesAmounts: true,
    },
  }),

  'lead-lapsed': today =>
    single(
      'lead-lapsed',
      '9000000019',
      'lapsed@example.com',
      {
        first_name: 'Mohan Das',
        date_of_birth: '1985-05-12',
        gender: 'male',
        marital_status: 'married',
        pan: 'UVWPD7890M',
      },
      ({monthly, instructions}, member) => {
        monthly(member, 'ala_carte', 36, {4101: 12_000, 4102: 8000}, 5, 0);
        // Begun 36 months ago, the SIP has its 23rd and last instalment 22 months after the first,
        // so it ended 14 months ago. monthly alone would have set 156.
        for (const sip of instructions) sip.times = 23;
      },
      today,
    ),

  'lead-folios': today =>
    single(
      'lead-folios',
      '9000000012',
      'folios@example.com',
      {
        first_name: 'Kavya Iyer',
        date_of_birth: '1983-03-08',
        gender: 'female',
        marital_status: 'married',
        pan: 'QRSPI5678K',
      },
      ({once, instructions}, member) => {
        // She has brought this one along in its old folio.
        once(member, 'ala_carte', 70, {4101: 40_000});
        // Runs while there is just one order. The next purchase buys 4101 again without this
        // folio, so the fund is held both ways.
        for (const share of instructions[0]?.shares ?? []) share.folio = '50021734';
        once(member, 'ala_carte', 50, {4101: 60_000, 4104: 30_000, 4109: 25_000});
        // 4104 and 4109 are bought a second time, which gives each an old and a recent purchase.
        once(member, 'ala_carte', 5, {4104: 20_000, 4107: 15_000, 4109: 35_000});
        once(member, 'debt', 20, {4203: 50_000});
      },
      today,
    ),
};
