import {dropEmptyRows} from '#/services/emptyRows';
import type {GraphAnswer} from './udsRecords';

/** The code of a class that may be written in words: "large & mid cap" is LARGE_AND_MID_CAP. */
export const classCode = (words: string) =>
  words
    .trim()
    .toUpperCase()
    .replaceAll('&', ' AND ')
    .replace(/[^A-Z\d]+/g, '_');

type Row = {sub_asset_class?: string | null};

/** The service writes a fund's category now as a code, now in words. From here on it is the code. */
export function levelCategories(answer: GraphAnswer | null) {
  const user = answer?.data?.user;
  const financial = user && 'financial' in user ? user.financial : undefined;
  // The client has seen a long answer only as a text.
  dropEmptyRows(financial, 2);
  for (const rows of Object.values(financial?.investments ?? {}))
    for (const row of (Array.isArray(rows) ? rows : []) as Row[]) {
      const code = classCode(row.sub_asset_class ?? '');
      if (code !== (row.sub_asset_class ?? '')) row.sub_asset_class = code;
    }
}
