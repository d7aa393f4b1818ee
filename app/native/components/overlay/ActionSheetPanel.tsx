import {BlurView} from 'expo-blur';
import type {ReactNode} from 'react';
import {ScrollView, View} from 'react-native';
import {GestureDetector} from 'react-native-gesture-handler';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import type {ButtonVariants} from '#/components/primary/vantile/buttons/buttonVariants';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {
  KvSize14Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {SheetFrame} from './SheetFrame';
import {useDragDown} from './useDragDown';
import {useSheetRoom} from './useSheetRoom';

export type ActionSheetContent = {
  headerText?: string;
  secondaryText?: string;
  children?: ReactNode;
  footer: {text: string; onPress: () => void; testID?: string; buttonVariant?: ButtonVariants};
};

export function ActionSheetPanel({
  onClose,
  headerText,
  secondaryText,
  children,
  footer,
}: ActionSheetContent & {onClose: () => void}) {
  const {drag, dragged, scroll, onScroll, content} = useDragDown(onClose);
  const {room, bottom} = useSheetRoom();
  return (
    <SheetFrame
      onClose={onClose}
      label={headerText}
      backdrop={
        <BlurView tint="dark" style={atomicStyles.flexOne}>
          <View style={[atomicStyles.flexOne, atomicStyles.bgBlack300]} />
        </BlurView>
      }
      drag={drag}
      dragged={dragged}
      style={{maxHeight: room}}
    >
      <GestureDetector gesture={scroll}>
        <ScrollView
          testID="action-sheet"
          bounces={false}
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          scrollEventThrottle={16}
          onScroll={onScroll}
          contentContainerStyle={content}
          style={[atomicStyles.px12, {flexGrow: 0, flexShrink: 1, maxHeight: room * 0.7}]}
        >
          {headerText && (
            <View
              accessible
              role="heading"
              style={[atomicStyles.ml8, secondaryText ? atomicStyles.mb8 : atomicStyles.mb24]}
            >
              <KvSize15Weight520 color={TypographyColors.white}>{headerText}</KvSize15Weight520>
            </View>
          )}
          {secondaryText && (
            <View style={[atomicStyles.ml8, atomicStyles.mb24]}>
              <KvSize14Weight440 color={TypographyColors.white700}>{secondaryText}</KvSize14Weight440>
            </View>
          )}
          {children}
        </ScrollView>
      </GestureDetector>
      <View style={[atomicStyles.mt24, atomicStyles.mx12, {marginBottom: Math.max(bottom + 12, 30)}]}>
        <KvButton variant={footer.buttonVariant} testID={footer.testID} onPress={footer.onPress}>
          {footer.text}
        </KvButton>
      </View>
    </SheetFrame>
  );
}
