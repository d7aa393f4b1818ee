import {StyleSheet} from 'react-native';
import {baseColors} from '#/components/primary/vantile/baseColors';

export const AVATAR = {width: 28, height: 45};

const bubble = {width: '85%', flexShrink: 1, borderRadius: 10, padding: 12, gap: 8} as const;

export const chatStyles = StyleSheet.create({
  row: {flexDirection: 'row', gap: 12},
  /** Used where there is no avatar. */
  indent: {paddingLeft: 40},
  chatContainer: {
    ...bubble,
    justifyContent: 'center',
    borderTopRightRadius: 0,
    backgroundColor: baseColors.chat_blue,
  },
  promptContainer: {
    ...bubble,
    borderTopLeftRadius: 0,
    backgroundColor: baseColors.chat_orange,
    width: undefined,
    flex: 1,
  },
  inputWidth: {width: '85%', flexShrink: 1},
});
