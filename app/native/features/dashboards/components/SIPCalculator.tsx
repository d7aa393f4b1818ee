/** What a monthly investment grows to. */
export function SIPCalculator() {
  return null;
}
