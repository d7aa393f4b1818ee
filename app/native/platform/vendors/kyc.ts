import {NativeModules} from 'react-native';
import type {Kyc} from './vendors';

/** Runs the vendor's screens, which take over until there is a result. Without a key there is only an error. */
export const launchKyc: Kyc = (run, done) => {
  if (run.appId && run.appKey) NativeModules.Hyperkyc.launch(run, done);
  else done({status: 'error', errorMessage: 'The KYC vendor has no key.'});
};
