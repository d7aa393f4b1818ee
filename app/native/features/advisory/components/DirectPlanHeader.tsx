import {Image, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize15Weight440,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
export const DirectPlanHeader = () => (
  <View style={[a.alignItemsCenter, a.gap12, a.pb28]}>
    <Image source={imageAssets.kovantraDirectDark} resizeMode="contain" style={{width: 155, height: 95}} />
    <View accessible role="heading">
      <KvSize25Weight600 isParagraph textAlign="center">
        Kovantra Direct Plan Setup
      </KvSize25Weight600>
    </View>
    <KvSize15Weight440 isParagraph textAlign="center" color={TypographyColors.weak}>
      {'Please finish the steps below to start\ninvesting in direct funds'}
    </KvSize15Weight440>
  </View>
);
