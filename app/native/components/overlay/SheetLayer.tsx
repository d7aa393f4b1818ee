import {useIsFocused} from '@react-navigation/native';
import {createContext, type ReactNode, use} from 'react';
import {StyleSheet} from 'react-native';
import {Portal} from 'react-native-teleport';
import {useBackPress} from '#/platform/backPress';
import {isMotionReduced} from '#/platform/reducedMotion';
import {Coverable, useCover} from './cover';
import {Lingering} from './Lingering';

type Props = {
  isShown: boolean;
  /** What the phone's back key does; without it the key ignores the sheet. */
  onBack?: () => void;
  /** Set for content in a `SheetFrame`: it is kept until it has slid away. */
  slidesAway?: boolean;
  children: ReactNode;
};

/** True keeps a screen's sheets in sight while another screen covers it, as that one is a list which opens them. */
export const SheetsStayInSight = createContext(false);

/**
 * Drawn over headers and tabs, in the layer that the shell puts behind dialogs, and still a part of its screen: it
 * keeps the screen's navigation, and goes out of sight with it.
 */
export function SheetLayer({isShown, onBack, slidesAway = false, children}: Props) {
  const isFocused = useIsFocused();
  const staysInSight = use(SheetsStayInSight);
  const isOpen = isShown && (isFocused || staysInSight);
  const isCovered = useCover(isOpen);
  const content = isOpen && <Coverable isCovered={isCovered}>{children}</Coverable>;
  return (
    <Portal hostName="overlay" style={styles.fill}>
      {content && onBack && <BackKey onPress={onBack} />}
      {slidesAway && !isMotionReduced() ? <Lingering>{content}</Lingering> : content}
    </Portal>
  );
}

/** Listens from the moment its sheet opens, and not once the sheet's code is there: a sheet above it may be loaded earlier. */
function BackKey({onPress}: {onPress: () => void}) {
  useBackPress(() => {
    onPress();
    return true;
  }, 'sheet');
  return null;
}

const styles = StyleSheet.create({fill: StyleSheet.absoluteFill});
