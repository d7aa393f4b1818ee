import {header} from '#/components/header';
import {screen} from '#/components/screen';
import type {StackNavigator} from '#/state/routes';

const ChatScreen = screen(() => import('./screens/ChatScreen').then(m => m.ChatScreen));

export const ChatRoute = (Stack: StackNavigator) => (
  <Stack.Screen name="chat_screen" component={ChatScreen} options={header({left: 'close'})} />
);
