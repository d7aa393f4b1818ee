import {useHeaderHeight} from '@react-navigation/elements';
import {BlurView} from 'expo-blur';
import {useLayoutEffect, useState} from 'react';
import {type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet} from 'react-native';
import {ANDROID_HEADER_HEIGHT, IOS_HEADER_HEIGHT} from '#/domain/accountConstants';
import {deviceOS} from '#/platform/os';
import {useStackNavigation} from '#/state/hooks';
import {atomicStyles} from './primary/vantile/atomicStyles';

/** Gives a list's `onScroll`. Once the title on the page has scrolled away, it shows in the header, over the blurred page. */
export function useScrolledTitle(title: string) {
  const navigation = useStackNavigation();
  const threshold = useHeaderHeight() - (deviceOS() === 'ios' ? IOS_HEADER_HEIGHT : ANDROID_HEADER_HEIGHT);
  const [isScrolled, setScrolled] = useState(false);
  useLayoutEffect(() => {
    const background = isScrolled
      ? {headerBackground: () => <BlurView tint="light" intensity={60} style={StyleSheet.absoluteFill} />}
      : {headerBackground: undefined, headerStyle: atomicStyles.bgKvLight};
    navigation.setOptions({title: isScrolled ? title : '', ...background});
  }, [navigation, title, isScrolled]);
  return ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) =>
    setScrolled(nativeEvent.contentOffset.y > threshold);
}
