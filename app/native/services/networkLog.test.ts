// Logs one call that carries login fields and a PAN, once with a staging host and once without,
// and checks what the log has kept and masked.
it.each([
  ['/main', 1],
  ['', 0],
])(
  'keeps calls of development builds only, without what opens an account (staging host %j)',
  async (staging, kept) => {
    // Otherwise the second row would get the first row's module from the cache, with its logged
    // call still in it.
    jest.resetModules();
    process.env.EXPO_PUBLIC_STAGING_API_HOST = staging;
    const {logCall, networkLog} = await import('./networkLog');
    const attributes = {
      otp: 123456,
      password: 'Family@2026',
      mobile_number: '9000000001',
      pan_number: 'ABCPM1234K',
      file_name: 'CAS_ABCPM1234K_2026.pdf',
    };
    const data = [{kind: 'token', attributes: {access_token: 'secret-token'}}];
    logCall(
      {method: 'post', url: '/session', data: JSON.stringify({data: {attributes}})},
      {status: 200, data},
    );
    expect(networkLog).toHaveLength(kept);
    const text = JSON.stringify(networkLog);
    expect(text.includes('9000000001')).toBe(kept > 0);
    expect(text).not.toMatch(/123456|Family@2026|secret-token|ABCPM1234K/);
  },
);
