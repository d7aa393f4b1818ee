/** Letters, underscores and single spaces, not beginning with one. */
export const checkValidName = (name: string) => /^[a-z_]+( [a-z_]+)* ?$/i.test(name);
