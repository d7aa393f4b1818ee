/** On iOS the payment pages' messages arrive URI-encoded twice. Any other text is left alone, with its per cent signs. */
export function decodePageMessage(text: string) {
  if (!/^%257B/i.test(text)) return text;
  try {
    return decodeURIComponent(decodeURIComponent(text));
  } catch {
    return text;
  }
}
