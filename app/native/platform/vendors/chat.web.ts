import {alert} from '../alert';
import {recorded} from '../recorder';
import type {Chat} from './vendors';

export const chat = recorded<Chat>('chat', {
  showFaqs: () => alert('FAQs', 'Questions and answers open here in the phone app.'),
  showConversations: () => alert('Chat with us', 'The chat with our team opens here in the phone app.'),
  isChatMessage: async data => 'source' in data && data.source === 'freshchat_user',
});
