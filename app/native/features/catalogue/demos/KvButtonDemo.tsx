import {View} from 'react-native';
import {CircleCheck} from '#/components/icons/CircleCheck';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvIconButton} from '#/components/primary/vantile/buttons/KvIconButton';
import {actionTriggered} from '../actionTriggered';

const buttons = [
  ['Primary', 'primary', false],
  ['Primary', 'primary', true],
  ['Secondary', 'secondary', false],
  ['Secondary', 'secondary', true],
  ['Tertiary', 'tertiary', false],
  ['Tertiary', 'tertiary', true],
  ['Danger', 'danger', false],
  ['Danger', 'danger', true],
  ['Secondary Danger', 'secondaryDanger', true],
  ['Secondary Danger', 'secondaryDanger', false],
] as const;

export const KvButtonDemo = () => (
  <View>
    <View style={[atomicStyles.mx8, atomicStyles.my4]}>
      <KvIconButton
        icon={<CircleCheck stroke={baseColors.white} />}
        label="Icon button"
        onPress={actionTriggered}
      />
    </View>
    {buttons.map(([label, variant, disabled]) => (
      <View key={`${variant}-${disabled}`} style={[atomicStyles.mx8, atomicStyles.my4]}>
        <KvButton variant={variant} disabled={disabled} onPress={actionTriggered}>
          {label}
        </KvButton>
      </View>
    ))}
  </View>
);
