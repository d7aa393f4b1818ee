import {createSlice, type Reducer} from '@reduxjs/toolkit';
import {call} from './call';
import {HTTP_ERROR_STATUS_CODE} from './client';
import {ApiEndpoints} from './endpoints';
import {createAnswerThunk} from './requestThunk';

type FlagValue = {isEnabled: boolean; reason: string};

type FeatureFlag = {
  user: FlagValue;
  members: Record<string, FlagValue>;
  /** The accounts of all members. */
  productAccounts: Record<string, FlagValue>;
};

type FeatureFlagsState = {isFetched: boolean; flags: Record<string, FeatureFlag>};

type Enabled = {is_enabled: boolean; disabled_reason?: string | null};
type FeatureFlagsAnswer = {
  data?: {
    features?: (Enabled & {
      name: string;
      members?: (Enabled & {id: string; product_accounts?: (Enabled & {id: string})[] | null})[] | null;
    })[];
  };
};

const fetchApplicationFeatureFlags = (leadId: string) =>
  call.get<FeatureFlagsAnswer>(ApiEndpoints.featureFlag, {
    query: {lead_id: leadId},
    handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL,
  });

export const fetchFeatureFlags = createAnswerThunk(
  'featureFlags/fetch',
  fetchApplicationFeatureFlags,
  ({data}) => Array.isArray(data?.features),
);

const flagValue = ({is_enabled, disabled_reason}: Enabled): FlagValue => ({
  isEnabled: is_enabled,
  reason: disabled_reason ?? '',
});

const byId = (list: (Enabled & {id: string})[]) =>
  Object.fromEntries(list.map(entry => [entry.id, flagValue(entry)]));

const initialState: FeatureFlagsState = {isFetched: false, flags: {}};

const slice = createSlice({
  name: 'featureFlags',
  initialState,
  reducers: {},
  extraReducers: builder => {
    builder.addCase(fetchFeatureFlags.fulfilled, (state, {payload}) => {
      const features = payload.data?.features;
      if (!features) return;
      state.flags = Object.fromEntries(
        features.map(feature => {
          const members = feature.members ?? [];
          const flag: FeatureFlag = {
            user: flagValue(feature),
            members: byId(members),
            productAccounts: byId(members.flatMap(({product_accounts}) => product_accounts ?? [])),
          };
          return [feature.name, flag];
        }),
      );
      state.isFetched = true;
    });
  },
});

export const featureFlagsReducer: Reducer<FeatureFlagsState> = slice.reducer;
