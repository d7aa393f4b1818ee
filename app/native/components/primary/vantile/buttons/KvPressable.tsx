import type {ReactNode} from 'react';
import {Pressable, type PressableProps, type StyleProp, type ViewStyle} from 'react-native';
import {choiceKeys} from '../choices/choiceKeys';
import {PressMargin} from './PressMargin';

type Props = Omit<PressableProps, 'style' | 'children'> & {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Without it the area dims while it is pressed. */
  turnsOffPressOpactity?: boolean;
  /** Whether a button that stays pressed is on. */
  'aria-pressed'?: boolean;
};

const choices: PressableProps['role'][] = ['radio', 'checkbox', 'tab'];

export const KvPressable = ({style, turnsOffPressOpactity, hitSlop, children, ...props}: Props) => (
  <Pressable
    {...(choices.includes(props.role) && choiceKeys)}
    {...props}
    // Phones know no pressed buttons, only selected ones.
    accessibilityState={{selected: props['aria-pressed']}}
    hitSlop={hitSlop}
    style={({pressed}) => (turnsOffPressOpactity ? style : [style, {opacity: pressed ? 0.5 : 1}])}
  >
    {hitSlop && !props.disabled ? <PressMargin by={hitSlop} /> : null}
    {children}
  </Pressable>
);
