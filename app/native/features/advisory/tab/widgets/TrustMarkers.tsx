import {Image, StyleSheet, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize12Weight400,
  KvSize14Weight440,
  KvSize15Weight440,
  KvSize15Weight520,
  KvSize16Weight520,
  KvSize18Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {PROVIDERS} from '#/services/config';
import {WidgetFrame, type WidgetProps} from '../parts/WidgetFrame';

const FIGURES = [
  {picture: imageAssets.kovantraCardsV2, figure: '10,000+', label: 'Millionaires Made'},
  {picture: imageAssets.homepagePicture, figure: '50,000+', label: 'Families Served'},
  {picture: imageAssets.kovantraBlueOpt, figure: '2,500+', label: 'Cities Served'},
];

/** The number of customers, and the authorities with which the company is registered. */
export const TrustMarkers = (props: WidgetProps) => (
  <WidgetFrame {...props} testID="advisory-trust-markers-spot">
    <View style={[a.bgWhite, a.br20, a.px16, a.py20, a.gap4]}>
      <View accessible role="heading">
        <KvSize18Weight600 isParagraph>Don’t just take our word for it.</KvSize18Weight600>
      </View>
      <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
        Kovantra is India’s no.1 wealth management service.
      </KvSize15Weight440>
      <View style={[a.flexRow, a.gap16, a.mt20]}>
        {FIGURES.map(({picture, figure, label}) => (
          <View key={label} style={[a.flexOne, a.alignItemsCenter, a.gap4]}>
            <Image source={picture} resizeMode="contain" style={styles.picture} />
            <KvSize16Weight520 isParagraph>{figure}</KvSize16Weight520>
            <KvSize12Weight400 isParagraph textAlign="center" color={TypographyColors.weak}>
              {label}
            </KvSize12Weight400>
          </View>
        ))}
      </View>
    </View>
    <View style={[a.flexRowVerticalCenter, a.gap12, a.bgWhite, a.br20, a.mt16, a.pa16]}>
      <View style={[a.flexOne, a.gap4]}>
        <KvSize15Weight520 isParagraph>SEBI Registered Wealth Manager</KvSize15Weight520>
        <KvSize14Weight440
          isParagraph
          color={TypographyColors.weak}
        >{`AMFI-registered Distributor ${PROVIDERS.distributorCode}`}</KvSize14Weight440>
      </View>
      <Image source={imageAssets.spotSafeSecure} resizeMode="contain" style={styles.seal} />
    </View>
  </WidgetFrame>
);

const styles = StyleSheet.create({
  picture: {width: '100%', height: 60, marginBottom: 4},
  seal: {width: 56, height: 56},
});
