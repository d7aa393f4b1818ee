import {useEffect, useRef} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {BinocularIconSmall} from '#/components/icons/BinocularIconSmall';
import {Lock} from '#/components/icons/Lock';
import {New} from '#/components/icons/New';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {
  KvSize14Weight440,
  KvSize15Weight440,
  KvSize15Weight460,
  KvSize16Weight520,
  KvSize18Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useIsWatchlistOn} from '#/features/fund-research/hooks/useExperiment';
import {useFundInvest} from '#/features/fund-research/hooks/useFundInvest';
import {ChangeSinceAdded} from '#/features/fund-research/watchlist/ChangeSinceAdded';
import type {WatchlistEntry} from '#/features/fund-research/watchlist/storedWatchlist';
import {useWatchedFunds} from '#/features/fund-research/watchlist/useWatchlist';
import {FundLogo} from '#/features/funds/components/FundLogo';
import type {FundRecord} from '#/features/funds/records';
import {useStackNavigation} from '#/state/hooks';

const MOST_CARDS = 3;

/** The first funds of the watchlist, or an invitation to fill it. */
export function WatchlistSection() {
  const navigation = useStackNavigation();
  const {entries, funds} = useWatchedFunds();
  const {navigateToFactsheet, investSheet} = useFundInvest('watchlist');
  const isOn = useIsWatchlistOn();
  if (!isOn) return null;

  const openWatchlist = () => navigation.navigate('watchlist_screen');
  return (
    <View testID="home-watchlist">
      <View accessible role="heading" style={[a.flexRowVerticalCenter, a.gap8, a.px8, a.pb16]}>
        <KvSize18Weight600 color={TypographyColors.bold}>Watchlist</KvSize18Weight600>
        {entries.length === 0 && <New />}
      </View>
      {entries.length === 0 ? (
        <Pitch onPress={openWatchlist} />
      ) : (
        <>
          <Cards entries={entries} funds={funds} open={fundCode => navigateToFactsheet({fundCode})} />
          <KvButton variant="tertiaryWhite" additionalStyles={a.mt12} onPress={openWatchlist}>
            See All Funds
          </KvButton>
        </>
      )}
      {investSheet}
    </View>
  );
}

const Pitch = ({onPress}: {onPress: () => void}) => (
  <View style={[a.cardRadius, a.alignItemsCenter, a.gap12, a.pa24, styles.pitch]}>
    <BinocularIconSmall />
    <KvSize16Weight520 color={TypographyColors.high_contrast}>Keep an eye on funds</KvSize16Weight520>
    <KvSize15Weight440 color={TypographyColors.weak} textAlign="center" isParagraph>
      Monitor the performance of funds you’re interest in with watchlist.
    </KvSize15Weight440>
    <KvButton variant="darkGray" prefixIcon={<Lock />} additionalStyles={styles.unlock} onPress={onPress}>
      Unlock Watchlist
    </KvButton>
  </View>
);

type CardsProps = {entries: WatchlistEntry[]; funds: FundRecord[]; open: (fundCode: string | number) => void};

function Cards({entries, funds, open}: CardsProps) {
  const row = useRef<ScrollView>(null);
  useEffect(() => {
    if (entries.length > 1) row.current?.scrollTo({x: 0, animated: true});
  }, [entries]);

  const cards = entries.slice(0, MOST_CARDS).map(entry => (
    <KvPressable
      key={entry.fund_id}
      role="button"
      style={[a.bgWhite, a.cardRadius, a.pa16, a.gap12, entries.length > 1 && styles.card]}
      onPress={() => open(entry.fund_id)}
    >
      <View style={[a.flexRowVerticalCenter, a.justifyContentSpaceBetween]}>
        <FundLogo uri={entry.amc_image || entry.amc_icon} />
        <View style={[a.alignItemsEnd, a.gap4]}>
          <ChangeSinceAdded entry={entry} funds={funds} />
          <KvSize14Weight440 color={TypographyColors.low_contrast}>change</KvSize14Weight440>
        </View>
      </View>
      <KvSize15Weight460 color={TypographyColors.bold} isParagraph>
        {entry.name}
      </KvSize15Weight460>
    </KvPressable>
  ));
  if (entries.length === 1) return cards;
  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={a.mxn12}
      contentContainerStyle={[a.px12, a.gap12]}
    >
      {cards}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  pitch: {backgroundColor: baseColors.white_700},
  unlock: {width: 240, marginTop: 8},
  card: {width: 220},
});
