import {numberIn} from '#/domain/amounts';
import type {SortBy} from '../slice';
import {
  SORT_BY_ALPHABETICAL,
  SORT_BY_CURRENT_VALUE,
  SORT_BY_INVESTED_AMOUNT,
  SORT_BY_XIRR,
  SORT_DIRECTION,
} from './constants';
import type {Holding} from './rows';

type Text = string | null | undefined;

const compareNumbers = (one: unknown, other: unknown, ascending: boolean) =>
  (numberIn(one) - numberIn(other)) * (ascending ? 1 : -1);

// Shared by all comparisons, because `localeCompare` would create a new one each time.
let collator: Intl.Collator | undefined;

function compareStrings(one: Text, other: Text, ascending: boolean) {
  collator ??= new Intl.Collator(undefined, {sensitivity: 'accent'});
  return collator.compare(one ?? '', other ?? '') * (ascending ? 1 : -1);
}

/** Sorts the funds as chosen. Equal funds keep their order, and so do all if nothing was chosen. */
export function getFilterSortHoldings<Row extends Holding>(rows: readonly Row[], {attribute, order}: SortBy) {
  const ascending = order === SORT_DIRECTION.asc;
  switch (attribute) {
    case SORT_BY_ALPHABETICAL:
      return [...rows].sort((one, other) => compareStrings(one[attribute], other[attribute], ascending));
    case SORT_BY_XIRR:
    case SORT_BY_CURRENT_VALUE:
    case SORT_BY_INVESTED_AMOUNT:
      return [...rows].sort((one, other) => compareNumbers(one[attribute], other[attribute], ascending));
    default:
      return rows;
  }
}
