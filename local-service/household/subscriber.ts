import {addDays, addMonths} from './days';
import {finishedPlan} from './financialPlan';
import {emptyHousehold, type Household} from './model';
import {plan, registered, writer} from './seedParts';
import {processed} from './statements';
import {strategiesFor} from './strategies';

/** She pays for advice and holds direct funds; her husband's account is still a regular one. */
export function subscriber(today: string): Household {
  const [priya, sameer] = ['member-priya', 'member-sameer'];
  const write = writer('lead-10', today);
  const {ago} = write;
  const since = `${ago(7, 2)}T06:30:00Z`;
  const empty = emptyHousehold('lead-10', 'Priya Desai', '9000000010', 'advised@example.com');

  write.once(priya, 'ala_carte', 40, {4101: 250_000, 4104: 150_000});
  write.monthly(priya, 'ala_carte', 6, {9101: 15_000, 9102: 10_000, 9103: 5000}, 10);
  write.once(priya, 'debt', 5, {9203: 300_000});
  write.outside(priya, 58, {4108: 120_000});
  write.monthly(sameer, 'ala_carte', 26, {4102: 8000});

  const her = registered(
    priya,
    {
      first_name: 'Priya Desai',
      date_of_birth: '1987-06-24',
      gender: 'female',
      marital_status: 'married',
      pan: 'STUPD7890P',
    },
    {is_primary: true, fee_mode: 'advisory', advisory_agreement_signed_at: since},
  );
  const him = registered(
    sameer,
    {
      first_name: 'Sameer Desai',
      date_of_birth: '1985-01-11',
      gender: 'male',
      marital_status: 'married',
      pan: 'TUVPD8901S',
    },
    {primary_member_relationship: 'husband'},
  );
  return {
    ...empty,
    exists: true,
    subscription: {
      ...empty.subscription,
      fee_mode: 'advisory',
      subscription_code: 'direct_family',
      start_at: since,
      end_at: `${addMonths(ago(7, 2), 12)}T06:30:00Z`,
      fee_mode_switched_at: since,
    },
    members: [{...her, account: {...her.account, provider_name: 'bse'}}, him],
    plans: [
      plan('ala_carte', 'Core Mutual Fund Portfolio', ago(40)),
      plan('debt', 'Short Term Money', ago(5)),
    ],
    instructions: write.instructions,
    strategies: {[`ala_carte ${priya}`]: strategiesFor(empty).find(({recommended}) => recommended) ?? {}},
    statements: [processed(priya, 'cams', `${ago(1)}T06:30:00Z`)],
    financialData: finishedPlan(addDays(today, -10), 1987),
    writesWords: true,
    version: 5,
  };
}
