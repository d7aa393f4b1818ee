// What Hermes, the phones' JavaScript engine, knows beyond ES2022. No type tells that its `Intl` has only `Collator`,
// `DateTimeFormat` and `NumberFormat`.

interface Array<T> {
  findLast(isFound: (item: T, index: number) => unknown): T | undefined;
}

interface ReadonlyArray<T> {
  findLast(isFound: (item: T, index: number) => unknown): T | undefined;
}
