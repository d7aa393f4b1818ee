import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'notificationPreferences', initialState: {}, reducers: {}});

export const notificationPreferencesReducer = slice.reducer;
