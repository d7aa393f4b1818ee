import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'realEstate', initialState: {}, reducers: {}});

export const realEstateReducer = slice.reducer;
