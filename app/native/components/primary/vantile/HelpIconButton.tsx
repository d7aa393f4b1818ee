import {QuestionMark} from '#/components/icons/QuestionMark';
import {alert} from '#/platform/alert';
import {SUPPORT_EMAIL, SUPPORT_PHONE} from '#/services/config';
import {atomicStyles} from './atomicStyles';
import {baseColors} from './baseColors';
import {KvPressable} from './KvPressable';

export const HelpIconButton = () => (
  <KvPressable
    role="button"
    aria-label="Help"
    hitSlop={12}
    style={atomicStyles.mr16}
    onPress={() => alert('Help', `Call ${SUPPORT_PHONE.display} or write to ${SUPPORT_EMAIL}.`)}
  >
    <QuestionMark stroke={baseColors.gray_700} />
  </KvPressable>
);
