// biome-ignore-all lint/suspicious/noArrayIndexKey: lines and spans have nothing but their place
import {Image} from 'expo-image';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {textStyles} from '#/components/primary/vantile/typography';
import {copyText} from '#/platform/clipboard';
import {ASSISTANT} from '../conversation';
import {openChatLink, preprocessMessage, processTextToHTML, spansOf} from '../markup';
import type {ChatMessage} from '../records';
import {TypingIndicator} from './TypingIndicator';

export function Bubble({message: {text, typing, user}}: {message: ChatMessage}) {
  if (user._id !== ASSISTANT)
    return (
      <View testID="chat-question" style={[styles.bubble, styles.question]}>
        <Text style={[styles.line, styles.questionText]}>{text}</Text>
      </View>
    );
  return (
    <View style={styles.row}>
      <Image source={{uri: user.avatar}} alt="" style={styles.avatar} />
      <View testID="chat-reply" style={[styles.bubble, styles.card]}>
        {typing ? (
          <TypingIndicator />
        ) : (
          preprocessMessage(text).map((item, place) =>
            item.type === 'link' ? (
              <LinkButton key={place} text={item.text} url={item.url} />
            ) : (
              <Paragraph key={place} text={item.text} />
            ),
          )
        )}
      </View>
    </View>
  );
}

const LinkButton = ({text, url}: {text: string; url: string}) => (
  <KvPressable role="button" style={styles.button} onPress={() => openChatLink(url)}>
    <Text style={[styles.line, styles.bold, styles.buttonText]}>{text}</Text>
  </KvPressable>
);

const Paragraph = ({text}: {text: string}) => (
  <Pressable accessible={!!text} tabIndex={-1} style={styles.paragraph} onLongPress={() => copyText(text)}>
    {!!text && (
      <Text style={styles.line}>
        {spansOf(processTextToHTML(text)).map(({text: words, isBold, url}, place) =>
          url ? (
            <Text
              key={place}
              role="link"
              style={[styles.bold, styles.anchor]}
              onPress={() => openChatLink(url)}
            >
              {words}
            </Text>
          ) : (
            <Text key={place} style={isBold && styles.bold}>
              {words}
            </Text>
          ),
        )}
      </Text>
    )}
  </Pressable>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'flex-end', gap: 8},
  avatar: {
    width: 32,
    height: 32,
    borderRadius: 16,
    marginBottom: 5,
    backgroundColor: baseColors.bot_chat_prompt,
  },
  bubble: {maxWidth: '85%', marginVertical: 5, paddingHorizontal: 12, paddingVertical: 10, borderRadius: 12},
  question: {alignSelf: 'flex-end', backgroundColor: baseColors.orange_600},
  questionText: {color: baseColors.white},
  card: {flexShrink: 1, gap: 4, backgroundColor: baseColors.white, boxShadow: '0 1px 3px rgba(0, 0, 0, 0.1)'},
  /** An empty line separates paragraphs. */
  paragraph: {minHeight: 4},
  line: {...textStyles.KvSize14Weight440, lineHeight: 20, color: '#333'},
  bold: {fontFamily: textStyles.KvSize18Weight600.fontFamily},
  anchor: {color: '#1E90FF'},
  button: {
    marginVertical: 2,
    paddingHorizontal: 16,
    paddingVertical: 11,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: baseColors.orange_600,
    backgroundColor: baseColors.white,
  },
  buttonText: {textAlign: 'center', color: baseColors.orange_600},
});
