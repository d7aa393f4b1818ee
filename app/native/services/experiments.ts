import {getFeatureKeysData, getGenesisWebData} from '#/domain/members';
import {getState, useRead} from '#/state/store';
import {setAmplitudeUserProps} from './analytics/productAnalytics';
import {IS_PRODUCTION} from './config';
import {isAdvisoryEnabled} from './impersonation';
import {getRemoteValue} from './remoteConfig';

export const PROJECT_GENESIS = 'project_genesis';
export const PROJECT_GENESIS_RC_KEY = 'exp_project_genesis';
const PROJECT_GENESIS_VARIANT_A = 'variant_A';
const PROJECT_GENESIS_CONTROL = 'control';

const featureKeys = () => getState().user.featureKeysData;

/** Project Genesis: new sign-ups get it, and the labs in the profile switch it. */
export const getIsProjectGenesis = () => getFeatureKeysData(featureKeys(), PROJECT_GENESIS) ?? false;

export const getIsGenesisWeb = () => getGenesisWebData(featureKeys()) ?? false;

/** Customers whom a relationship manager serves, unless the manager has switched to the advisory view. */
export const getIsAssistedServiceChannel = () => {
  if (!IS_PRODUCTION || isAdvisoryEnabled()) return false;
  return (
    getState().user.isAssistedServiceChannel || getFeatureKeysData(featureKeys(), 'assisted_service') === true
  );
};

export const useIsAssisted = () => useRead(getIsAssistedServiceChannel);

export const setProjectGenesisUserProperty = () =>
  setAmplitudeUserProps({
    [PROJECT_GENESIS_RC_KEY]: getIsProjectGenesis() ? PROJECT_GENESIS_VARIANT_A : PROJECT_GENESIS_CONTROL,
  });

/** Whether advisory customers' bank accounts come from the account aggregator. */
export const getIsAccountAggregatorEnabled = () =>
  getRemoteValue('exp_account_aggregator', 'boolean') ?? false;
