import {StyleSheet, View} from 'react-native';
import {ArrowUp} from '#/components/icons/ArrowUp';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {
  KvSize15Weight520,
  KvSize16Weight460,
  KvSize18Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {FilterGroups, type FilterSelection} from '#/features/fund-research/catalogue/FilterGroups';
import {useOnFocus, useOnMount} from '#/state/hooks';
import {dispatch, useAppSelector} from '#/state/store';
import {filterSortActions} from '../slice';
import {FILTER_FUNCTIONALITY_TYPE, SORT_DIRECTION, SORT_FUNCTIONALITY_TYPE, SORT_OPTIONS} from './constants';
import {chooseSort, closeSheet, hideFundSize, onApplyClick, onResetClick} from './sheetActions';

/** The sheet for filtering and sorting funds. Each choice is stored at once, so the list behind it changes immediately. */
export function FundFilterSort() {
  const isOpen = useAppSelector(state => state.filterSortReducer.isModalOpen);
  const mode = useAppSelector(state => state.filterSortReducer.functionalityType);
  const isFilter = mode === FILTER_FUNCTIONALITY_TYPE;
  useOnMount(hideFundSize);
  // All lists of funds share this sheet's state, so close it on leaving, or the next list would open it.
  useOnFocus(() => closeSheet);
  return (
    <KvBottomSheet
      open={isOpen}
      onDismiss={closeSheet}
      label={isFilter ? 'Filters' : 'Sort By'}
      testID="bottom-sheet-fund-modal"
      hideIndicator
      hideIndicatorAndOuterPadding
      header={<Header isFilter={isFilter} />}
    >
      {mode !== SORT_FUNCTIONALITY_TYPE && <FundFilterDashboard />}
      {!isFilter && <FundSortDashboard />}
    </KvBottomSheet>
  );
}

function Header({isFilter}: {isFilter: boolean}) {
  const count = useAppSelector(state => state.filterSortReducer.totalFilterCount);
  return (
    <View style={styles.header}>
      <KvPressable role="button" testID="button-reset-fund" style={styles.button} onPress={onResetClick}>
        <KvSize15Weight520>Reset</KvSize15Weight520>
      </KvPressable>
      <View testID="filter-count-text">
        <KvSize18Weight600>{isFilter ? `${count} Filters` : 'Sort By'}</KvSize18Weight600>
      </View>
      <KvPressable role="button" testID="button-fund-apply" style={styles.button} onPress={onApplyClick}>
        <KvSize15Weight520 color={TypographyColors.primary}>Apply</KvSize15Weight520>
      </KvPressable>
    </View>
  );
}

const setFilters = (selection: FilterSelection) => dispatch(filterSortActions.setFilters(selection));

function FundFilterDashboard() {
  const filters = useAppSelector(state => state.filterSortReducer.fundFilters);
  return <FilterGroups filters={filters} onChange={setFilters} />;
}

function FundSortDashboard() {
  const {attribute, order} = useAppSelector(state => state.filterSortReducer.sortBy);
  const isAscending = order === SORT_DIRECTION.asc;
  const direction = isAscending ? SORT_DIRECTION.ascending : SORT_DIRECTION.descending;
  return (
    <View testID="fund-sort-dashboard" style={[a.mx12, a.mt16, a.br16, a.bgWhite]}>
      {SORT_OPTIONS.map(({label, value}, place) => (
        <View key={value}>
          {place > 0 && <View style={a.divider} />}
          <KvPressable
            role="button"
            aria-label={value === attribute ? `${label}, ${direction}` : label}
            testID={`sort-option-${value}`}
            style={styles.option}
            onPress={() => chooseSort(value)}
          >
            <KvSize16Weight460 color={TypographyColors.bold}>{label}</KvSize16Weight460>
            {value === attribute && (
              <View style={!isAscending && styles.turned}>
                <ArrowUp width={16} height={16} stroke={baseColors.blue_600} />
              </View>
            )}
          </KvPressable>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 12,
    borderBottomWidth: 1,
    borderBottomColor: baseColors.gray_200,
  },
  button: {paddingHorizontal: 16, paddingVertical: 14, borderRadius: 10, backgroundColor: baseColors.white},
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 52,
    paddingHorizontal: 16,
  },
  turned: {transform: [{rotate: '180deg'}]},
});
