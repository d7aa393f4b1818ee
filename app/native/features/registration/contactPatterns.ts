// What is typed into a contact's field, letter by letter; the length is the form's business.

/** An Indian mobile number, or the beginning of one. */
export const validateNumber = (text: string) => /^[6-9]\d*$/.test(text);

export const validateEmail = (text: string) => /^[\w.%+-]+@[A-Za-z0-9.-]+\.[A-Za-z]{2,}$/.test(text);
