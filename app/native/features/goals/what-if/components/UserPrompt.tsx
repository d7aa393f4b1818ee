import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvSize14Weight460} from '#/components/primary/vantile/typography';
import {AVATAR, chatStyles} from './chatStyles';
import {FPChatPromptIcon} from './FPChatPromptIcon';

export const UserPrompt = ({message}: {message: string}) => (
  <View style={[chatStyles.row, a.justifyContentEnd]}>
    <View style={chatStyles.chatContainer}>
      <KvSize14Weight460 isParagraph>{message.trim()}</KvSize14Weight460>
    </View>
    <FPChatPromptIcon {...AVATAR} fill={baseColors.blue_600} stroke={baseColors.white} />
  </View>
);
