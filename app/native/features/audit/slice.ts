import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'mutualFund/portfolioAudit', initialState: {}, reducers: {}});

export const portfolioAuditReducer = slice.reducer;
