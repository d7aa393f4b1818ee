import {device, record} from './recorder';
import type {Kyc} from './vendors';

/** The browser can't capture documents: `device.kyc` holds the result, an error unless a test sets another. */
export const launchKyc: Kyc = ({transactionId, workflowId, uniqueId, inputs}, done) => {
  record('kyc', 'launch', {transactionId, workflowId, uniqueId, inputs});
  setTimeout(() => done(device.kyc));
};
