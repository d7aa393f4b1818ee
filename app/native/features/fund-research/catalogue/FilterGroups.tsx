import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvSelect} from '#/components/primary/vantile/pickers/KvSelect';
import type {FilterGroup, FilterKey, FundFilters} from '#/features/funds/filters';
import {ListHeading} from '../components/ListHeading';

const OPTIONS_AT_FIRST = 7;

export type FilterSelection = {filterCategory: FilterKey; selected: string[]};

type Changes = {onChange: (selection: FilterSelection) => void};

/** The options of all filters that aren't hidden. */
export const FilterGroups = ({filters, onChange}: Changes & {filters: FundFilters}) => (
  <View style={[a.px12, a.pt8, a.gap24]}>
    {Object.values(filters).map(
      group => !group.isHidden && <Group key={group.key} group={group} onChange={onChange} />,
    )}
  </View>
);

function Group({group, onChange}: Changes & {group: FilterGroup}) {
  return (
    <View>
      <ListHeading>{group.name}</ListHeading>
      <KvSelect
        testID="select-fund"
        options={group.filterOptions}
        selected={group.selectedFilters}
        isMultiple={group.isMultiple}
        allOptionLabel={group.allOptionsText}
        maxOptionsCount={OPTIONS_AT_FIRST}
        onChange={selected => onChange({filterCategory: group.key, selected})}
      />
    </View>
  );
}
