import {useEffect, useRef, useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {useAnnouncement} from '#/components/primary/vantile/useAnnouncement';
import type {ChatPrompt} from '../records';
import {BotPrompt} from './BotPrompt';
import {ChatCTAOption} from './ChatCTAOption';
import {StoriesPrompt} from './StoriesPrompt';
import {TypingAnimation} from './TypingAnimation';
import {UserPrompt} from './UserPrompt';

const REVEAL_DELAY = 1500;

type Props = {
  prompts: ChatPrompt[];
  buttonAction: (key: string) => void;
  isLoading: boolean;
  customerName: string;
};

/** The messages of the chat. New ones appear one by one. They stay even if the list in the store is emptied. */
export function MainChatPrompt({prompts, buttonAction, isLoading, customerName}: Props) {
  const view = useRef<ScrollView>(null);
  const [revealed, setRevealed] = useState<ChatPrompt[]>([]);
  const next = prompts.find(prompt => !revealed.includes(prompt));
  useEffect(() => {
    if (!next) return;
    const timer = setTimeout(() => setRevealed(before => [...before, next]), REVEAL_DELAY);
    return () => clearTimeout(timer);
  }, [next]);

  const story = revealed.filter(({type}) => type === 'stories').at(-1);
  // On phones each message tells itself.
  const live = useAnnouncement();
  const scrollToEnd = () => view.current?.scrollToEnd({animated: true});
  return (
    <ScrollView
      ref={view}
      style={a.flexOne}
      keyboardShouldPersistTaps="handled"
      onContentSizeChange={scrollToEnd}
      onLayout={scrollToEnd}
    >
      <View {...live} style={styles.messages}>
        {revealed.map((prompt, place) => (
          <Message key={place} prompt={prompt} buttonAction={buttonAction} />
        ))}
        {(isLoading || !!next) && <TypingAnimation />}
      </View>
      {story && <StoriesPrompt storyType={story.key} customerName={customerName} />}
    </ScrollView>
  );
}

function Message({prompt, buttonAction}: {prompt: ChatPrompt} & Pick<Props, 'buttonAction'>) {
  const {role, type, category, ctaName = [], description = ''} = prompt;
  if (role === 'user') return <UserPrompt message={String(description)} />;
  if (type === 'cta')
    return (
      <ChatCTAOption
        buttonCategory={category}
        buttonArr={ctaName}
        description={String(description)}
        action={buttonAction}
      />
    );
  return type === 'stories' ? null : <BotPrompt prompt={prompt} />;
}

const styles = StyleSheet.create({messages: {padding: 16, gap: 12}});
