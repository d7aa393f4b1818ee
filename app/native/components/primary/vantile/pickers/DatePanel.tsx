import {useState} from 'react';
import {Pressable, StyleSheet, View} from 'react-native';
import Animated, {FadeIn, FadeOut} from 'react-native-reanimated';
import {useFocusTrap} from '#/platform/focusTrap';
import {baseColors} from '../baseColors';
import {KvButton} from '../buttons/KvButton';
import {useDeviceInsets} from '../layout/useScreenInsets';
import {DateSpinner, isDialog} from './DateSpinner';
import type {DatePickerProps} from './KvDatePicker';
import {withinRange} from './pickerData';

type Props = DatePickerProps & {minDate: Date; maxDate: Date};

export const DatePanel = (props: Props) => (isDialog ? <Dialog {...props} /> : <Panel {...props} />);

function Dialog({onValueChange, onDismiss, label, ...dialog}: Props) {
  function set(date: Date) {
    onValueChange(date.toString());
    onDismiss();
  }
  return (
    <View>
      {label}
      <DateSpinner {...dialog} onChange={set} onCancel={onDismiss} />
    </View>
  );
}

/** The wheels at the foot of the screen; the date counts when "Continue" is pressed. */
function Panel({date, onValueChange, onDismiss, label, ...spinner}: Props) {
  const [pending, setPending] = useState(() => withinRange(date, spinner.minDate, spinner.maxDate));
  const layer = useFocusTrap();
  const {bottom} = useDeviceInsets();
  return (
    <View ref={layer} role="dialog" aria-modal aria-label="Date" tabIndex={-1} style={styles.layer}>
      <Animated.View entering={FadeIn.duration(200)} exiting={FadeOut.duration(200)} style={styles.screen}>
        <Pressable role="button" aria-label="Close" tabIndex={-1} style={styles.shade} onPress={onDismiss} />
        <View style={styles.panel}>
          {label}
          <DateSpinner {...spinner} date={pending} onChange={setPending} onCancel={onDismiss} />
          <View style={[styles.button, {paddingBottom: Math.max(bottom, 28)}]}>
            <KvButton
              testID="button-date-continue"
              onPress={() => {
                onValueChange(pending.toString());
                onDismiss();
              }}
            >
              Continue
            </KvButton>
          </View>
        </View>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  // In the browser the layer around it lets presses through to the app, and what it holds would inherit that.
  layer: {...StyleSheet.absoluteFill, pointerEvents: 'auto', outlineStyle: 'solid', outlineWidth: 0},
  screen: {flex: 1, justifyContent: 'flex-end'},
  shade: {...StyleSheet.absoluteFill, backgroundColor: baseColors.black_60},
  panel: {
    backgroundColor: baseColors.white,
    paddingVertical: 20,
    borderTopLeftRadius: 13,
    borderTopRightRadius: 13,
  },
  button: {paddingHorizontal: 12, marginTop: 12},
});
