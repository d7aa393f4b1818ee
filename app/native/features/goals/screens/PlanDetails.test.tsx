import {screen} from '@testing-library/react';
import type {StateChanges} from '#/testing/freshStore';
import {renderScreen} from '#/testing/renderScreen';
import {PlanDetails} from './PlanDetails';

test.each([
  ['makes a plan', [], []],
  ['leads who is offered none home', ['project_genesis'], [{index: 0, routes: [{name: 'home'}]}]],
])('a link to a child’s plan %s', async (_, keys, routes) => {
  const featureKeysData = {attributes: {flags: keys.map(key => ({key, value: true, type: 'boolean'}))}};
  const meJsonResponse = {offering_data: [{code: 'brookling', name: 'Brookling', meta: {}}]};
  const {opened} = await renderScreen('plan_details', PlanDetails, {
    params: {templateCode: 'brookling'},
    state: {user: {featureKeysData, meJsonResponse}} as StateChanges,
  });
  expect(opened).toEqual(routes);
  expect(screen.queryAllByText('Enter your details')).toHaveLength(routes.length ? 0 : 1);
});
