export type Mail = {to: string; subject?: string; body?: string};

/** Encoded, so that typed text can't add recipients. */
export const mailAddress = ({to, subject, body}: Mail) => {
  const parts = Object.entries({subject, body}).filter(([, text]) => text);
  const query = parts.map(([name, text]) => `${name}=${encodeURIComponent(text as string)}`).join('&');
  return `mailto:${encodeURIComponent(to).replace('%40', '@')}${query && `?${query}`}`;
};
