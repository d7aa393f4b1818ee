export const SORT_BY_INVESTED_AMOUNT = 'cost_value';
export const SORT_BY_CURRENT_VALUE = 'current_value';
export const SORT_BY_XIRR = 'xirr';
export const SORT_BY_ALPHABETICAL = 'instrument_name';

export const SORT_OPTIONS = [
  {label: 'Invested Amount', value: SORT_BY_INVESTED_AMOUNT},
  {label: 'Current Value', value: SORT_BY_CURRENT_VALUE},
  {label: 'Returns', value: SORT_BY_XIRR},
  {label: 'Alphabetical', value: SORT_BY_ALPHABETICAL},
];

export const SORT_DIRECTION = {ascending: 'Ascending', descending: 'Descending', asc: 'asc', desc: 'desc'};

export const FILTER_FUNCTIONALITY_TYPE = 'filter';
export const SORT_FUNCTIONALITY_TYPE = 'sort';

export const FILTER_APPLIED_EVENT_NAME = 'Filter Applied';
export const SORT_APPLIED_EVENT_NAME = 'Sorting Applied';
export const FILTERS_CLEARED_EVENT_NAME = 'Filters Cleared';
export const SORTING_CLEARED_EVENT_NAME = 'Sorting Cleared';
