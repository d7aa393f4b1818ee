import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({
  name: 'investMf',
  initialState: {
    /** What the wizard was opened with. */
    routeParams: {},
  },
  reducers: {},
});

export const investMfReducer = slice.reducer;
