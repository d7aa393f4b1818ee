import {StyleSheet, Text, View} from 'react-native';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {TextField} from '#/components/primary/vantile/inputs/TextField';
import {textStyles} from '#/components/primary/vantile/typography';

type Props = {
  assistantId: string;
  textInputValue: string;
  setTextInputValue: (text: string) => void;
  handleSend: () => void;
};

export function CustomInputToolbar({assistantId, textInputValue, setTextInputValue, handleSend}: Props) {
  if (!assistantId) return null;
  const isEmpty = !textInputValue.trim();
  return (
    <View style={styles.row}>
      <TextField
        aria-label="Your message"
        placeholder="Ask me anything..."
        placeholderTextColor="#aaa"
        returnKeyType="send"
        // Browsers don't support `submitBehavior`.
        blurOnSubmit={false}
        value={textInputValue}
        onChangeText={setTextInputValue}
        onSubmitEditing={handleSend}
        style={styles.field}
      />
      <KvPressable
        role="button"
        disabled={isEmpty}
        onPress={handleSend}
        style={[styles.send, isEmpty && styles.idle]}
      >
        <Text style={styles.sendText}>Send</Text>
      </KvPressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    margin: 12,
    marginTop: 4,
    padding: 2,
    paddingLeft: 18,
    paddingRight: 5,
    borderRadius: 27,
    backgroundColor: baseColors.white,
    boxShadow: '0 1px 3px rgba(0, 0, 0, 0.1)',
  },
  field: {flex: 1, height: 50, color: baseColors.gray_900},
  send: {
    height: 44,
    paddingHorizontal: 18,
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: baseColors.orange_600,
  },
  idle: {backgroundColor: '#ccc'},
  sendText: {...textStyles.KvSize18Weight600, fontSize: 16, color: baseColors.white},
});
