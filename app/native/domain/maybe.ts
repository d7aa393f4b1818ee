/** The service leaves a field out or sends null, as it pleases. */
export type Maybe<Value> = Value | null | undefined;
