import {isValidElement, type ReactNode, type Ref, useRef, useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {OverRiddenBackButton} from '#/components/primary/vantile/buttons/OverRiddenBackButton';
import {KvHeader} from '#/components/primary/vantile/layout/KvHeader';
import {useDeviceInsets} from '#/components/primary/vantile/layout/useScreenInsets';
import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {
  KvSize15Weight440,
  KvSize20Weight600,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {SCROLL_EVENT_THRESHOLD} from '#/domain/accountConstants';
import {CAGR_PERIOD} from '#/domain/investConstants';
import {FundLogo} from '#/features/funds/components/FundLogo';
import type {FactsheetRequest} from '#/features/funds/factsheet';
import {schemeIdOf} from '#/features/funds/listing';
import type {FundRecord} from '#/features/funds/records';
import {useFocusTrap} from '#/platform/focusTrap';
import {useAppSelector} from '#/state/store';
import {useDelay} from '../hooks/useDelay';
import {useIsWatchlistOn} from '../hooks/useExperiment';
import {Bookmark} from '../watchlist/Bookmark';
import {addToWatchlist, isEntryOf, removeFromWatchlist} from '../watchlist/storedWatchlist';
import {useWatchlist} from '../watchlist/useWatchlist';
import {FundNavGraph} from './FundNavGraph';
import {FundPerformance} from './FundPerformance';
import {KovantraOpinion} from './KovantraOpinion';
import {useFactSheet} from './useFactSheet';

/** In points from the top. Once the page's title has scrolled above this, the header shows the name. */
const TITLE_LINE = 70;
const CLOSING_TIME = 300;
const FOOTER_HEIGHT = 84;

type Props = FactsheetRequest & {closeFactsheet: () => void; onLoaded: () => void};

/** Shows everything about a fund, with the caller's buttons at the bottom. */
export function FactSheet({options, closeFactsheet, onLoaded, ...key}: Props) {
  const showToast = useToast();
  function onMissing() {
    // Shown higher, because the screen below may have buttons at the bottom.
    showToast({message: 'Something went wrong!!', offset: FOOTER_HEIGHT});
    closeFactsheet();
  }
  const {fund, range, chooseRange} = useFactSheet(key, {onLoaded, onMissing});
  const isNavDataLoading = useAppSelector(state => state.factSheet.isNavDataLoading);
  const historicalNav = useAppSelector(state => state.factSheet.historicalNavV2);
  const categories = useAppSelector(state => state.factSheet.advisoryCatagoryOpinions);
  const advisoryOpinions = useAppSelector(state => state.factSheet.advisoryOpinions);
  const amcDetails = useAppSelector(state => state.factSheet.amcDetails);
  const delay = useDelay(CLOSING_TIME);
  if (!fund) return null;

  const close = () => delay.run(closeFactsheet);
  return (
    <Page fund={fund} footer={options?.footer?.(fund)} onBack={close}>
      <View style={a.bgWhite}>
        <KovantraOpinion factSheetData={fund} advisoryCategoryDetails={categories} />
        <FundNavGraph
          isLoading={isNavDataLoading}
          historicalNav={historicalNav}
          tabs={CAGR_PERIOD}
          currentIndex={range}
          onChange={chooseRange}
        />
      </View>
      <FundPerformance
        factSheetData={fund}
        advisoryOpinions={advisoryOpinions}
        amcDetails={amcDetails}
        closeFactsheet={close}
      />
    </Page>
  );
}

type PageProps = {fund: FundRecord; footer: ReactNode; onBack: () => void; children: ReactNode};

function Page({fund, footer, onBack, children}: PageProps) {
  const {top, bottom} = useDeviceInsets();
  const layer = useFocusTrap();
  const name = useRef<View>(null);
  const [hasTitle, setHasTitle] = useState(false);
  const isWatchlistOn = useIsWatchlistOn();
  const followName = () =>
    name.current?.measureInWindow((_x, y, _width, height) => setHasTitle(y + height <= TITLE_LINE));

  return (
    <View
      ref={layer}
      role="dialog"
      aria-modal
      aria-label={fund.name}
      tabIndex={-1}
      testID="factsheet"
      style={[styles.page, {paddingBottom: bottom}]}
    >
      <View style={[a.flexRowVerticalCenter, {paddingTop: top}]}>
        <KvHeader />
        <OverRiddenBackButton isCustomBackEnabled navigateToCustomBack={onBack} />
        <View style={a.flexOne}>
          {hasTitle && (
            <KvSize20Weight600 keepsSize textAlign="center" truncate={1}>
              {fund.name}
            </KvSize20Weight600>
          )}
        </View>
        <View style={styles.toggle}>{isWatchlistOn && <WatchlistToggle fund={fund} />}</View>
      </View>
      <ScrollView
        bounces={false}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={SCROLL_EVENT_THRESHOLD}
        onScroll={followName}
        onScrollEndDrag={followName}
      >
        <Heading fund={fund} nameRef={name} />
        {children}
      </ScrollView>
      {isValidElement(footer) && <View style={[a.px12, a.pt12]}>{footer}</View>}
    </View>
  );
}

function Heading({fund, nameRef}: {fund: FundRecord; nameRef: Ref<View>}) {
  const assetClass = fund.asset_class?.replace(/^./, first => first.toUpperCase());
  return (
    <View style={[a.bgWhite, a.flexRow, a.gap16, a.px20, a.pt8, a.pb20]}>
      <View style={[a.flexOne, a.gap8]}>
        <View ref={nameRef} accessible role="heading" collapsable={false}>
          <KvSize25Weight600 isParagraph>{fund.name}</KvSize25Weight600>
        </View>
        <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
          {[assetClass, fund.sub_asset_class].filter(Boolean).join(' • ')}
        </KvSize15Weight440>
      </View>
      <View style={styles.logo}>
        <FundLogo uri={fund.amc_icon} />
      </View>
    </View>
  );
}

function WatchlistToggle({fund}: {fund: FundRecord}) {
  const showToast = useToast();
  const id = schemeIdOf(fund);
  const isWatchlisted = useWatchlist().some(isEntryOf(id));
  function toggle() {
    if (isWatchlisted) removeFromWatchlist(id);
    else addToWatchlist(fund);
    showToast({
      message: isWatchlisted ? 'Removed from watchlist' : 'Added to watchlist',
      offset: FOOTER_HEIGHT,
    });
  }
  return id ? (
    <Bookmark testID="toggle-watchlist" isOn={isWatchlisted} onPress={toggle} style={a.pa20} />
  ) : null;
}

const styles = StyleSheet.create({
  page: {...StyleSheet.absoluteFill, backgroundColor: baseColors.bg, outlineStyle: 'solid', outlineWidth: 0},
  toggle: {width: 60},
  logo: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: baseColors.gray_100,
    borderRadius: 12,
  },
});
