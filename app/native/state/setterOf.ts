import type {PayloadAction} from '@reduxjs/toolkit';

/** Reducers that write their payload into one field: `const set = setterOf<State>()`, then `setAge: set('age')`. */
export const setterOf =
  <State>() =>
  <Field extends keyof State>(field: Field) =>
  (state: Pick<State, Field>, {payload}: PayloadAction<State[Field]>) => {
    state[field] = payload;
  };
