import {createSlice, type PayloadAction, type SerializedError} from '@reduxjs/toolkit';
import {quietly} from '#/services/quietly';
import {createRequestThunk} from '#/services/requestThunk';
import {getTrustMarkers as askForTrustMarkers, type TrustMarkers} from './api';

export const getTrustMarkers = createRequestThunk(
  'referral/trustMarkers',
  async () => (await quietly(askForTrustMarkers)).data.list[0],
);

const slice = createSlice({
  name: 'accounts-referral',
  initialState: {
    isTrustMarkerLoading: false,
    /** There is no link yet. */
    isReferralLoading: true,
    error: {} as SerializedError,
    trustMarkers: {} as TrustMarkers | undefined,
    referralLink: '',
  },
  reducers: {
    setReferralLink(state, {payload}: PayloadAction<string>) {
      state.referralLink = payload;
      state.isReferralLoading = false;
    },
  },
  extraReducers: builder =>
    builder
      .addCase(getTrustMarkers.pending, state => {
        state.isTrustMarkerLoading = true;
      })
      .addCase(getTrustMarkers.fulfilled, (state, {payload}) => {
        state.trustMarkers = payload;
        state.isTrustMarkerLoading = false;
      })
      .addCase(getTrustMarkers.rejected, (state, {error}) => {
        state.error = error;
        state.isTrustMarkerLoading = false;
      }),
});

export const {setReferralLink} = slice.actions;
export const referralReducer = slice.reducer;
