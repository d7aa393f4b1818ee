import {View} from 'react-native';
import {CircleCheck} from '#/components/icons/CircleCheck';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvTypographyBase} from '#/components/primary/vantile/KvTypographyBase';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';

export const SuccessCard = () => (
  <View style={[a.flexRowVerticalCenter, a.gap14, a.cardContainer, a.borderGreen500, a.bgDarkGreen, a.mt16]}>
    <View testID="circle-check-icon-parent">
      <CircleCheck width={32} height={32} stroke={baseColors.neon_light} />
    </View>
    <View style={[a.flexOne, a.gap4]}>
      <KvTypographyBase fontFamily="NotoSerif-Regular" fontSize={18} line={24} color={TypographyColors.white}>
        Awesome!
      </KvTypographyBase>
      <KvSize15Weight440 color={TypographyColors.white850}>All your goals are covered</KvSize15Weight440>
    </View>
  </View>
);
