import {StyleSheet, View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvSize14Weight440, TypographyColors} from '#/components/primary/vantile/typography';

export const OrDivider = () => (
  <View style={[atomicStyles.flexRowVerticalCenter, styles.divider]}>
    <View style={atomicStyles.dividerGray400} />
    <View style={styles.badge}>
      <KvSize14Weight440 color={TypographyColors.weak}>or</KvSize14Weight440>
    </View>
    <View style={atomicStyles.dividerGray400} />
  </View>
);

const styles = StyleSheet.create({
  divider: {marginVertical: 24, marginHorizontal: 8},
  badge: {paddingHorizontal: 10, paddingVertical: 5, borderRadius: 20, backgroundColor: baseColors.gray_300},
});
