import type {Maybe} from './maybe';

const plain = (id: Maybe<string>) => id?.replaceAll('-', '').toLowerCase();

/** Whether two ids name the same person. The service writes a lead's id with hyphens or without; a missing one is nobody's. */
export const isSameId = (one: Maybe<string>, other: Maybe<string>) =>
  !!plain(one) && plain(one) === plain(other);
