import {Image, type ImageSourcePropType, StyleSheet, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvSize15Weight460, KvSize18Weight600} from '#/components/primary/vantile/typography';
import {PORTFOLIO_AUDIT} from '#/domain/accountConstants';
import type {ScreenProps} from '#/state/routes';
import {Notice} from '../report/Notice';
import {ReportLayout} from '../report/ReportLayout';

/** For a family without mutual funds to review. */
export function UnavailableAudit({navigation}: ScreenProps<'audit_unavailable'>) {
  const button = {
    label: 'Import Mutual Funds',
    testID: 'upload-ecas',
    onPress: () =>
      navigation.navigate('select_product_account', {
        flow: PORTFOLIO_AUDIT,
        nextStep: 'add_mf',
        title: 'Portfolio Audit',
      }),
  };
  return (
    <ReportLayout
      intro="Kovantra Portfolio Health is the only second opinion your wealth needs."
      top={
        <Notice
          title="No Investments found"
          text="To assess your portfolio health, add your external mutual fund investments or start investing with Kovantra."
        />
      }
      footer={<KvFooterButton buttonActions={[button]} />}
    >
      <View accessible role="heading" style={[a.px8, a.py8]}>
        <KvSize18Weight600 isParagraph>Why does Portfolio Health matter?</KvSize18Weight600>
      </View>
      <Benefit
        isWide
        picture={imageAssets.portfolioHealthAssess}
        text="Stay on track to achieve your life goals without worry"
      />
      <View style={[a.flexRow, a.gap12]}>
        <Benefit
          picture={imageAssets.portfolioHealthRiskCard}
          text="Identify risks associated with your portfolio"
        />
        <Benefit picture={imageAssets.portfolioHealthCard} text="Quarterly reviews and course corrections" />
      </View>
      <Benefit
        isWide
        picture={imageAssets.healthyPortfolio}
        text="Personalised reinvestment recommendations to make your portfolio healthy"
      />
    </ReportLayout>
  );
}

const Benefit = ({
  text,
  picture,
  isWide = false,
}: {
  text: string;
  picture: ImageSourcePropType;
  isWide?: boolean;
}) => (
  <View style={[a.cardContainer, a.bgWhite, a.gap12, !isWide && a.flexOne]}>
    <View style={a.flexGrowOne}>
      <KvSize15Weight460 isParagraph>{text}</KvSize15Weight460>
    </View>
    <Image source={picture} resizeMode="contain" style={styles.picture} />
  </View>
);

const styles = StyleSheet.create({picture: {width: '100%', height: 88}});
