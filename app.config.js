// Phones install a downloaded bundle only in builds that carry the certificate to check its signature with.
const certificate = process.env.EXPO_PUBLIC_UPDATE_SIGNING_KEY;

const signedUpdates = {
  runtimeVersion: {policy: 'appVersion'},
  updates: {
    // Never asked: the check at the start names each bundle's address, which the app may only use with the switch below.
    url: 'https://updates.invalid',
    checkAutomatically: 'NEVER',
    disableAntiBrickingMeasures: true,
    codeSigningCertificate: certificate,
    codeSigningMetadata: {keyid: 'main', alg: 'rsa-v1_5-sha256'},
  },
};

module.exports = ({config}) => ({...config, ...(certificate && signedUpdates)});
