/**
 * Values that pass through the `known` ones, given by their places. What lies between two of them grows evenly, but for the
 * places that fall: each lies lower than the one before by the same small part.
 */
export function valuesThrough(
  known: [place: number, value: number][],
  falls: (place: number) => boolean,
  depth: number,
) {
  return known.flatMap(([end, last], index) => {
    const [start, first] = known[index - 1] ?? [end, last];
    const places = Array.from({length: Math.max(0, end - start - 1)}, (_, step) => start + step + 1);
    const fallen = places.filter(falls).length;
    const rise = (last / first / (1 - depth) ** fallen) ** (1 / (end - start - fallen));
    let value = first;
    const between = places.map(place => {
      value *= falls(place) ? 1 - depth : rise;
      return value;
    });
    return [...between, last];
  });
}
