import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {
  KvSize16Weight520,
  KvSize18Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {diyActions} from '#/features/funds/diySlice';
import {dispatch, useAppSelector} from '#/state/store';
import {FilterGroups, type FilterSelection} from './FilterGroups';

type Actions = {onReset: () => void; onApply: () => void};

/** All filters of the catalogue. Each tick is stored at once. */
export const FilterSheet = ({
  open,
  onDismiss,
  ...actions
}: Actions & {open: boolean; onDismiss: () => void}) => (
  <KvBottomSheet
    open={open}
    onDismiss={onDismiss}
    label="Filters"
    testID="bottom-sheet-fund-modal"
    hideIndicator
    hideIndicatorAndOuterPadding
    header={<Header {...actions} />}
  >
    <FundFilterDashboard />
  </KvBottomSheet>
);

function Header({onReset, onApply}: Actions) {
  const count = useAppSelector(state => state.diyReducer.totalFilterCount);
  return (
    <View style={[a.flexRowVerticalCenter, a.justifyContentSpaceBetween]}>
      <KvPressable role="button" testID="button-reset-fund" style={a.pa20} onPress={onReset}>
        <KvSize16Weight520 color={TypographyColors.weak}>Reset</KvSize16Weight520>
      </KvPressable>
      <KvSize18Weight600>{`${count} Filters`}</KvSize18Weight600>
      <KvPressable role="button" testID="button-fund-apply" style={a.pa20} onPress={onApply}>
        <KvSize16Weight520 color={TypographyColors.primary}>Apply</KvSize16Weight520>
      </KvPressable>
    </View>
  );
}

function FundFilterDashboard() {
  const filters = useAppSelector(state => state.diyReducer.fundFilters);
  return <FilterGroups filters={filters} onChange={setFilters} />;
}

const setFilters = (selection: FilterSelection) => dispatch(diyActions.setFilters(selection));
