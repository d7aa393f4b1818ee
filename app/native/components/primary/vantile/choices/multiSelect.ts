export type MultiSelectOption = {key: string; name: string; value?: string; isChecked?: boolean};

/** Each category's option for all of its others. */
const catchAll: Record<string, {key: string; name: string; value: string} | undefined> = {
  kovantra_opinion: {key: 'all_opinions', name: 'All Opinions', value: 'all opinions'},
  plan: {key: 'all_plans', name: 'All Plans', value: 'all plans'},
  fund_category: {key: 'all_fund_categories', name: 'All Fund Categories', value: 'all fund categories'},
  fund_house: {key: 'all_fund_houses', name: 'All Fund Houses', value: 'all fund houses'},
  fund_option: {key: 'all_fund_opinions', name: 'All Fund Opinions', value: 'all fund opinions'},
  risk_level: {key: 'all_risk_levels', name: 'All Risk Levels', value: 'all risk levels'},
  sub_category: {key: 'all_sub_categories', name: 'All Sub Categories', value: 'all sub categories'},
  fund_size: {key: 'all_fund_sizes', name: 'All Fund Sizes', value: 'all fund sizes'},
};

/** The order on screen: the option for all, then what is checked, then the rest. */
export function selectArrange<Option extends MultiSelectOption>(
  categoryType: string | undefined,
  options: Option[],
): Option[] {
  const all = catchAll[categoryType ?? ''];
  if (!all) return options;
  const others = options.filter(({key}) => key !== all.key);
  return [
    ...options.filter(({key}) => key === all.key),
    ...others.filter(({isChecked}) => isChecked === true),
    ...others.filter(({isChecked}) => isChecked !== true),
  ];
}

/** Puts the option for all at the front of the given list, where it is missing. */
export function getInitialValue(categoryType: string | undefined, options: MultiSelectOption[]) {
  const all = catchAll[categoryType ?? ''];
  if (all && !options.some(({key}) => key === all.key)) options.unshift({...all, isChecked: false});
  return options;
}
