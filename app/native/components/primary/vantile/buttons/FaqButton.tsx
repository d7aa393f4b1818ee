import {QuestionMark} from '#/components/icons/QuestionMark';
import {freshChatApp} from '#/services/analytics/chat';
import {atomicStyles} from '../atomicStyles';
import {baseColors} from '../baseColors';
import {KvPressable} from './KvPressable';

type Props = {color?: string; testID?: string};

/** A header's question mark, which opens the chat service's questions and answers. */
export const FaqButton = ({color = baseColors.gray_700, testID = 'icon-wealth-tab'}: Props) => (
  <KvPressable
    role="button"
    aria-label="Help"
    testID={testID}
    style={atomicStyles.pa16}
    onPress={() => freshChatApp.openFreshChatFaqs()}
  >
    <QuestionMark stroke={color} />
  </KvPressable>
);
