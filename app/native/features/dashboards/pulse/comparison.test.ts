import {PEER_VALUES} from '../insights/peerConstants';
import {compareWithPeers, suggestedPlans} from './comparison';

const compare = (age: number, scheduled: number, holdings = 0, planCount = 0) =>
  compareWithPeers({age, scheduled, holdings, planCount});

it.each([
  [30, 0, 0, 0, 'start start start'],
  [30, 13_363, 443_003, 1, 'invest_more invest_more invest_more'],
  [30, 13_364, 443_004, 2, 'achieved achieved achieved'],
  [50, 1, 0, 5, 'achieved start achieved'],
  // Less than the peers invest, but as much as is recommended
  [19, 7000, 1, 0, 'achieved invest_more start'],
])(
  'at %d, with %d a month, funds of %d and %d plans: %s',
  (age, scheduled, holdings, planCount, verdicts) => {
    const {sips, funds, plans} = compare(age, scheduled, holdings, planCount);
    expect([sips, funds, plans].map(({status}) => status).join(' ')).toBe(verdicts);
  },
);

it('shows no data about peers at an age without any, and praises nobody then', () => {
  expect(compare(50, 0, 100)).toMatchObject({
    funds: {similarUserValue: 'No data', hasVerdict: false},
    sips: {similarUserValue: 'No data', status: 'start', hasVerdict: true},
  });
});

it('asks for the amount missing to the recommended SIP, which is never zero or less', () => {
  expect(compare(30, 10_000)).toMatchObject({
    topUp: 18_700,
    sips: {actionDescription: expect.stringContaining('₹ 18.70K')},
  });
  const asked = Object.keys(PEER_VALUES)
    .flatMap(age => [500, 7000, 7100, 8000, 9000, 12_000, 23_000].map(sum => compare(Number(age), sum)))
    .filter(({sips}) => sips.status === 'invest_more');
  expect(asked.length).toBeGreaterThan(0);
  expect(asked.filter(({topUp}) => topUp <= 0)).toEqual([]);
});

it.each([
  [[], ['ala_carte', 'liquid']],
  [['ala_carte'], ['liquid']],
  [['liquid'], ['ala_carte']],
  [['elss'], ['ala_carte']],
])('with the plans %j suggests %j', (codes, suggested) => {
  expect(suggestedPlans(codes.map(code => ({code})))).toEqual(suggested);
});
