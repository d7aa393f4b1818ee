import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'documentDownload', initialState: {}, reducers: {}});

export const documentDownloadReducer = slice.reducer;
