import {NavigationContext} from '@react-navigation/native';
import type {StackNavigationOptions} from '@react-navigation/stack';
import {LinearGradient} from 'expo-linear-gradient';
import {type ReactNode, type Ref, type RefObject, use, useLayoutEffect, useState} from 'react';
import {
  KeyboardAvoidingView,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import {SCROLL_EVENT_THRESHOLD} from '#/domain/accountConstants';
import {useColumnSize} from '#/platform/column';
import {deviceOS} from '#/platform/os';
import {atomicStyles} from '../atomicStyles';
import {baseColors} from '../baseColors';
import {ANDROID_KEYBOARD_OFFSET, IOS_KEYBOARD_OFFSET} from '../constants';
import {KvSize15Weight440, KvSize25Weight600, TypographyColors} from '../typography';
import {noTitle} from './headerTitles';
import {SContainerView} from './SContainerView';
import {useNextTitle} from './useNextTitle';
import {useScreenInsets} from './useScreenInsets';

type Props = Pick<ScrollViewProps, 'onContentSizeChange' | 'onLayout' | 'showsVerticalScrollIndicator'> & {
  children?: ReactNode;
  /** Stands above the page; once that has scrolled away, in the header. */
  title?: string;
  /** A small line above the title. */
  screenHeading?: string;
  headerBackgroundColor?: string;
  headerTransparent?: boolean;
  customNavigationOptions?: StackNavigationOptions;
  /** Cuts a long title in the header. */
  isBrookling?: boolean;
  hideScreenTitle?: boolean;
  /** An element of the page that shows the title in place of the usual heading. */
  titleContainerRef?: RefObject<View | null>;
  titleContainerOffsetFromBottom?: number;
  /** Stays at the foot of the screen. */
  footerSection?: ReactNode;
  /** Stays above the page. */
  stickyElement?: ReactNode;
  contentContainerStyle?: StyleProp<ViewStyle>;
  /** The scrolling page itself, for screens that move it. */
  contentTopOffsetRef?: Ref<ScrollView>;
  /** Keeps the field that is typed in above the keyboard. */
  keyboardAwareScrollView?: boolean;
  /** Lets the page give way to the keyboard. */
  keyboardAvoidingView?: boolean;
  /** Replaces the usual room between that field and the keyboard. */
  extraScrollHeight?: number;
  noHeaderMargin?: boolean;
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
};

/** A long title in the header keeps this far from the edges, and so clear of the buttons there. */
const HEADER_BUTTON_ROOM = 56;

/** A scrolling page with its title, and a foot that stays in place. */
export function AppLayout({
  children,
  title,
  screenHeading,
  headerBackgroundColor = baseColors.bg,
  headerTransparent = true,
  customNavigationOptions,
  isBrookling = false,
  hideScreenTitle = false,
  titleContainerRef,
  titleContainerOffsetFromBottom = 0,
  footerSection,
  stickyElement,
  contentContainerStyle,
  contentTopOffsetRef,
  showsVerticalScrollIndicator = true,
  keyboardAwareScrollView = false,
  keyboardAvoidingView = false,
  extraScrollHeight,
  noHeaderMargin = false,
  onScroll,
  onContentSizeChange,
  onLayout,
}: Props) {
  const navigation = use(NavigationContext);
  const {width} = useColumnSize();
  // A page without a foot goes on behind the home indicator, and ends above it.
  const {bottom} = useScreenInsets();
  const below = footerSection ? 0 : bottom;
  const [isTitleInHeader, setTitleInHeader] = useState(false);
  const [isNearBottom, setNearBottom] = useState(false);
  useNextTitle(title);

  useLayoutEffect(() => {
    const headerTitle = isBrookling && title && title.length > 22 ? `${title.slice(0, 22)}...` : title;
    navigation?.setOptions({
      headerTransparent,
      headerShadowVisible: false,
      headerTitleAlign: 'center',
      headerTitle: (isTitleInHeader && headerTitle) || noTitle,
      headerTitleContainerStyle: {maxWidth: width - 2 * HEADER_BUTTON_ROOM},
      headerStyle: {backgroundColor: headerBackgroundColor},
      ...customNavigationOptions,
    });
  }, [
    navigation,
    title,
    width,
    isTitleInHeader,
    isBrookling,
    headerTransparent,
    headerBackgroundColor,
    customNavigationOptions,
  ]);

  function scroll(event: NativeSyntheticEvent<NativeScrollEvent>) {
    const {contentOffset, contentSize, layoutMeasurement} = event.nativeEvent;
    const threshold = screenHeading ? 60 : 32;
    if (titleContainerRef?.current)
      titleContainerRef.current.measureInWindow((_x, top, _width, height) =>
        setTitleInHeader(top + height - titleContainerOffsetFromBottom <= threshold),
      );
    else setTitleInHeader(contentOffset.y > threshold);
    setNearBottom(layoutMeasurement.height + contentOffset.y >= contentSize.height - 5);
    onScroll?.(event);
  }

  const page = (
    <ScrollView
      ref={contentTopOffsetRef}
      // The arrow keys scroll it, even when nothing on it takes the focus.
      tabIndex={0}
      bounces={false}
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets={keyboardAwareScrollView}
      showsVerticalScrollIndicator={showsVerticalScrollIndicator}
      scrollEventThrottle={SCROLL_EVENT_THRESHOLD}
      onScroll={scroll}
      onScrollEndDrag={scroll}
      onContentSizeChange={onContentSizeChange}
      onLayout={onLayout}
      style={{marginBottom: -below}}
      contentContainerStyle={[atomicStyles.flexGrowOne, {paddingBottom: below}]}
    >
      {keyboardAwareScrollView && stickyElement}
      {!hideScreenTitle && (
        <View style={[styles.titleBlock, {backgroundColor: headerBackgroundColor}]}>
          {!!screenHeading && (
            <View style={atomicStyles.mb12}>
              <KvSize15Weight440 color={TypographyColors.weak}>{screenHeading}</KvSize15Weight440>
            </View>
          )}
          {!titleContainerRef && !!title && (
            <View accessible role="heading">
              <KvSize25Weight600 isParagraph>{title}</KvSize25Weight600>
            </View>
          )}
        </View>
      )}
      <View style={[atomicStyles.flexGrowOne, atomicStyles.px12, atomicStyles.pb16, contentContainerStyle]}>
        {children}
      </View>
    </ScrollView>
  );

  const isAndroid = deviceOS() === 'android';
  // A foot stands right above Android's keyboard, which covers the navigation bar and the room that is kept for it.
  const androidOffset = footerSection ? -bottom : ANDROID_KEYBOARD_OFFSET;
  return (
    <KeyboardAvoidingView
      style={atomicStyles.flexOne}
      behavior={isAndroid ? 'height' : 'padding'}
      keyboardVerticalOffset={extraScrollHeight ?? (isAndroid ? androidOffset : IOS_KEYBOARD_OFFSET)}
      // Android's window never shrinks for the keyboard; on iOS a keyboard-aware page scrolls the field into view by itself.
      enabled={keyboardAvoidingView || isAndroid}
    >
      <SContainerView noHeaderMargin={noHeaderMargin} notchAreabackground={baseColors.bg}>
        {!keyboardAwareScrollView && stickyElement}
        {page}
        {footerSection && (
          <View style={atomicStyles.mx12}>
            {!isNearBottom && fade}
            {footerSection}
          </View>
        )}
      </SContainerView>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  titleBlock: {paddingHorizontal: 20, paddingTop: 14, paddingBottom: 8},
  fade: {position: 'absolute', top: -30, width: '100%', height: 35, pointerEvents: 'none'},
});

/** Fades the page out above the foot, under which it goes on. */
const fade = (
  <LinearGradient
    colors={['rgba(242, 239, 237, 0.1)', baseColors.bg]}
    locations={[0.2, 1]}
    style={styles.fade}
  />
);
