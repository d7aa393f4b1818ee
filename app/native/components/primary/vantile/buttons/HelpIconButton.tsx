import {QuestionMark} from '#/components/icons/QuestionMark';
import {freshChatApp} from '#/services/analytics/chat';
import {commonTrackEventApp} from '#/services/analytics/events';
import {atomicStyles} from '../atomicStyles';
import {baseColors} from '../baseColors';
import {KvPressable} from './KvPressable';

export const HelpIconButton = () => (
  <KvPressable role="button" aria-label="Help" hitSlop={12} style={atomicStyles.mr16} onPress={showHelp}>
    <QuestionMark stroke={baseColors.gray_700} />
  </KvPressable>
);

function showHelp() {
  commonTrackEventApp('FAQ Click');
  freshChatApp.openFreshChatFaqs();
}
