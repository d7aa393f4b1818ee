import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'accounts-referral', initialState: {}, reducers: {}});

export const referralReducer = slice.reducer;
