import {LinearGradient} from 'expo-linear-gradient';
import {View} from 'react-native';
import {RecommendedStar} from '#/components/icons/RecommendedStar';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvSize15Weight520} from '#/components/primary/vantile/typography';

/** A heading between two stars, with a fading line on each side. */
export const StarHeading = ({children}: {children: string}) => (
  <View accessible role="heading" style={[a.flexRowVerticalCenter, a.justifyContentCenter, a.gap6]}>
    <Line to="left" />
    <RecommendedStar width={12} height={12} />
    <View style={a.flexShrinkOne}>
      <KvSize15Weight520 isParagraph textAlign="center">
        {children}
      </KvSize15Weight520>
    </View>
    <RecommendedStar width={12} height={12} />
    <Line to="right" />
  </View>
);

const Line = ({to}: {to: 'left' | 'right'}) => (
  <LinearGradient
    colors={[baseColors.gradient_color_start, baseColors.gradiant_transparant]}
    start={{x: to === 'left' ? 1 : 0, y: 0}}
    end={{x: to === 'left' ? 0 : 1, y: 0}}
    style={{flex: 1, maxWidth: 48, height: 1.5}}
  />
);
