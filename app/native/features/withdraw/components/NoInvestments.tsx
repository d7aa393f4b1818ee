import {Image} from 'expo-image';
import {StyleSheet, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';

export const NoInvestments = () => (
  <View style={[atomicStyles.flexOne, atomicStyles.px8]}>
    <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
      You've no investments to withdraw from. Start investing with Kovantra.
    </KvSize15Weight440>
    <View style={styles.room}>
      <Image source={imageAssets.automateInvestment} contentFit="contain" alt="" style={styles.picture} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  room: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  picture: {width: 240, height: 240},
});
