/**
 * Takes the empty rows out of an answer's lists: a single `null` among the records would break each screen that reads them.
 * Lists of figures keep theirs, as a chart's gaps. `depth` is how far down to look.
 */
export function dropEmptyRows(value: unknown, depth = Number.POSITIVE_INFINITY) {
  if (typeof value !== 'object' || !value) return;
  if (Array.isArray(value) && value.includes(null) && value.every(row => typeof row === 'object')) {
    const rows = value.filter(Boolean);
    value.length = 0;
    for (const row of rows) value.push(row);
  }
  if (depth > 0) for (const part of Object.values(value)) dropEmptyRows(part, depth - 1);
}
