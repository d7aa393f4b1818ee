import {View} from 'react-native';
import {CircleCheck} from '#/components/icons/CircleCheck';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {TypographyColors} from '#/components/primary/vantile/typography';

export function ToastDemo() {
  const setToastOptons = useToast();
  const show = (position: 'top' | 'bottom') =>
    setToastOptons({
      message: 'Toast Example',
      icon: <CircleCheck width={16} height={16} stroke={TypographyColors.solid_high_contrast} />,
      position,
      offset: 80,
    });
  return (
    <View style={atomicStyles.gap12}>
      <KvButton variant="secondary" testID="show_toast" onPress={() => show('top')}>
        Show Toast From top
      </KvButton>
      <KvButton variant="secondary" testID="show_toast" onPress={() => show('bottom')}>
        Show Toast From bottom
      </KvButton>
    </View>
  );
}
