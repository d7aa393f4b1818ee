import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({
  name: 'asset-allocation-activation',
  initialState: {
    assetAllocationStrategies: [] as object[],
    /** The investor has a strategy, which a newly loaded list doesn't replace. */
    isAllocationSelected: false,
  },
  reducers: {
    invalidateAllocationStrategies(state) {
      state.assetAllocationStrategies = [];
      state.isAllocationSelected = false;
    },
  },
});

export const assetAllocationActions = slice.actions;
export const assetAllocationReducer = slice.reducer;
