import type {StackNavigationProp} from '@react-navigation/stack';
import type {Routes} from '#/state/routes';

export type ChatNavigation = Pick<StackNavigationProp<Routes>, 'navigate' | 'goBack' | 'reset'>;
