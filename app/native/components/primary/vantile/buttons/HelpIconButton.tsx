import {QuestionMark} from '#/components/icons/QuestionMark';
import {freshChatApp} from '#/features/engagement/analytics/chat';
import {commonTrackEventApp} from '#/features/engagement/analytics/events';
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
