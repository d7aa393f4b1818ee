import type {StackNavigationOptions} from '@react-navigation/stack';
import {HelpIconButton} from '../buttons/HelpIconButton';

/** What every header has unless its screen says otherwise. */
export const getDefaultHeaderProps = (): StackNavigationOptions => ({
  headerShadowVisible: false,
  headerTransparent: true,
  headerTitleAlign: 'center',
  headerRight: HelpIconButton,
});
