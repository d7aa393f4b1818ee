import type {AdvisoryLayout} from '../records';

/** The layout's widgets. The same name may come several times, so its key is the name with a number. */
export function entriesOf({widgets}: Partial<AdvisoryLayout>) {
  const counts = new Map<string, number>();
  return (widgets ?? []).flatMap(entry => {
    const name = entry?.widget;
    if (typeof name !== 'string') return [];
    const count = (counts.get(name) ?? 0) + 1;
    counts.set(name, count);
    return [{key: `${name} ${count}`, name, props: entry.props}];
  });
}
