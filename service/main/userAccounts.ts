import {Hono} from 'hono';
import {actionItems} from '../household/actionItems';
import {householdOf} from '../household/household';
import {memberOf} from '../household/model';
import {accountDetails, memberDetails, profile} from '../household/profile';
import type {Visit} from '../visitor';

const FEATURES = [
  'invest',
  'fund_recommendation',
  'withdrawal',
  'portfolio_audit',
  'portfolio_audit_actionable',
];

const NOBODY = {error: {code: 404, errors: [{message: 'Not found'}]}};

export const userAccounts = new Hono<Visit>()
  .get('/:version/feature-tags', c => {
    const enabled = {is_enabled: true, disabled_reason: ''};
    const members = householdOf(c).members.map(({id, account}) => ({
      ...enabled,
      id,
      product_accounts: [{...enabled, id: account.id}],
    }));
    return c.json({data: {features: FEATURES.map(name => ({...enabled, name, members}))}});
  })
  .get('/:version/users/profile', c => {
    const household = householdOf(c);
    return household.exists ? c.json({data: profile(household)}) : c.json(NOBODY, 404);
  })
  .get('/:version/members/:id', c => {
    const household = householdOf(c);
    const member = memberOf(household, c.req.param('id'));
    return member ? c.json({data: memberDetails(household, member)}) : c.json(NOBODY, 404);
  })
  .get('/:version/product-accounts/:id', c => {
    const household = householdOf(c);
    const member = memberOf(household, c.req.param('id'));
    return member ? c.json({data: accountDetails(household, member)}) : c.json(NOBODY, 404);
  })
  .post('/:version/action-items', c =>
    c.json({data: {kind: 'actions', actions: actionItems(householdOf(c))}}),
  );
