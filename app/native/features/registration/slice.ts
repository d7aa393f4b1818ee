import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'registration', initialState: {}, reducers: {}});

export const signUpReducer = slice.reducer;
