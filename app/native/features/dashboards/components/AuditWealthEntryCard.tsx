type Props = {
  /** A teaser for who holds no mutual funds yet. */
  isZeroState?: boolean;
};

/** The way into the portfolio audit. */
export function AuditWealthEntryCard(_: Props) {
  return null;
}
