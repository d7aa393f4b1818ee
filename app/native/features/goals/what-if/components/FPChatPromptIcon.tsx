import Svg, {Circle, Rect} from 'react-native-svg';
import {baseColors} from '#/components/primary/vantile/baseColors';

type Props = {fill?: string; stroke?: string; width?: number; height?: number};

/** The face beside a message. */
export const FPChatPromptIcon = ({
  fill = baseColors.bot_chat_prompt,
  stroke = 'black',
  width = 24,
  height = 24,
}: Props) => (
  <Svg width={width} height={height} viewBox="0 0 40 40" aria-hidden>
    <Rect width={40} height={40} rx={10} fill={fill} />
    <Circle cx={14} cy={28} r={3.5} fill={stroke} stroke={stroke} />
    <Circle cx={26} cy={28} r={3.5} fill={stroke} stroke={stroke} />
  </Svg>
);
