import {useNavigation} from '@react-navigation/native';
import type {ReactNode} from 'react';
import {ChevronLeft} from '#/components/icons/ChevronLeft';
import {atomicStyles} from '../atomicStyles';
import {AlertDiscardChanges} from '../sheets/AlertDiscardChanges';
import {KvPressable} from './KvPressable';

type Props = {
  isCustomBackEnabled?: boolean;
  /** Where the button leads in place of one screen back. */
  navigateToCustomBack?: (navigation: ReturnType<typeof useNavigation>) => void;
  icon?: ReactNode;
  /** What a screen reader calls it. */
  label?: string;
  /** Asks before it goes back, and then goes back one screen whatever else is set. */
  showDiscardAlert?: boolean;
  testID?: string;
};

export function OverRiddenBackButton({
  isCustomBackEnabled = false,
  navigateToCustomBack,
  icon,
  label = 'Back',
  showDiscardAlert = false,
  testID = 'back-button',
}: Props) {
  const navigation = useNavigation();
  async function press() {
    if (!showDiscardAlert && isCustomBackEnabled) navigateToCustomBack?.(navigation);
    else if (!showDiscardAlert || (await AlertDiscardChanges())) navigation.goBack();
  }
  return (
    <KvPressable role="button" aria-label={label} testID={testID} style={atomicStyles.pa20} onPress={press}>
      {icon ?? <ChevronLeft />}
    </KvPressable>
  );
}
