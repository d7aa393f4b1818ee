import {View} from 'react-native';
import {raiseLoader} from '#/components/overlay/useLoader';
import {NUMBER_1000} from '#/domain/numbers';
import {LevellingCard} from '#/features/invest/components/LevellingCard';
import {useGuard} from '#/state/useGuard';

type Props = {isLevellingEnabled: boolean; setIsLevellingEnabled: (isOn: boolean) => void};

/** The switch moves at once, but `setIsLevellingEnabled` is called a second later. */
export function LevellingSelection({isLevellingEnabled, setIsLevellingEnabled}: Props) {
  const guard = useGuard({inBackground: true});
  function toggle(isOn: boolean) {
    const isCurrent = guard.begin();
    const lower = raiseLoader('Updating Funds');
    setTimeout(() => {
      if (isCurrent()) setIsLevellingEnabled(isOn);
      lower();
    }, NUMBER_1000);
  }
  return (
    <View testID="asset-allocation-optimised-modal">
      <LevellingCard enabled={isLevellingEnabled} onToggle={toggle} />
    </View>
  );
}
