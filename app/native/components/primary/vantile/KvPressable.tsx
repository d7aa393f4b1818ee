import {Pressable, type PressableProps, type StyleProp, type ViewStyle} from 'react-native';

type Props = Omit<PressableProps, 'style'> & {
  style?: StyleProp<ViewStyle>;
  /** Without it the area dims while it is pressed. */
  turnsOffPressOpactity?: boolean;
};

export const KvPressable = ({style, turnsOffPressOpactity, ...props}: Props) => (
  <Pressable
    {...props}
    style={({pressed}) => (turnsOffPressOpactity ? style : [style, {opacity: pressed ? 0.5 : 1}])}
  />
);
