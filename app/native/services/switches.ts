import {getState} from '#/state/store';

const getFeatureRecord = (feature: string) => getState().nocoDb.records[feature];
const getFeatureMeta = (feature: string) => getFeatureRecord(feature)?.meta;
export const getFeatureMetaValue = (feature: string, key: string) => getFeatureMeta(feature)?.[key];

/** Whether a switch is on for the user: for everybody, or for the leads that it lists. */
export const isFeatureEnabled = (feature: string) => {
  if (getFeatureRecord(feature)?.enabled !== true) return false;
  const leads = getFeatureMeta(feature)?.leads;
  return !leads?.length || leads.includes(getState().user.leadID);
};
