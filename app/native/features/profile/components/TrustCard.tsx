import {LinearGradient} from 'expo-linear-gradient';
import {ActivityIndicator, StyleSheet, View} from 'react-native';
import {VuvoreveBackground} from '#/components/icons/VuvoreveBackground';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {
  KvSize14Weight460,
  KvSize16Weight520,
  KvSize18Weight600,
  KvSize38Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {currencyFormatter} from '#/domain/amounts';
import type {TrustMarkers} from '../api';

const {white} = TypographyColors;

const atLeast = (figure?: number | string) => `${currencyFormatter(Number(figure) || 0)}+`;

/** The service's size in four figures. */
export const TrustCard = ({markers, isLoading}: {markers?: TrustMarkers; isLoading: boolean}) => (
  <LinearGradient
    colors={[baseColors.orange_gradient_start, baseColors.orange_gradient_end]}
    locations={[0.05, 1]}
    start={{x: 0.13, y: 0.83}}
    end={{x: 0.87, y: 0.17}}
    style={styles.card}
  >
    <View testID="image-kovantra-logo" style={styles.mark}>
      <VuvoreveBackground width={125} height={125} />
    </View>
    <View style={[a.alignItemsCenter, a.gap4]}>
      <KvSize38Weight600 color={white}>{atLeast(markers?.customers)}</KvSize38Weight600>
      <KvSize16Weight520 isParagraph textAlign="center" color={white}>
        Customers as millionaires
      </KvSize16Weight520>
    </View>
    <View style={[a.flexRow, a.mt24]}>
      <Figure value={atLeast(markers?.cities)} label="Cities" />
      <Figure value={atLeast(markers?.AUM)} label="Crores Invested" />
      <Figure value="12x7" label="Support" />
    </View>
    {isLoading && (
      <View testID="loader-trust-markers" style={[StyleSheet.absoluteFill, styles.cover]}>
        <ActivityIndicator color={baseColors.orange_600} />
      </View>
    )}
  </LinearGradient>
);

const Figure = ({value, label}: {value: string; label: string}) => (
  <View style={[a.flexOne, a.alignItemsCenter, a.gap4]}>
    <KvSize18Weight600 color={white}>{value}</KvSize18Weight600>
    <KvSize14Weight460 isParagraph textAlign="center" color={white}>
      {label}
    </KvSize14Weight460>
  </View>
);

const styles = StyleSheet.create({
  card: {borderRadius: 12, overflow: 'hidden', paddingVertical: 24, paddingHorizontal: 8},
  mark: {position: 'absolute', right: -24, bottom: -24, opacity: 0.2},
  cover: {backgroundColor: baseColors.white, opacity: 0.8, justifyContent: 'center'},
});
