import {Image, type ImageSourcePropType, StyleSheet, View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {getImageSource} from '#/components/primary/vantile/helpers';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';

type Props = {
  label: string;
  subLabel: string;
  /** One of the app's pictures, or a web address. */
  icon: ImageSourcePropType | string;
};

/** Says that an order was placed. */
export const OrderStatus = ({label, subLabel, icon}: Props) => (
  <View style={[atomicStyles.bgWhite, atomicStyles.px12]}>
    <View style={[atomicStyles.alignItemsCenter, atomicStyles.mb40]}>
      <Image source={getImageSource(icon)} resizeMode="contain" style={styles.picture} />
    </View>
    <View style={[atomicStyles.flexRow, atomicStyles.alignItemsCenter]}>
      <View style={styles.line} />
      <View style={styles.dot} />
      <View style={styles.line} />
    </View>
    <View style={atomicStyles.mt40}>
      <KvSize15Weight520 textAlign="center">{label}</KvSize15Weight520>
    </View>
    <View style={[atomicStyles.mt8, atomicStyles.mb24]}>
      <KvSize15Weight440 isParagraph textAlign="center" color={TypographyColors.weak}>
        {subLabel}
      </KvSize15Weight440>
    </View>
  </View>
);

const styles = StyleSheet.create({
  picture: {width: 200, height: 200},
  line: {flex: 1, height: 1, backgroundColor: baseColors.gray_100},
  dot: {width: 16, height: 16, borderRadius: 100, backgroundColor: baseColors.green_600},
});
