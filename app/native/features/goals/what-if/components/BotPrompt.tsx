import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvSize14Weight520, TypographyColors} from '#/components/primary/vantile/typography';
import {useAnnouncement} from '#/components/primary/vantile/useAnnouncement';
import type {ChatPrompt} from '../records';
import {AVATAR, chatStyles} from './chatStyles';
import {FPChatPromptIcon} from './FPChatPromptIcon';

export function BotPrompt({prompt}: {prompt: ChatPrompt}) {
  const {icon, description, alternatives = [], stringAlternatives, note} = prompt;
  const bullets = [...alternatives, ...(stringAlternatives?.[0]?.split(',') ?? [])].filter(Boolean);
  const text = [description].flat().join('');
  useAnnouncement([text, ...bullets, note].filter(Boolean).join('\n'));
  return (
    <View style={[chatStyles.row, !icon && chatStyles.indent]}>
      {icon && <FPChatPromptIcon {...AVATAR} />}
      <View style={chatStyles.promptContainer}>
        <Words text={text} />
        {bullets.map((bullet, place) => (
          <View key={place} style={[a.flexRow, a.gap6]}>
            <Words text="•" />
            <View style={a.flexOne}>
              <Words text={bullet} />
            </View>
          </View>
        ))}
        <Words text={note} />
      </View>
    </View>
  );
}

const Words = ({text}: {text?: string}) =>
  text ? (
    <KvSize14Weight520 isParagraph color={TypographyColors.base}>
      {text}
    </KvSize14Weight520>
  ) : null;
