import {use, useEffect} from 'react';
import {StyleSheet, View} from 'react-native';
import {Portal} from 'react-native-teleport';
import {atomicStyles} from '../atomicStyles';
import {baseColors} from '../baseColors';
import {TOAST_DEFAULT_OFFSET, TOAST_TIMEOUT} from '../constants';
import {useDeviceInsets} from '../layout/useScreenInsets';
import {KvSize14Weight440, TypographyColors} from '../typography';
import {useAnnouncement} from '../useAnnouncement';
import {ShownToast, useToast} from './useToast';

/** The app's one toast. It joins the sheets' layer as it shows, and so stands above those that are open. */
export function KvToast() {
  const shown = use(ShownToast);
  const {message, icon, position = 'bottom', offset = TOAST_DEFAULT_OFFSET} = shown;
  const insets = useDeviceInsets();
  const show = useToast();
  useAnnouncement(message, {turn: shown});
  // A toast in the words of the one on screen leaves with it.
  useEffect(() => {
    if (!message) return;
    const timer = setTimeout(() => show({message: ''}), TOAST_TIMEOUT);
    return () => clearTimeout(timer);
  }, [message, show]);

  if (!message) return null;
  return (
    <Portal hostName="overlay" style={styles.layer}>
      <View
        role="status"
        testID="toast-enable"
        style={[styles.place, {[position]: insets[position] + offset}]}
      >
        <View style={styles.bubble}>
          {icon ? <View>{icon}</View> : null}
          <View style={[atomicStyles.flexShrinkOne, !!icon && atomicStyles.pl4]}>
            <KvSize14Weight440 isParagraph color={TypographyColors.solid_high_contrast}>
              {message}
            </KvSize14Weight440>
          </View>
        </View>
      </View>
    </Portal>
  );
}

const styles = StyleSheet.create({
  layer: {...StyleSheet.absoluteFill, pointerEvents: 'none'},
  place: {
    position: 'absolute',
    width: '100%',
    minHeight: 60,
    padding: 10,
    alignItems: 'center',
    justifyContent: 'flex-end',
    pointerEvents: 'none',
  },
  bubble: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 30,
    backgroundColor: baseColors.gray_900,
    paddingHorizontal: 10,
    paddingVertical: 6,
  },
});
