import {callUserDetails} from '#/features/portfolio/user/userActions';
import {store} from '#/shell/store';
import {getFeatureFlagValue} from './featureFlags';
import {fetchFeatureFlags} from './featureFlagsSlice';
import {callFetchNocoDbRecords} from './nocoDbSlice';
import {getFeatureMetaValue, isFeatureEnabled} from './switches';

const {dispatch} = store;
const row = (feature: string, enabled: boolean, leads?: string[]) => ({
  feature,
  enabled,
  Id: 1,
  CreatedAt: '2025-01-01',
  UpdatedAt: null,
  meta: leads && {leads},
});

test('switches are on until the service says otherwise, for everybody or for the leads that it lists', () => {
  const states = () =>
    ['avoid_residual_plans', 'oti_schedule_date_allowed', 'mine', 'others'].map(isFeatureEnabled);
  expect(states()).toEqual([true, true, false, false]);
  dispatch(callUserDetails.fulfilled({data: {id: 'user', lead_id: 'lead'}}, ''));
  const list = [
    row('oti_schedule_date_allowed', true),
    row('mine', true, ['lead']),
    row('others', true, ['else']),
  ];
  dispatch(callFetchNocoDbRecords.fulfilled({list, pageInfo: {totalRows: 3}}, ''));
  expect(states()).toEqual([false, true, true, false]);
  expect(getFeatureMetaValue('others', 'leads')).toEqual(['else']);

  // Both forms of a refusal leave the switches as they were.
  dispatch(callFetchNocoDbRecords.fulfilled({msg: 'Table not found'}, ''));
  expect(store.getState().nocoDb.error).toBe('Table not found');
  dispatch(callFetchNocoDbRecords.fulfilled({error: 'X', message: 'No access'}, ''));
  expect(store.getState().nocoDb.error).toBe('No access');
  dispatch(callFetchNocoDbRecords.rejected(null, ''));
  expect(store.getState().nocoDb.error).toBe('Network request failed');
  expect(states()).toEqual([false, true, true, false]);
});

test('what a member may do with an account is refused with the reason of whoever refuses it first', () => {
  expect(getFeatureFlagValue('invest')).toEqual({isEnabled: false, reason: ''});
  const on = {is_enabled: true, disabled_reason: null};
  const off = (disabled_reason: string) => ({is_enabled: false, disabled_reason});
  const members = [
    {
      ...on,
      id: 'asha',
      product_accounts: [
        {...on, id: 'open'},
        {...off('Frozen'), id: 'frozen'},
      ],
    },
    {...off('KYC on hold'), id: 'ravi'},
  ];
  const features = [
    {...on, name: 'invest', members},
    {...off('Closed today'), name: 'withdrawal', members},
  ];
  dispatch(fetchFeatureFlags.fulfilled({data: {features}}, '', 'lead'));
  expect(getFeatureFlagValue('invest')).toEqual({isEnabled: true, reason: ''});
  expect(getFeatureFlagValue('invest', 'asha', 'open')).toEqual({isEnabled: true, reason: ''});
  expect(getFeatureFlagValue('invest', 'asha', 'frozen')).toEqual({isEnabled: false, reason: 'Frozen'});
  expect(getFeatureFlagValue('invest', 'asha', 'unknown')).toEqual({isEnabled: false, reason: undefined});
  expect(getFeatureFlagValue('invest', 'nobody')).toEqual({isEnabled: false, reason: undefined});
  expect(getFeatureFlagValue('invest', 'ravi', 'frozen')).toEqual({isEnabled: false, reason: 'KYC on hold'});
  expect(getFeatureFlagValue('withdrawal', 'ravi')).toEqual({isEnabled: false, reason: 'Closed today'});
});
