import {NavigationContext, type NavigationProp, type ParamListBase} from '@react-navigation/native';
import type {StackNavigationOptions} from '@react-navigation/stack';
import {createContext, type ReactNode, use} from 'react';
import {SafeAreaInsetsContext} from 'react-native-safe-area-context';

const IsBelowHeader = createContext(false);

export type LaidOutScreen = {
  options: Pick<StackNavigationOptions, 'headerShown' | 'headerTransparent'>;
  children: ReactNode;
};

/** A navigator's `screenLayout`: tells each screen whether it begins below its header or behind it. */
export const headerAwareLayout = (screen: LaidOutScreen) => (
  <IsBelowHeader value={screen.options.headerShown !== false && !screen.options.headerTransparent}>
    {screen.children}
  </IsBelowHeader>
);

/** What the phone keeps for itself at its edges; for whatever covers headers and tabs. */
export function useDeviceInsets() {
  const insets = use(SafeAreaInsetsContext);
  return {top: insets?.top ?? 0, bottom: insets?.bottom ?? 0};
}

/**
 * The insets that a screen itself has to keep clear: not the upper one below an opaque header, nor the lower one above a tab
 * bar.
 */
export function useScreenInsets() {
  const {top, bottom} = useDeviceInsets();
  const isBelowHeader = use(IsBelowHeader);
  const navigation = use(NavigationContext);
  return {top: isBelowHeader ? 0 : top, bottom: isInTab(navigation) ? 0 : bottom};
}

const isInTab = (navigation?: NavigationProp<ParamListBase>): boolean =>
  navigation !== undefined && (navigation.getState()?.type === 'tab' || isInTab(navigation.getParent()));
