/** The app as a new process has it, for a customer served through this channel with these feature keys. */
const start = async (service_channel: string, features: string[] = []) => {
  jest.resetModules();
  const {store} = await import('#/shell/store');
  const {callUserDetails, getFeatureKeys} = await import('#/features/portfolio/user/userActions');
  const user = {id: 'user', lead_id: 'lead', subscription: {service_channel}};
  const flags = features.map(key => ({key, value: true}));
  store.dispatch(callUserDetails.fulfilled({data: user}, ''));
  store.dispatch(getFeatureKeys.fulfilled({data: {attributes: {flags}}}, ''));
  const {device} = await import('#/platform/recorder');
  const {setAdvisoryEnabled, setImpersonated} = await import('./impersonation');
  const experiments = await import('./experiments');
  const remoteConfig = await import('./remoteConfig');
  return {device, setAdvisoryEnabled, setImpersonated, ...experiments, ...remoteConfig};
};

afterEach(() => {
  delete process.env.EXPO_PUBLIC_STAGING_API_HOST;
});

test.each<[channel: string, features: string[], isProduction: boolean, isAssisted: boolean]>([
  ['assisted', [], true, true],
  ['self', ['assisted_service'], true, true],
  ['self', ['project_genesis'], true, false],
  ['assisted', ['assisted_service'], false, false],
])('served as "%s" with %j, in production: %s', async (channel, features, isProduction, isAssisted) => {
  if (!isProduction) process.env.EXPO_PUBLIC_STAGING_API_HOST = '/main';
  const app = await start(channel, features);
  expect(app.getIsAssistedServiceChannel()).toBe(isAssisted);
  app.setAdvisoryEnabled(true);
  expect(app.getIsAssistedServiceChannel()).toBe(false);
});

test('remote values are read as their type, and a relationship manager sees the customer’s', async () => {
  const app = await start('self');
  Object.assign(app.device.remoteValues, {
    list: '[1, 2]',
    broken: '[1,',
    exp_account_aggregator: true,
    rate: 7,
  });
  app.setImpersonated(true);
  expect(app.firebaseApp()).toBeNull();
  expect(app.getRemoteValue('list')).toEqual([1, 2]);
  expect(app.getRemoteValue('broken')).toBeUndefined();
  expect(app.getRemoteValue('unset')).toBeUndefined();
  expect(app.getRemoteValue('unset', 'boolean')).toBe(false);
  expect(app.getRemoteValue('rate', 'number')).toBe(7);
  expect(app.getRCValue('unset')).toBe('');
  expect(app.getIsAccountAggregatorEnabled()).toBe(true);
});
