import {getNextRoutes} from './nextRoutes';

const plan = {offeringCode: 'debt', offeringTemplate: 'debt'};
const account = {investorId: 'm1', productAccountId: 'a1'};

test.each([
  [undefined, 'invest', 'offering_list'],
  [{...account, offeringCode: 'debt'}, 'invest', 'offering_list'],
  [plan, 'invest', 'select_product_account'],
  [{...plan, ...account, investorId: ''}, 'invest', 'select_product_account'],
  [{isInvestDIY: true}, 'invest', 'select_product_account'],
  [{...plan, ...account, isInvestDIY: 'false'}, 'invest', 'invest_mf'],
  [{...plan, ...account}, 'invest', 'invest_mf'],
  [{...plan, ...account, isInvestDIY: true}, 'invest', 'add_fund'],
  [{...plan, from: 'investment_summary'}, 'invest', 'instrument_summary'],
  [{from: 'investment_summary'}, 'withdraw', 'home_tab'],
])('with %j and the flow "%s" goes on to %s', (params, flow, route) => {
  expect(getNextRoutes(params, flow)).toBe(route);
});
