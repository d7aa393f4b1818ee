import {createSlice} from '@reduxjs/toolkit';
import {createRequestThunk} from '#/services/requestThunk';
import {type FeatureKeysUpdate, updateFeatureKeys} from './wealthApi';

export const callUpdateFeatureKeys = createRequestThunk(
  'wealth/callUpdateFeatureKeys',
  async (update: FeatureKeysUpdate) => (await updateFeatureKeys(update)).data,
);

const slice = createSlice({name: 'wealth', initialState: {}, reducers: {}});

export const wealthReducer = slice.reducer;
