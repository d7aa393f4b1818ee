import {createAsyncThunk} from '@reduxjs/toolkit';

/** What a failed call leaves: the service's answer, or the bare error when none came. */
export type RequestFailure = {
  status?: number;
  data?: {
    error?: {
      status?: number;
      code?: number;
      message?: string;
      errors?: {code?: string; reason?: string; message?: string; location?: string}[];
    };
  };
};

/** A store action that sends a request: it is fulfilled with what the request gives and rejected with its failure. */
export const createRequestThunk = <Result, Argument = void>(
  type: string,
  request: (argument: Argument) => Promise<Result>,
) =>
  createAsyncThunk<Result, Argument, {rejectValue: RequestFailure}>(
    type,
    async (argument, {rejectWithValue}) => {
      try {
        return await request(argument);
      } catch (failure) {
        return rejectWithValue(failure as RequestFailure);
      }
    },
  );

/** The same for a call of the service, of whose answer only the body is wanted. */
export const createAnswerThunk = <Body, Argument = void>(
  type: string,
  call: (argument: Argument) => Promise<{data: Body}>,
) => createRequestThunk(type, async (argument: Argument) => (await call(argument)).data);
