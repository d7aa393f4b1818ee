import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvMultiSelectCard} from '#/components/primary/vantile/choices/KvMultiSelectCard';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {
  KvSize15Weight520,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {WITHDRAW_INTENT_TYPE} from '#/domain/accountConstants';
import {useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {MF_WITHDRAW_FILTERS} from '../constants';
import {getTagDisabledStatus} from '../filters';
import type {WithdrawFilters} from '../records';
import {applyFilter, choosing, resetFilters} from './moves';

type Props = {openModal: boolean; setOpenModal: (isOpen: boolean) => void; onChange: () => void};

export function FundFilterDashboard({openModal, setOpenModal, onChange}: Props) {
  const stored = useAppSelector(state => state.withdrawMf.fundFilters);
  const cart = useAppSelector(state => state.withdrawMf.customiseWithdrawFundSplit);
  const isWithdrawal = useAppSelector(state => state.withdrawMf.intent === WITHDRAW_INTENT_TYPE.WITHDRAW);
  const [changes, setChanges] = useState<Partial<WithdrawFilters>>({});
  const filterSelection: WithdrawFilters = {...MF_WITHDRAW_FILTERS, ...stored, ...changes};
  const {plan, gains} = filterSelection;
  const filterCount = Object.values(stored).filter(({selectedFilter}) => selectedFilter).length;

  function close() {
    setOpenModal(false);
    setChanges({});
  }
  function reset() {
    resetFilters();
    onChange();
    close();
  }
  const [apply] = useOnePress(async isCurrent => {
    const isApplied = await applyFilter(filterSelection);
    if (isApplied && isCurrent()) onChange();
    close();
  });

  return (
    <KvBottomSheet
      open={openModal}
      onDismiss={close}
      hideIndicator
      label="Filters"
      header={
        <View style={[a.flexRowVerticalCenter, a.justifyContentSpaceBetween, a.px8, a.pb8]}>
          <HeaderAction
            label="Reset"
            testID="button-reset-filter"
            color={TypographyColors.base}
            onPress={reset}
          />
          <KvSize16Weight520>{`${filterCount} Filters`}</KvSize16Weight520>
          <HeaderAction
            label="Apply"
            testID="button-apply-filter"
            color={TypographyColors.primary}
            onPress={apply}
          />
        </View>
      }
    >
      <Category
        category={plan}
        disabled={getTagDisabledStatus(plan.key, cart, !isWithdrawal)}
        onChoose={chosen => setChanges({...changes, plan: chosen})}
      />
      <Category category={gains} onChoose={chosen => setChanges({...changes, gains: chosen})} />
    </KvBottomSheet>
  );
}

type ActionProps = {label: string; testID: string; color: string; onPress: () => void};

const HeaderAction = ({label, testID, color, onPress}: ActionProps) => (
  <KvPressable role="button" testID={testID} onPress={() => onPress()} style={a.pa12}>
    <KvSize16Weight520 color={color}>{label}</KvSize16Weight520>
  </KvPressable>
);

type CategoryProps<Kind> = {category: Kind; disabled?: boolean; onChoose: (category: Kind) => void};

function Category<Kind extends WithdrawFilters[keyof WithdrawFilters]>({
  category,
  disabled,
  onChoose,
}: CategoryProps<Kind>) {
  const options = category.filterOptions.map(option => ({...option, name: option.title ?? ''}));
  return (
    <View style={[a.px12, a.mt12, a.mb8]}>
      <View accessible role="heading" style={[a.px8, a.mb12]}>
        <KvSize15Weight520 color={TypographyColors.base}>{category.name}</KvSize15Weight520>
      </View>
      <KvMultiSelectCard
        multiData={options}
        disabled={disabled}
        clickCard={(_options, _category, pressed) => onChoose(choosing(category, pressed))}
      />
    </View>
  );
}
