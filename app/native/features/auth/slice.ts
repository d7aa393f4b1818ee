import {createSlice, type PayloadAction} from '@reduxjs/toolkit';

/** What the user typed to log in, and what the service knows about it. */
type LoginInput = {
  emailOrPhoneInput?: string;
  isMobileLogin?: boolean;
  isEmailSignup?: boolean;
  hasMultiUser?: boolean;
  userId?: string;
  hasCredential?: boolean;
};

const initialState = {
  isLoading: false,
  isMobileLogin: false as boolean | undefined,
  isEmailSignup: false as boolean | undefined,
  emailOrPhoneInput: '' as string | undefined,
  hasMultiUser: false as boolean | undefined,
  userId: '' as string | undefined,
  hasCredential: false as boolean | undefined,
  refreshToken: null,
  accessToken: null,
  biometric: {codeVerifier: ''},
};

const slice = createSlice({
  name: 'authentication',
  initialState,
  reducers: {
    setLoading(state, {payload}: PayloadAction<boolean>) {
      state.isLoading = payload;
    },
    setBiometricData(state, {payload}: PayloadAction<string>) {
      state.biometric.codeVerifier = payload;
    },
    /** Replaces all of it: a field that isn't given is gone. */
    setEmailOrLoginInput: (state, {payload}: PayloadAction<LoginInput>) => ({
      ...state,
      emailOrPhoneInput: payload.emailOrPhoneInput,
      isEmailSignup: payload.isEmailSignup,
      isMobileLogin: payload.isMobileLogin,
      userId: payload.userId,
      hasCredential: payload.hasCredential,
      hasMultiUser: payload.hasMultiUser,
    }),
  },
});

export const {setLoading, setBiometricData, setEmailOrLoginInput} = slice.actions;
export const authReducer = slice.reducer;
