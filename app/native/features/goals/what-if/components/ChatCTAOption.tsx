import {useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvSize14Weight520, KvSize16Weight520} from '#/components/primary/vantile/typography';
import {useAnnouncement} from '#/components/primary/vantile/useAnnouncement';
import {BUTTON_CATEGORY_BREAK_BUTTON, BUTTON_CATEGORY_MENU, WHAT_NEXT} from '../constants';
import type {ChatPrompt, ChatPromptButton} from '../records';
import {AVATAR, chatStyles} from './chatStyles';
import {FPChatPromptIcon} from './FPChatPromptIcon';

type Props = {
  buttonCategory?: ChatPrompt['category'];
  buttonArr: ChatPromptButton[];
  description: string;
  action: (key: string) => void;
};

/** A card with buttons, of which only one can be pressed. */
export function ChatCTAOption({buttonCategory, buttonArr, description, action}: Props) {
  const [chosen, setChosen] = useState<string>();
  // A ref, because the state would change too late to stop a second press right after the first.
  const isAnswered = useRef(false);

  const question = buttonCategory === BUTTON_CATEGORY_MENU ? description : WHAT_NEXT;
  const heading = buttonCategory === BUTTON_CATEGORY_BREAK_BUTTON ? '' : question;
  useAnnouncement([heading, ...buttonArr.map(({name}) => name)].filter(Boolean).join('\n'));

  function choose(key: string) {
    if (isAnswered.current) return;
    isAnswered.current = true;
    setChosen(key);
    action(key);
  }

  return (
    <View style={chatStyles.row}>
      <FPChatPromptIcon {...AVATAR} />
      <View style={chatStyles.promptContainer}>
        {!!heading && <KvSize16Weight520 isParagraph>{heading}</KvSize16Weight520>}
        {buttonArr.map(({key, name}) => (
          <KvPressable
            key={key}
            role="button"
            testID={key}
            disabled={!!chosen}
            style={[styles.button, key === chosen ? a.bgChatSelected : a.bgWhite]}
            onPress={() => choose(key)}
          >
            <KvSize14Weight520 isParagraph>{name}</KvSize14Weight520>
          </KvPressable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  button: {minHeight: 44, justifyContent: 'center', borderRadius: 10, padding: 12},
});
