import {StyleSheet, View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {
  KvSize14Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';

type Figure = {value: string; name: string; color?: string};

/** Two values side by side, each above its name. */
export const FigurePair = ({figures}: {figures: [Figure, Figure]}) => (
  <View style={[atomicStyles.bgGray50, atomicStyles.br12, atomicStyles.flexRow, atomicStyles.py12]}>
    {figures.map(({value, name, color}, place) => (
      <View key={name} style={[atomicStyles.flexOne, atomicStyles.gap6, place > 0 && styles.second]}>
        <KvSize16Weight520 textAlign="center" textTransform="capitalize" color={color}>
          {value.toLowerCase()}
        </KvSize16Weight520>
        <KvSize14Weight440 textAlign="center" color={TypographyColors.weak}>
          {name}
        </KvSize14Weight440>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({second: {borderLeftWidth: 1, borderLeftColor: baseColors.gray_200}});
