import {useIsFocused} from '@react-navigation/native';
import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {Portal} from 'react-native-teleport';

/**
 * Drawn over headers and tabs, in the layer that the shell puts behind dialogs, and still a part of its screen: it
 * keeps the screen's navigation, and goes out of sight with it.
 */
export function SheetLayer({isShown, children}: {isShown: boolean; children: ReactNode}) {
  const isFocused = useIsFocused();
  return (
    <Portal hostName="overlay" style={styles.fill}>
      {isShown && isFocused && children}
    </Portal>
  );
}

const styles = StyleSheet.create({fill: StyleSheet.absoluteFill});
