import {StyleSheet, View} from 'react-native';
import {Tick} from '#/components/icons/Tick';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {BaseCard, type BaseCardProps} from '#/components/primary/vantile/cards/BaseCard';

type Props = Omit<
  BaseCardProps,
  'id' | 'accessory' | 'isSwipeEnabled' | 'showAnimation' | 'onCardRightSwipe'
> & {
  id: string;
  /** The name of the checkbox for screen readers. */
  name?: string;
  checked?: boolean;
  onCheckboxChange?: (id: string, checked: boolean) => void;
};

/** A card with a checkbox. Only pressing the box ticks it, not the rest of the card. */
export const CheckboxCard = ({name, checked = false, onCheckboxChange, ...card}: Props) => (
  <BaseCard
    {...card}
    accessory={
      <KvPressable
        role="checkbox"
        aria-label={name}
        aria-checked={checked}
        testID={`checkbox-${card.id}`}
        disabled={card.disabled}
        onPress={() => onCheckboxChange?.(card.id, !checked)}
        style={styles.target}
      >
        <View style={[styles.box, checked && styles.checked, card.disabled && styles.disabled]}>
          {checked && (
            <View testID="checkbox-tick">
              <Tick width={12} height={12} fill={baseColors.white} />
            </View>
          )}
        </View>
      </KvPressable>
    }
  />
);

const styles = StyleSheet.create({
  target: {width: 44, height: 44, marginRight: -8, alignItems: 'center', justifyContent: 'center'},
  box: {
    width: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    borderWidth: 1.5,
    borderColor: baseColors.gray_500,
    backgroundColor: baseColors.white,
  },
  checked: {borderColor: baseColors.blue_600, backgroundColor: baseColors.blue_600},
  disabled: {opacity: 0.5},
});
