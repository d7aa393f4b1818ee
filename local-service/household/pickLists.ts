import {pickListMock} from '#/mocks/registration';

type Item = {code: string; label: string};
type List = {kind: string; items: Item[]};

const known: List[] = pickListMock.data.items;

const list = (kind: string, ...labels: string[]): List => ({
  kind,
  items: labels.map(label => ({code: label.toLowerCase().replaceAll(' ', '_'), label})),
});

const FIRST = ['India', 'United States', 'United Arab Emirates', 'United Kingdom', 'Singapore'];
const placeOf = ({label}: Item) => {
  const place = FIRST.findIndex(name => label.startsWith(name) && !label.includes('Minor'));
  return place === -1 ? FIRST.length + Number(label === 'Others') : place;
};
/** The forms show only the first few entries and "Others", so the most common ones go first. */
const inOrder = (items: Item[]) => [...items].sort((a, b) => placeOf(a) - placeOf(b));

const relatives = known.find(({kind}) => kind === 'nominee_relationship')?.items ?? [];

/** What the forms of the registration let people choose from. */
export const pickLists: List[] = [
  ...known.map(({kind, items}) => ({kind, items: inOrder(items)})),
  list('gender', 'Male', 'Female', 'Transgender'),
  {kind: 'primary_member_relationship', items: relatives},
  list('guardian_relationship', 'Mother', 'Father', 'Legal Guardian'),
];
