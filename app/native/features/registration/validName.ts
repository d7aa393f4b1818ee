/** Letters, underscores and single spaces, not beginning with one. */
export const checkValidName = (name: string) => /^[a-z_]+( [a-z_]+)* ?$/i.test(name);

/** Without the stray blanks of typing: none around the text, and one between its words. */
export const tidy = (text: string) => text.trim().replace(/\s+/g, ' ');
