type Titled = {title: string};

export const getfilteredData = <Option extends Titled>(query: string, options: Option[]) =>
  options.filter(({title}) => title.toLowerCase().includes(query.toLowerCase()));

export function sortList(a: Titled, b: Titled) {
  const [one, other] = [a.title.toUpperCase(), b.title.toUpperCase()];
  return Number(one > other) - Number(one < other);
}
