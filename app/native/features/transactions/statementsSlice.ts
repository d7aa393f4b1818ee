import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'statements', initialState: {}, reducers: {}});

export const statementsReducer = slice.reducer;
