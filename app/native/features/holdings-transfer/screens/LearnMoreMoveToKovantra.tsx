import {StyleSheet, View} from 'react-native';
import {Goal} from '#/components/icons/Goal';
import {MapIcon} from '#/components/icons/MapIcon';
import {MoveAssetBig} from '#/components/icons/MoveAssetBig';
import {ShieldIcon} from '#/components/icons/ShieldIcon';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {
  KvSize15Weight440,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import type {ScreenProps} from '#/state/routes';
import {ContentTimeline} from '../components/ContentTimeline';
import {Faq} from '../components/Faq';
import {faqData} from '../texts';

const size = {width: 44, height: 44};
const BENEFITS = [
  {icon: <Goal {...size} />, title: 'Personalised portfolio construction'},
  {icon: <ShieldIcon {...size} />, title: 'Investing for multiple needs'},
  {icon: <MapIcon {...size} />, title: 'Stability and growth'},
  {icon: <MapIcon {...size} />, title: 'Tailored for your risk appetite'},
];

/** Explains the advantages of moving outside funds. */
export function LearnMoreMoveToKovantra({navigation}: ScreenProps<'learn_more_move_to_kovantra'>) {
  const start = {
    label: 'Start Moving Investments',
    testID: 'button-start-moving-investments',
    onPress: () => navigation.navigate('steps_move_to_kovantra'),
  };
  return (
    <AppLayout
      hideScreenTitle
      noHeaderMargin
      headerTransparent={false}
      headerBackgroundColor={baseColors.white}
      footerSection={<KvFooterButton alignment="column" buttonActions={[start]} />}
    >
      <View style={styles.top}>
        <MoveAssetBig />
        <View accessible role="heading" style={a.mt16}>
          <KvSize25Weight600 isParagraph textAlign="center">
            Move to Kovantra
          </KvSize25Weight600>
        </View>
        <KvSize15Weight440 isParagraph textAlign="center" color={TypographyColors.weak}>
          A personalised portfolio, diversified across equity, debt and gold - for long-term growth.
        </KvSize15Weight440>
      </View>
      <ContentTimeline heading="Why you should move?" borderWidth={0} renderTimeLine={BENEFITS} />
      <View style={[a.mt40, a.mb16]}>
        <Faq faqData={faqData} />
      </View>
    </AppLayout>
  );
}

const styles = StyleSheet.create({
  // Extends to both edges, so that it looks like a part of the header.
  top: {
    alignItems: 'center',
    gap: 8,
    marginHorizontal: -12,
    marginBottom: 32,
    paddingHorizontal: 32,
    paddingTop: 12,
    paddingBottom: 32,
    backgroundColor: baseColors.white,
  },
});
