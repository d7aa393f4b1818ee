import {useIsFocused} from '@react-navigation/native';
import {type ReactNode, useEffect, useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {FailedLoad} from '#/components/FailedLoad';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvTag} from '#/components/primary/vantile/choices/KvTag';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {
  KvSize14Weight440,
  KvSize15Weight460,
  KvSize18Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {Skeleton} from '#/components/Skeleton';
import {RETURN_3Y_CAGR} from '#/domain/investConstants';
import {FundLogo} from '#/features/funds/components/FundLogo';
import {getFilteredFundList} from '#/features/funds/diySlice';
import {FILTERS} from '#/features/funds/filters';
import {createAttributePayload} from '#/features/funds/payloads';
import type {FundRecord} from '#/features/funds/records';
import {quietly} from '#/services/quietly';
import {dispatch, useAppSelector} from '#/state/store';
import {useFundInvest} from '../hooks/useFundInvest';
import {useOpenCatalogue} from '../hooks/useOpenCatalogue';
import {FundReturnCard, ReturnText} from './FundReturnCard';

const THEMES = {
  'Kovantra Recommended': createAttributePayload(FILTERS.FUND_RECOMMENDATION_RATING, [5]),
  'Top Ranked': createAttributePayload(FILTERS.FUND_RECOMMENDATION_RATING, [4]),
  'Low Risk': createAttributePayload(FILTERS.RISK_LEVEL, ['Low']),
  'Gold Investments': createAttributePayload(FILTERS.SUB_ASSET_CLASS, ['Gold']),
};
type Theme = keyof typeof THEMES;

const PLACES = [0, 1, 2, 3];

/** Resolves with the theme if its funds couldn't be loaded. */
async function loadTheme(theme: Theme) {
  const answer = await quietly(() =>
    dispatch(
      getFilteredFundList({
        includes: ['amc_icon', 'name', 'return_3year', 'fund_id'],
        sortBy: [{attribute: 'return_3year', order: 'desc'}],
        filters: [THEMES[theme]],
        itemsPerPage: PLACES.length,
      }),
    ),
  );
  return getFilteredFundList.fulfilled.match(answer) ? undefined : theme;
}

const HEADING = (
  <View accessible role="heading" style={[a.px8, a.pb16]}>
    <KvSize18Weight600>Explore mutual funds</KvSize18Weight600>
  </View>
);

type Props = {
  /** "primary" is a list, "secondary" a row that scrolls sideways. */
  variant?: 'primary' | 'secondary';
  logClickEvent?: () => void;
  hideSeeMore?: boolean;
  header?: ReactNode;
};

/** Suggests funds by theme. */
export function ExploreMutualFundsSection({
  variant = 'primary',
  logClickEvent,
  hideSeeMore,
  header = HEADING,
}: Props) {
  const [theme, setTheme] = useState<Theme>('Kovantra Recommended');
  const [failed, setFailed] = useState<Theme>();
  const funds = useAppSelector(state => state.diyReducer.filteredfundList);
  const isLoading = useAppSelector(state => state.diyReducer.isFilteredFundListLoading);
  const {navigateToFactsheet, investSheet} = useFundInvest('explore');
  const openCatalogue = useOpenCatalogue();
  const isFocused = useIsFocused();

  useEffect(() => {
    if (isFocused) loadTheme(theme).then(setFailed);
  }, [isFocused, theme]);

  function open({fund_id}: FundRecord) {
    logClickEvent?.();
    navigateToFactsheet({fundId: fund_id});
  }

  const isStrip = variant === 'secondary';
  const [Card, Placeholder] = isStrip ? [Tile, TilePlaceholder] : [Row, RowPlaceholder];
  const cards = isLoading
    ? PLACES.map(place => <Placeholder key={place} />)
    : funds.map(({_source: fund}) => <Card key={fund.fund_id} fund={fund} onPress={() => open(fund)} />);

  return (
    <View testID="explore-funds">
      {header || null}
      <View style={a.gap12}>
        <Strip gap={8}>
          {(Object.keys(THEMES) as Theme[]).map(name => (
            <KvTag
              key={name}
              variant="kovantraLight"
              isSingleSelect
              isSelected={name === theme}
              onPress={() => setTheme(name)}
            >
              {name}
            </KvTag>
          ))}
        </Strip>
        {failed === theme && !isLoading ? (
          <FailedLoad what="these funds" onRetry={() => loadTheme(theme).then(setFailed)} />
        ) : isStrip ? (
          <Strip gap={12}>{cards}</Strip>
        ) : (
          cards
        )}
        {!hideSeeMore &&
          (isLoading ? (
            <View style={styles.buttonPlace}>
              <Skeleton height={16} width={130} />
            </View>
          ) : (
            <KvButton variant="tertiaryWhite" onPress={openCatalogue}>
              See More Funds
            </KvButton>
          ))}
      </View>
      {investSheet}
    </View>
  );
}

/** Extends to both edges of a page with the usual margins. */
const Strip = ({gap, children}: {gap: number; children: ReactNode}) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    style={a.mxn12}
    contentContainerStyle={[a.px12, {gap}]}
  >
    {children}
  </ScrollView>
);

type CardProps = {fund: FundRecord; onPress: () => void};

const Row = ({fund, onPress}: CardProps) => (
  <FundReturnCard
    fund={fund}
    logoSize={36}
    shown={{label: RETURN_3Y_CAGR, percent: fund.return_3year ?? 0}}
    onCardPress={onPress}
  />
);

const Tile = ({fund, onPress}: CardProps) => (
  <KvPressable role="button" style={[a.bgWhite, a.cardRadius, styles.tile]} onPress={onPress}>
    <View style={[a.alignSelfStart, a.pa4, a.br8, a.borderGray100]}>
      <FundLogo uri={fund.amc_icon} />
    </View>
    <View style={a.flexGrowOne}>
      <KvSize15Weight460 color={TypographyColors.bold} truncate={2} isParagraph>
        {fund.name}
      </KvSize15Weight460>
    </View>
    <KvDividerHorizontal />
    <View style={[a.flexRowVerticalCenter, a.justifyContentSpaceBetween]}>
      <KvSize14Weight440 color={TypographyColors.weak}>{RETURN_3Y_CAGR}</KvSize14Weight440>
      <ReturnText percent={fund.return_3year ?? 0} />
    </View>
  </KvPressable>
);

const RowPlaceholder = () => (
  <View style={[a.bgWhite, a.cardRadius, a.flexRowVerticalCenter, a.gap12, a.pa12]}>
    <Skeleton height={40} width={40} radius={8} />
    <View style={[a.flexOne, a.gap8]}>
      <Skeleton height={12} />
      <Skeleton height={12} width="60%" />
    </View>
    <View style={a.gap8}>
      <Skeleton height={12} width={56} />
      <Skeleton height={12} width={56} />
    </View>
  </View>
);

const TilePlaceholder = () => (
  <View style={[a.bgWhite, a.cardRadius, styles.tile]}>
    <Skeleton height={46} width={46} radius={8} />
    <View style={a.flexGrowOne}>
      <Skeleton height={16} />
    </View>
    <Skeleton height={16} />
  </View>
);

const styles = StyleSheet.create({
  tile: {width: 220, minHeight: 174, padding: 16, gap: 12},
  buttonPlace: {height: 44, alignItems: 'center', justifyContent: 'center'},
});
