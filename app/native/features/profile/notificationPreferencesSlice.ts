import {createSlice, type PayloadAction} from '@reduxjs/toolkit';

const slice = createSlice({
  name: 'notificationPreferences',
  initialState: {
    isLoading: false,
    isFetchLoading: false,
    message: '',
    /** The phone lets the app notify. */
    pushNotification: false,
    /** The screen that shows it empties it. */
    notificationPreferencesToastMessage: '',
  },
  reducers: {
    setLoading(state, {payload}: PayloadAction<boolean>) {
      state.isLoading = payload;
    },
    setPushNotification(state, {payload}: PayloadAction<boolean>) {
      state.pushNotification = payload;
    },
    setNotificationPreferencesToastMessage(state, {payload}: PayloadAction<string>) {
      state.notificationPreferencesToastMessage = payload;
    },
  },
});

export const notificationPreferencesAction = slice.actions;
export const notificationPreferencesReducer = slice.reducer;
