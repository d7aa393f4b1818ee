import {useState} from 'react';
import {Info} from '#/components/icons/Info';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {SwitchCard} from '#/components/primary/vantile/choices/SwitchCard';
import {WHAT_IS_LEVELLING} from '#/features/offerings/strategies/allocation';
import {LevellingSheet} from './LevellingSheet';

/** Turns levelling on and off, and tells what it is. */
export function LevellingCard(choice: {enabled: boolean; onToggle: (isOn: boolean) => void}) {
  const [isExplained, setIsExplained] = useState(false);
  return (
    <>
      <SwitchCard
        {...choice}
        testID="switch-levelling"
        label="Levelling"
        description="Optimise this investment further"
        cardStyles={[atomicStyles.bgGray50, atomicStyles.cardRadius, atomicStyles.mt12]}
        secondaryIconEnabled
        secondaryIconDetails={() => (
          <KvPressable
            role="button"
            aria-label={WHAT_IS_LEVELLING}
            hitSlop={14}
            onPress={() => setIsExplained(true)}
          >
            <Info width={16} height={16} />
          </KvPressable>
        )}
      />
      <LevellingSheet open={isExplained} onDismiss={() => setIsExplained(false)} />
    </>
  );
}
