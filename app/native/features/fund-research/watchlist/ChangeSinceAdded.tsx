import {KvSize15Weight520, TypographyColors} from '#/components/primary/vantile/typography';
import type {FundRecord} from '#/features/funds/records';
import {changeSinceAdded, type WatchlistEntry} from './storedWatchlist';

const {gain, loss, weak} = TypographyColors;

/** How much a fund's price has changed since it was added to the watchlist. */
export function ChangeSinceAdded({entry, funds}: {entry: WatchlistEntry; funds: readonly FundRecord[]}) {
  // Today's prices haven't loaded, which must not read as "no change".
  if (!funds.length) return <KvSize15Weight520 color={weak}>–</KvSize15Weight520>;
  const change = changeSinceAdded(entry, funds);
  return (
    <KvSize15Weight520 color={change > 0 ? gain : change < 0 ? loss : weak}>
      {`${change >= 0 ? '+' : ''}${change.toFixed(2)}%`}
    </KvSize15Weight520>
  );
}
