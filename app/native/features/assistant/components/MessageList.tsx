import {NavigationContext} from '@react-navigation/native';
import {use, useEffect, useRef, useState} from 'react';
import {FlatList, StyleSheet, View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvSize16Weight520, KvSize20Weight600} from '#/components/primary/vantile/typography';
import {announce} from '#/platform/announce';
import {ASSISTANT} from '../conversation';
import {preprocessMessage, processTextToHTML, spansOf} from '../markup';
import type {ChatMessage, QuickReply} from '../records';
import {Bubble} from './Bubble';

/** Scrolled further than this from the newest message, a button offers to go back to it. */
const FAR = 200;

type Props = {messages: ChatMessage[]; choices?: QuickReply[]; onChoose: (choice: QuickReply) => void};

const renderBubble = ({item}: {item: ChatMessage}) => <Bubble message={item} />;

/** The list is drawn upside down, so that it starts at the newest message. */
export function MessageList({messages, choices = [], onChoose}: Props) {
  const list = useRef<FlatList<ChatMessage>>(null);
  const [isFar, setIsFar] = useState(false);
  const lastQuestion = messages.find(({user}) => user._id !== ASSISTANT)?._id;
  useEffect(() => {
    if (lastQuestion) list.current?.scrollToOffset({offset: 0, animated: false});
  }, [lastQuestion]);

  useReplyTold(messages);

  const renderFooter = () => (
    <View style={styles.chips}>
      {choices.map(choice => (
        <KvPressable
          key={choice.key + choice.value}
          role="button"
          style={styles.chip}
          onPress={() => onChoose(choice)}
        >
          <KvSize16Weight520 isParagraph color={baseColors.white}>
            {choice.key}
          </KvSize16Weight520>
        </KvPressable>
      ))}
    </View>
  );

  return (
    <View style={a.flexOne}>
      <FlatList
        ref={list}
        testID="chat-messages"
        inverted
        data={messages}
        keyExtractor={({_id}) => String(_id)}
        renderItem={renderBubble}
        ListHeaderComponent={choices.length ? renderFooter() : null}
        contentContainerStyle={styles.messages}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={100}
        onScroll={({nativeEvent}) => setIsFar(nativeEvent.contentOffset.y > FAR)}
      />
      {isFar && (
        <KvPressable
          role="button"
          aria-label="Scroll to the newest message"
          style={styles.toNewest}
          onPress={() => list.current?.scrollToOffset({offset: 0})}
        >
          <KvSize20Weight600 color={baseColors.orange_600}>↓</KvSize20Weight600>
        </KvPressable>
      )}
    </View>
  );
}

/** Milliseconds after which a reply that came in pieces is complete. */
const PAUSE = 1000;

/** Has the screen reader tell each reply once it is complete. After a longer pause only the rest is told. */
function useReplyTold([newest]: ChatMessage[]) {
  const navigation = use(NavigationContext);
  const [opening] = useState(newest?._id);
  const told = useRef({id: opening, words: ''});
  const id = newest?._id;
  const isReply = newest?.user._id === ASSISTANT && id !== opening;
  const words = isReply ? wordsOf(newest.text) : '';
  useEffect(() => {
    if (!words) return;
    const timer = setTimeout(() => {
      const {current: last} = told;
      const isRest = last.id === id && words.startsWith(last.words);
      told.current = {id, words};
      if (navigation?.isFocused() !== false) announce(isRest ? words.slice(last.words.length) : words);
    }, PAUSE);
    return () => clearTimeout(timer);
  }, [navigation, id, words]);
}

const wordsOf = (text: string) =>
  preprocessMessage(text)
    .map(line =>
      spansOf(processTextToHTML(line.text))
        .map(span => span.text)
        .join(''),
    )
    .join('\n');

const styles = StyleSheet.create({
  messages: {paddingHorizontal: 12, paddingVertical: 6},
  chips: {alignItems: 'flex-end', gap: 8, paddingVertical: 10},
  chip: {
    maxWidth: '85%',
    paddingHorizontal: 16,
    paddingVertical: 11,
    borderRadius: 22,
    backgroundColor: '#333',
  },
  toNewest: {
    position: 'absolute',
    right: 12,
    bottom: 12,
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: baseColors.white,
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.2)',
  },
});
