import type {ScreenProps} from '#/state/routes';
import {ChatGpt} from '../components/ChatGpt';

const textOf = (value: unknown) => (typeof value === 'string' && value.trim() ? value : undefined);

export function ChatScreen({route: {params}}: ScreenProps<'chat_screen'>) {
  const assistance = textOf(params?.assistance);
  // A link with other assistants starts a new conversation.
  return <ChatGpt key={assistance} assistance={assistance} welcomeMessage={textOf(params?.welcomeMessage)} />;
}
