import {useState} from 'react';
import {View} from 'react-native';
import {FilterIcon} from '#/components/icons/FilterIcon';
import {SortIcon} from '#/components/icons/SortIcon';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvTagLightV2} from '#/components/primary/vantile/choices/KvTagLightV2';
import {KvSearchEmptyState} from '#/components/primary/vantile/inputs/KvSearchEmptyState';
import {KvSize16Weight520, TypographyColors} from '#/components/primary/vantile/typography';
import {changeUndescoreToWord} from '#/domain/utilities';
import {INSTRUMENT_PRODUCT_GROUP, MUTUAL_FUND_TYPE} from '#/features/portfolio/wealth/aggregationKeys';
import {dispatch, useAppSelector} from '#/state/store';
import {filterSortActions} from '../slice';
import {FILTER_FUNCTIONALITY_TYPE, SORT_FUNCTIONALITY_TYPE, SORT_OPTIONS} from './constants';
import {FundFilterSort} from './FundFilterSort';
import {useHasActiveFilters} from './useProductHoldings';

type Props = {
  /** The number of rows that match the filters; undefined while it isn't known. */
  count: number | undefined;
  productGroup: string;
  mutualFundType: string;
  kovantraInvestment: number;
  externalInvestment: number;
};

/** Shown above a list of holdings: their number, and for funds the buttons to filter and sort. */
export function HoldingsHeader({
  count,
  productGroup,
  mutualFundType,
  kovantraInvestment,
  externalInvestment,
}: Props) {
  const label = useAppSelector(state => state.uds.generalLabels.product_group?.[productGroup]);
  const isFiltered = useHasActiveFilters(productGroup);
  const isSorted = useAppSelector(state =>
    SORT_OPTIONS.some(({value}) => value === state.filterSortReducer.sortBy.attribute),
  );
  const [hasSheet, setHasSheet] = useState(false);

  function handleTagClick(type: string) {
    dispatch(filterSortActions.setFunctionalityType(type));
    setHasSheet(true);
    dispatch(filterSortActions.setIsModalOpen(true));
  }

  const isTabEmpty = !(mutualFundType === MUTUAL_FUND_TYPE.EXTERNAL
    ? externalInvestment
    : kovantraInvestment);
  const isShown = !isTabEmpty && (!!count || isFiltered);
  const hasTags = productGroup === INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS && ((count ?? 0) > 1 || isFiltered);
  return (
    <>
      {isShown && (
        <View style={[a.gap12, a.pb12]}>
          <View accessible role="heading" style={a.px4}>
            <KvSize16Weight520 color={TypographyColors.weak}>
              {` ${count ?? ''} ${label ?? changeUndescoreToWord(productGroup)}`}
            </KvSize16Weight520>
          </View>
          {hasTags && (
            <View style={[a.flexRow, a.gap8]}>
              <Tag
                label="Filter"
                Icon={FilterIcon}
                isOn={isFiltered}
                onPress={() => handleTagClick(FILTER_FUNCTIONALITY_TYPE)}
              />
              <Tag
                label="Sort"
                Icon={SortIcon}
                isOn={isSorted}
                onPress={() => handleTagClick(SORT_FUNCTIONALITY_TYPE)}
              />
            </View>
          )}
          {count === 0 && (
            <View style={a.pa24}>
              <KvSearchEmptyState
                icon={imageAssets.notFoundNoBackground}
                label="Oops, we didn't find a match for that!"
                subLabel="You have no investments that match your selected filters."
              />
            </View>
          )}
        </View>
      )}
      {hasSheet && <FundFilterSort />}
    </>
  );
}

type TagProps = {label: string; Icon: typeof FilterIcon; isOn: boolean; onPress: () => void};

const Tag = ({label, Icon, isOn, onPress}: TagProps) => (
  <KvTagLightV2
    label={label}
    prefixIcon={<Icon width={14} height={14} />}
    prefixIconToggle={<Icon width={14} height={14} stroke={baseColors.white} />}
    isSelected={isOn}
    changeBgOnClick={isOn}
    onPress={onPress}
  />
);
