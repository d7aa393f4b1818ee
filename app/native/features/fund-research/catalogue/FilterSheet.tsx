import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvSelect} from '#/components/primary/vantile/pickers/KvSelect';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {
  KvSize16Weight520,
  KvSize18Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {dispatch, useAppSelector} from '#/state/store';
import {ListHeading} from '../components/ListHeading';
import {diyActions} from '../diySlice';
import type {FilterGroup} from './filters';

const OPTIONS_AT_FIRST = 7;

type Actions = {onReset: () => void; onApply: () => void};

/** Every filter of the catalogue. A tick is stored at once. */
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
  return (
    <View style={[a.px12, a.pt8, a.gap24]}>
      {Object.values(filters).map(group => !group.isHidden && <Group key={group.key} group={group} />)}
    </View>
  );
}

function Group({group}: {group: FilterGroup}) {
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
        onChange={selected => dispatch(diyActions.setFilters({filterCategory: group.key, selected}))}
      />
    </View>
  );
}
