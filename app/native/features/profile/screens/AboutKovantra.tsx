import {useHeaderHeight} from '@react-navigation/elements';
import {useRef} from 'react';
import {Image, Pressable, ScrollView, StatusBar, StyleSheet, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {KovantraWhite} from '#/components/icons/KovantraWhite';
import {VuvoreveBackground} from '#/components/icons/VuvoreveBackground';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {ActionButton} from '#/components/primary/vantile/buttons/ActionButton';
import {
  KvSize14Weight460,
  KvSize16Weight440,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {currencyFormatter} from '#/domain/amounts';
import {buildNumber, versionName} from '#/platform/deviceInfo';
import {openExternalLink} from '#/services/analytics/urls';
import {AppConfig} from '#/services/config';
import {useOnFocus, useOnMount} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {otherKovantraLinks} from '../constants';
import {profileEvents} from '../events';
import {getTrustMarkers} from '../referralSlice';

/** In crores, until the service has told. */
const USUAL_ASSETS = 18_500;
const TAPS_TO_LABS = 3;
/** The screen has slid in by then. */
const OPENING_TIME = 350;

const {onLoad, onClick} = profileEvents.common;

export function AboutKovantra({navigation}: ScreenProps<'about_kovantra'>) {
  const dispatch = useAppDispatch();
  const {bottom} = useSafeAreaInsets();
  const headerHeight = useHeaderHeight();
  const assets = useAppSelector(({referral}) => Number(referral.trustMarkers?.AUM));
  const taps = useRef(0);

  useOnMount(() => {
    onClick('About Kovantra PV');
    const timer = setTimeout(() => dispatch(getTrustMarkers()), OPENING_TIME);
    return () => clearTimeout(timer);
  });

  useOnFocus(() => {
    StatusBar.setBarStyle('light-content');
    return () => StatusBar.setBarStyle('dark-content');
  });

  function navigateToLabs() {
    taps.current = (taps.current + 1) % TAPS_TO_LABS;
    if (taps.current === 0) navigation.navigate('labs');
  }

  const paragraphs = [
    `We are India's #1 digital wealth manager, helping 1 lakh families manage over Rs ${currencyFormatter(assets > 0 ? assets : USUAL_ASSETS)}+ crores of their wealth to achieve financial freedom.`,
    'We understand your individual needs and provide investing solutions personalised for you.',
    'To accomplish this, we leverage the expertise gained through 12+ years as a digital wealth manager and integrate it with the power of data, technology, and proprietary algorithms.',
  ];
  return (
    <View style={[a.flexOne, a.overflowHidden]}>
      <Image source={imageAssets.kovantraBrandImage} resizeMode="stretch" style={styles.picture} />
      <View style={styles.mark}>
        <VuvoreveBackground width={260} height={260} />
      </View>
      <ScrollView
        tabIndex={0}
        // Below the header: its white arrow would be lost on the card.
        style={{marginTop: headerHeight}}
        contentContainerStyle={[a.px12, a.gap12, {paddingTop: 16, paddingBottom: bottom + 24}]}
      >
        <Pressable
          aria-label="Kovantra"
          testID="logo-about"
          style={[a.alignSelfCenter, a.pa12]}
          onPress={navigateToLabs}
        >
          <KovantraWhite width={174} height={36} />
        </Pressable>
        <KvSize14Weight460 isParagraph textAlign="center" color={TypographyColors.white}>
          {`Version ${versionName()} · Build ${buildNumber()} · Bundle ${AppConfig.BUNDLE_VERSION}`}
        </KvSize14Weight460>
        <View style={[a.bgWhite, a.cardRadius, a.pa20, a.gap16, a.mt24]}>
          {paragraphs.map(text => (
            <KvSize16Weight440 key={text} isParagraph color={TypographyColors.base}>
              {text}
            </KvSize16Weight440>
          ))}
        </View>
        <PageLink
          label="Service Agreement"
          testID="service-agreement"
          address={otherKovantraLinks.serviceAgreement}
          log={() => onClick('Service Agreement PV')}
        />
        <PageLink
          label="Company"
          testID="company"
          address={otherKovantraLinks.company}
          log={() => onLoad('Company Information PV')}
        />
      </ScrollView>
    </View>
  );
}

const PageLink = ({
  address,
  log,
  ...button
}: {
  label: string;
  testID: string;
  address: string;
  log: () => void;
}) => (
  <View style={a.flexRow}>
    <ActionButton
      {...button}
      labelColor={TypographyColors.primary}
      onPress={() => {
        log();
        openExternalLink(address);
      }}
    />
  </View>
);

const styles = StyleSheet.create({
  picture: {position: 'absolute', width: '100%', height: '100%'},
  mark: {position: 'absolute', top: -30, right: -70, opacity: 0.15},
});
