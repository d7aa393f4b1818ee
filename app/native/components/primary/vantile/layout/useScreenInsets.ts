import {NavigationContext, type NavigationProp, type ParamListBase} from '@react-navigation/native';
import {use} from 'react';
import {SafeAreaInsetsContext} from 'react-native-safe-area-context';

/** What the phone keeps for itself at the edges of a screen; under a tab the bar has seen to the lower edge. */
export function useScreenInsets() {
  const insets = use(SafeAreaInsetsContext);
  const navigation = use(NavigationContext);
  return {top: insets?.top ?? 0, bottom: isInTab(navigation) ? 0 : (insets?.bottom ?? 0)};
}

const isInTab = (navigation?: NavigationProp<ParamListBase>): boolean =>
  navigation !== undefined && (navigation.getState()?.type === 'tab' || isInTab(navigation.getParent()));
