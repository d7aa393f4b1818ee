/*
 * Builds a reducer without actions: its state stays the initial empty object.
 */
import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'investmentJourney', initialState: {}, reducers: {}});

export const investmentJourneyReducer = slice.reducer;
