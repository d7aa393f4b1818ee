import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {SheetTitle} from '#/components/primary/vantile/sheets/SheetTitle';
import {useSuccessToast} from '#/components/primary/vantile/sheets/useSuccessToast';
import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {useOnePress} from '#/state/useGuard';
import {updateTargetAmount} from './planWrites';

const PROMPT = 'Enter Target Amount';
/** Eleven digits with commas. */
const LONGEST = 15;

/** The button for setting a plan's target, with its sheet. */
export function TargetAmount({offering, target}: {offering: string; target: number}) {
  const showSuccess = useSuccessToast();
  const showToast = useToast();
  const [isOpen, setOpen] = useState(false);
  const [text, setText] = useState('');
  const [save, isSaving] = useOnePress(async isCurrent => {
    if (!text) return;
    const refusal = await updateTargetAmount(offering, Number(text));
    if (!isCurrent()) return;
    // Keep the sheet open, with what was typed.
    if (refusal) return showToast({message: refusal});
    setOpen(false);
    showSuccess('Target Updated');
  });
  function open() {
    setText(target > 0 ? String(target) : '');
    setOpen(true);
  }
  return (
    <View style={styles.foot}>
      <View style={styles.line}>
        <KvDividerHorizontal />
      </View>
      <KvButton variant="tertiaryWhite" testID="button-add-more-investment" onPress={open}>
        {target ? 'Update Target Amount' : 'Set Target Amount'}
      </KvButton>
      <KvBottomSheet
        open={isOpen}
        onDismiss={() => setOpen(false)}
        label={PROMPT}
        header={
          <View style={atomicStyles.px12}>
            <SheetTitle title={PROMPT} />
          </View>
        }
      >
        <View style={atomicStyles.px16}>
          <KvInputBox
            testID="input-target-amount"
            value={text}
            onChangeValue={setText}
            onSubmit={() => save()}
            placeholder={PROMPT}
            prefix="₹"
            keyboardType="numeric"
            autoCapitalize="none"
            maxLength={LONGEST}
            autoFocus
            formatInputWithCommas
            showContainerBorder
          />
          <KvButton
            testID="update-target-amount"
            disabled={!text}
            isLoading={isSaving}
            onPress={() => save()}
          >
            Save
          </KvButton>
        </View>
      </KvBottomSheet>
    </View>
  );
}

const styles = StyleSheet.create({
  foot: {marginHorizontal: -20, marginBottom: -20},
  // Drawn above the button, whose upper edge it overlaps.
  line: {zIndex: 1},
});
