import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'eventSurvey', initialState: {}, reducers: {}});

export const eventSurveyReducer = slice.reducer;
