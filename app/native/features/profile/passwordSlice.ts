import {createSlice, isAnyOf} from '@reduxjs/toolkit';
import {createAnswerThunk} from '#/services/requestThunk';
import {setPassword, verifyAndUpdatePassword} from './api';

type NewPassword = {password: string; confirmPassword: string};

const requestFor = ({password, confirmPassword}: NewPassword, current_password?: string) =>
  ({
    api_version: '2.0',
    data: {kind: 'user', password, password_confirmation: confirmPassword, current_password},
  }) as const;

export const updateUserPassword = createAnswerThunk(
  'updatePassword',
  (change: NewPassword & {currentPassword: string}) =>
    verifyAndUpdatePassword(requestFor(change, change.currentPassword)),
);

export const setUserPassword = createAnswerThunk('setPassword', (chosen: NewPassword) =>
  setPassword(requestFor(chosen)),
);

/** `error` and `errorStatus` tell of the last change; both are absent when it got no answer. */
const initialState: {isLoading: boolean; error?: string; errorStatus?: number} = {
  isLoading: false,
  error: '',
  errorStatus: 200,
};

const slice = createSlice({
  name: 'user-password',
  initialState,
  reducers: {reset: state => ({...state, isLoading: false, error: ''})},
  extraReducers: builder =>
    builder
      .addCase(updateUserPassword.pending, () => ({...initialState, isLoading: true}))
      .addCase(updateUserPassword.fulfilled, () => initialState)
      .addCase(updateUserPassword.rejected, (_, {payload}) => {
        const refusal = payload?.data?.error;
        return {isLoading: false, error: refusal?.errors?.[0]?.message, errorStatus: refusal?.code};
      })
      .addCase(setUserPassword.pending, state => ({...state, isLoading: true, error: ''}))
      .addMatcher(isAnyOf(setUserPassword.fulfilled, setUserPassword.rejected), state => ({
        ...state,
        isLoading: false,
        error: '',
      })),
});

export const resetAction = slice.actions.reset;
export const passwordReducer = slice.reducer;
