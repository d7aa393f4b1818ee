/** The service either leaves out a field without a value or sends null. */
export type Maybe<Value> = Value | null | undefined;
