import {View} from 'react-native';
import {CircleCheck} from '#/components/icons/CircleCheck';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {actionTriggered} from '../actionTriggered';

const buttons = [
  ['Secondary', 'secondaryLight', false],
  ['Secondary', 'secondaryLight', false],
  ['Secondary', 'secondaryLight', true],
  ['Tertiary', 'tertiaryLight', false],
  ['Tertiary', 'tertiaryLight', true],
  ['Danger', 'dangerLight', false],
  ['Danger', 'dangerLight', true],
] as const;

export const KvButtonLightDemo = () =>
  buttons.map(([label, variant, disabled], row) => (
    <View key={row} style={[atomicStyles.mx8, row < 2 ? atomicStyles.my14 : atomicStyles.my4]}>
      <KvButton
        variant={variant}
        disabled={disabled}
        prefixIcon={row === 1 && <CircleCheck width={24} height={24} />}
        suffixIcon={row === 1 && <CircleCheck width={16} height={16} />}
        onPress={actionTriggered}
      >
        {label}
      </KvButton>
    </View>
  ));
