import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {KvDividerVertical} from '#/components/primary/vantile/layout/KvDividerVertical';

const text = 'See other invested funds';

export function KvDividerDemo() {
  const dividers = [
    <KvDividerHorizontal key="left" variant="leftAligned">
      {text}
    </KvDividerHorizontal>,
    <KvDividerHorizontal key="center" variant="centerAligned" disabled isDark>
      {text}
    </KvDividerHorizontal>,
    <KvDividerHorizontal key="right" variant="rightAligned">
      {text}
    </KvDividerHorizontal>,
    <KvDividerHorizontal key="custom" variant="custom" positionOfPill="10%">
      {text}
    </KvDividerHorizontal>,
    <KvDividerHorizontal key="line" />,
    <KvDividerVertical key="upright line" />,
    <KvDividerVertical key="top" variant="topAligned">
      {text}
    </KvDividerVertical>,
    <KvDividerVertical key="middle" variant="centerAligned">
      {text}
    </KvDividerVertical>,
    <KvDividerVertical key="bottom" variant="bottomAligned">
      {text}
    </KvDividerVertical>,
  ];
  return (
    <View>
      {dividers.map(divider => (
        <View
          key={divider.key}
          style={[atomicStyles.mx8, atomicStyles.my20, divider.type === KvDividerVertical && upright]}
        >
          {divider}
        </View>
      ))}
    </View>
  );
}

const upright = {height: 300, flexDirection: 'row', justifyContent: 'center'} as const;
