import {createElement, useLayoutEffect} from 'react';
import {StyleSheet, View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {noteUncovered} from '#/components/primary/vantile/buttons/useIntendedPress';
import {KvSize15Weight460, TypographyColors} from '#/components/primary/vantile/typography';
import {useAnnouncement} from '#/components/primary/vantile/useAnnouncement';
import {useColumnSize} from '#/platform/column';
import {useFocusPause} from '#/platform/focusTrap';
import {type RootState, useAppSelector} from '#/state/store';
import {CircleAnimation} from './CircleAnimation';

type Props = {
  /** Shows it whatever the store says. */
  isLoaderShown?: boolean;
  /** Lays it out within the page instead of covering the screen. */
  noHeight?: boolean;
};

/** Covers the screen while the app waits for the service. */
export function Loader({isLoaderShown = false, noHeight = false}: Props) {
  const {isLoaderVisible, loadingMessage} = useAppSelector(state => state.loader);
  const isShown = isLoaderVisible || isLoaderShown;
  const size = useColumnSize();
  useFocusPause(isShown);
  // Beside the app's own loader, one within a page draws the message too.
  useAnnouncement(
    !isLoaderShown && isLoaderVisible && typeof loadingMessage === 'string' ? loadingMessage : '',
  );
  useLayoutEffect(() => (isLoaderVisible ? noteUncovered : undefined), [isLoaderVisible]);

  if (!isShown) return null;
  return (
    <View style={[styles.loader, size, noHeight ? styles.inPage : styles.covering]}>
      <View testID="app-loader" role="status" aria-label="Loading" style={atomicStyles.alignItemsCenter}>
        <CircleAnimation />
        <View style={[atomicStyles.mt20, atomicStyles.px20]}>
          <Message message={loadingMessage} />
        </View>
      </View>
    </View>
  );
}

function Message({message}: {message: RootState['loader']['loadingMessage']}) {
  if (typeof message === 'function') return createElement(message);
  if (typeof message !== 'string') return message;
  return (
    message && (
      <KvSize15Weight460 isParagraph color={TypographyColors.bold} textAlign="center">
        {message}
      </KvSize15Weight460>
    )
  );
}

const styles = StyleSheet.create({
  loader: {zIndex: 1000, alignItems: 'center'},
  covering: {
    position: 'absolute',
    top: 0,
    left: 0,
    justifyContent: 'center',
    backgroundColor: baseColors.bg,
  },
  inPage: {flexGrow: 1, flexShrink: 1, overflow: 'hidden', paddingTop: 100},
});
