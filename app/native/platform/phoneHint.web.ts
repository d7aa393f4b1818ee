/** A browser knows no number of its own. */
export const pickOwnNumber = (): Promise<string> => Promise.reject(new Error('No numbers in the browser'));
