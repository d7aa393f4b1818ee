import {ScrollView, View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvTag} from '#/components/primary/vantile/choices/KvTag';
import {type FilterGroup, getSelectedOptionForHeader, hasSelection} from '#/features/funds/filters';
import {useAppSelector} from '#/state/store';

function tagText({name, selectedFilters, filterOptions, allOptionsText}: FilterGroup) {
  if (allOptionsText && selectedFilters.length === filterOptions.length) return allOptionsText;
  return selectedFilters.length > 1 ? `${selectedFilters.length} ${name}` : (selectedFilters[0] ?? name);
}

/** A tag for the plan to invest in, then one for each filter. Pressing any filter's tag opens all filters. */
export function FilterTags({planName, onPress}: {planName?: string; onPress: () => void}) {
  const filters = useAppSelector(state => state.diyReducer.fundFilters);
  return (
    <View style={a.mb12}>
      <ScrollView
        // Active filters move to the front, so scroll back there whenever their number changes.
        key={Object.values(filters).filter(hasSelection).length}
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[a.px12, a.gap8]}
      >
        {planName ? (
          <KvTag variant="kovantraLight" disabled>
            {planName}
          </KvTag>
        ) : null}
        {getSelectedOptionForHeader(filters)
          .filter(({isHidden}) => !isHidden)
          .map(group => (
            <KvTag
              key={group.key}
              variant="light"
              testID="tag-open-fund-modal"
              isSingleSelect
              isSelected={hasSelection(group)}
              onPress={onPress}
            >
              {tagText(group)}
            </KvTag>
          ))}
      </ScrollView>
    </View>
  );
}
