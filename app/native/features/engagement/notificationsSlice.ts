/*
 * Provides a reducer that starts from an empty object and has no actions.
 */
import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'notifications', initialState: {}, reducers: {}});

export const notificationsReducer = slice.reducer;
