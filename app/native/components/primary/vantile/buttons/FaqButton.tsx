import {QuestionMark} from '#/components/icons/QuestionMark';
import {freshChatApp} from '#/features/engagement/analytics/chat';
import {atomicStyles} from '../atomicStyles';
import {baseColors} from '../baseColors';
import {KvPressable} from './KvPressable';

/** A header's question mark, which opens the chat service's questions and answers. */
export const FaqButton = ({color = baseColors.gray_700}: {color?: string}) => (
  <KvPressable
    role="button"
    aria-label="Help"
    testID="icon-wealth-tab"
    style={atomicStyles.pa16}
    onPress={() => freshChatApp.openFreshChatFaqs()}
  >
    <QuestionMark stroke={color} />
  </KvPressable>
);
