import type {AlertButton, AlertOptions} from 'react-native';
import {alert} from '#/platform/alert';

type Question = {
  title: string;
  message?: string;
  acceptText?: string;
  handleAccept?: () => void;
  rejectText?: string;
  handleReject?: () => void;
  acceptStyle?: AlertButton['style'];
  rejectStyle?: AlertButton['style'];
  options?: AlertOptions;
};

/** The phone's own dialog, with one button or two. */
export function KvAlert({
  title,
  message,
  acceptText = 'OK',
  handleAccept,
  rejectText,
  handleReject,
  acceptStyle = 'default',
  rejectStyle = 'default',
  options,
}: Question) {
  const accept = {text: acceptText, style: acceptStyle, onPress: () => handleAccept?.()};
  const reject = {text: rejectText, style: rejectStyle, onPress: () => handleReject?.()};
  alert(title, message, rejectText ? [reject, accept] : [accept], options);
}
