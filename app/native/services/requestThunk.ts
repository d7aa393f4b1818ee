import {createAsyncThunk} from '@reduxjs/toolkit';
import type {AnswerTest} from './answerTest';
import {isRefusal} from './client';
import {vetAnswer} from './http';
import {isQuiet} from './quietly';

type Refusal = {errors?: {code?: string; reason?: string; message?: string; location?: string}[]};

/** What a failed call leaves: the service's answer, or the bare error when none came. */
export type RequestFailure = {
  status?: number;
  data?: Refusal & {error?: Refusal & {status?: number; code?: number; message?: string}};
};

/** Why the service refused, in its own words for the investor. Orders and assets have the reasons at the top of their answer. */
export function reasonOf(failure: unknown, otherwise = 'Something went wrong') {
  const {status, data} = (failure ?? {}) as RequestFailure;
  const refusal = data?.error ?? (isRefusal(status) ? data : undefined);
  const message = refusal?.errors?.[0]?.message;
  return (typeof message === 'string' && message) || otherwise;
}

type Wrapped = {data?: unknown; error?: unknown; errors?: unknown} | null;

// The commonest tests of an answer: its `data` is a list, or a record with something in it.
export const holdsList = (body: Wrapped) => Array.isArray(body?.data);
export const holdsRecord = (body: Wrapped) =>
  typeof body?.data === 'object' && !holdsList(body) && Object.keys(body.data ?? {}).length > 0;

const hasErrors = ({error, errors}: NonNullable<Wrapped>) =>
  !!error || (Array.isArray(errors) ? errors.length > 0 : !!errors);

/**
 * Fills in the lists that the service left out or wrote as null because they are empty, so that whoever reads the answer finds
 * them. Where the answer or this part of it tells of a failure, nothing is known to be empty.
 */
function fillIn(part: object, names: readonly string[], answer: NonNullable<Wrapped> = part) {
  const record = part as Record<string, unknown>;
  if (!record.message && !hasErrors(record) && !hasErrors(answer))
    for (const name of names) record[name] ??= [];
  return names.every(name => Array.isArray(record[name]));
}

/** Tests for a record with these lists, any of which may be empty: `holdsLists('items')`. */
export const holdsLists =
  (...names: string[]) =>
  (body: Wrapped) =>
    !!body && holdsRecord(body) && fillIn(body.data as object, names, body);

/** Like `holdsList`, for a question to which "none" is an answer: null counts as an empty list, a missing one as a failure. */
export const holdsAnyList = (body: Wrapped) => !!body && 'data' in body && fillIn(body, ['data']);

/** `isQuiet` tells a slice that nobody waits for the answer. */
export type RequestConfig = {rejectValue: RequestFailure; pendingMeta: {isQuiet: boolean}};

/** A store action that sends a request: it is fulfilled with what the request gives and rejected with its failure. */
export const createRequestThunk = <Result, Argument = void>(
  type: string,
  request: (argument: Argument) => Promise<Result>,
) =>
  createAsyncThunk<Result, Argument, RequestConfig>(
    type,
    async (argument, {rejectWithValue}) => {
      try {
        return await request(argument);
      } catch (failure) {
        return rejectWithValue(failure as RequestFailure);
      }
    },
    {getPendingMeta: () => ({isQuiet: isQuiet()})},
  );

/**
 * The same for a call of the service, of whose answer only the body is wanted. A body that fails `holds` counts as a
 * failed call; only an answer that nobody reads goes without that test.
 */
export const createAnswerThunk = <Body, Argument = void>(
  type: string,
  call: (argument: Argument) => Promise<{data: Body}>,
  holds?: AnswerTest<NoInfer<Body>>,
) => createRequestThunk(type, async (argument: Argument) => vetAnswer(await call(argument), holds).data);
