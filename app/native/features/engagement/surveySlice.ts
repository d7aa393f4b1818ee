import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'survey', initialState: {}, reducers: {}});

export const surveyReducer = slice.reducer;
