import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'govtScheme', initialState: {}, reducers: {}});

export const govtSchemeReducer = slice.reducer;
