import {useState, useSyncExternalStore} from 'react';
import {KeyboardAvoidingView, StyleSheet, View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {SContainerView} from '#/components/primary/vantile/layout/SContainerView';
import {KvSize12Weight400, KvSize20Weight600} from '#/components/primary/vantile/typography';
import {deviceOS} from '#/platform/os';
import {useOnMount} from '#/state/hooks';
import {createConversation} from '../conversation';
import {usePortfolioData} from '../hooks/usePortfolioData';
import {entriesIn} from '../labels';
import type {ChatParams} from '../params';
import {CustomInputToolbar} from './CustomInputToolbar';
import {MessageList} from './MessageList';

export function ChatGpt({assistance, welcomeMessage}: ChatParams) {
  const [conversation] = useState(() => createConversation(entriesIn(assistance), welcomeMessage));
  const {messages, assistantId, input} = useSyncExternalStore(conversation.subscribe, conversation.read);
  usePortfolioData();
  useOnMount(() => {
    conversation.open();
    return conversation.leave;
  });

  return (
    <KeyboardAvoidingView style={a.flexOne} behavior={deviceOS() === 'ios' ? 'padding' : 'height'}>
      <SContainerView notchAreabackground={baseColors.bg}>
        <View style={styles.heading}>
          <KvSize20Weight600 isParagraph>Ask Me Anything</KvSize20Weight600>
          <KvSize12Weight400 isParagraph color={baseColors.gray_600}>
            I am an AI agent might make mistakes.
          </KvSize12Weight400>
        </View>
        <MessageList
          messages={messages}
          choices={assistantId ? undefined : messages.at(-1)?.quickReplies}
          onChoose={conversation.handleQuickReply}
        />
        <CustomInputToolbar
          assistantId={assistantId}
          textInputValue={input}
          setTextInputValue={conversation.setInput}
          handleSend={conversation.handleSend}
        />
      </SContainerView>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  heading: {
    alignItems: 'center',
    gap: 2,
    paddingBottom: 12,
    borderBottomWidth: 1,
    borderColor: baseColors.gray_300,
  },
});
