import {View} from 'react-native';
import {CircleCheck} from '#/components/icons/CircleCheck';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvTag} from '#/components/primary/vantile/choices/KvTag';
import {actionTriggered} from '../actionTriggered';

export const KvTagDemo = () => <Tags variant="kovantraLight" />;

export const KvTagLightDemo = () => <Tags variant="light" isFirstSelected />;

function Tags({variant, isFirstSelected = false}: {variant: string; isFirstSelected?: boolean}) {
  const check = <CircleCheck />;
  const active = <CircleCheck stroke={baseColors.white} />;
  const tags = [
    {isSelected: isFirstSelected},
    {disabled: true},
    {prefixIcon: check, prefixIconToggle: active},
    {suffixIcon: check, suffixIconToggle: active},
  ];
  return (
    <View style={atomicStyles.alignItemsCenter}>
      {tags.map((tag, index) => (
        <View key={index} style={[atomicStyles.mx8, atomicStyles.my4]}>
          <KvTag variant={variant} onPress={actionTriggered} {...tag}>
            All fund category
          </KvTag>
        </View>
      ))}
    </View>
  );
}
