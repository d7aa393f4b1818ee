import {alert} from '../alert';
import {device, record} from '../recorder';
import type {Kyc, KycResult} from './vendors';

const RESULTS: Record<string, KycResult> = {
  Approved: {status: 'auto_approved'},
  Declined: {status: 'auto_declined', details: {failureReason: 'pan_match - The name differs from your PAN'}},
  'In review': {status: 'needs_review'},
  Cancelled: {status: 'user_cancelled'},
  Error: {status: 'error'},
};

const isTestBuild = __DEV__ || Boolean(process.env.EXPO_PUBLIC_STAGING_API_HOST);

/** The browser can't capture documents. Tests set the result in `device.kyc`, test builds ask for it, and others have an error. */
export const launchKyc: Kyc = ({transactionId, workflowId, uniqueId, inputs}, done) => {
  record('kyc', 'launch', {transactionId, workflowId, uniqueId, inputs});
  const result = device.kyc;
  if (result) setTimeout(() => done(result));
  else if (isTestBuild) {
    const choices = Object.entries(RESULTS).map(([text, chosen]) => ({text, onPress: () => done(chosen)}));
    alert("The KYC vendor's screens", 'How do they end?', choices);
  } else setTimeout(() => done({status: 'error'}));
};
