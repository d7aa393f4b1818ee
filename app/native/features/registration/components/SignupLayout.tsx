import type {ComponentProps, ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {type ButtonAction, KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {
  KvSize14Weight440,
  KvSize15Weight440,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {asPress} from '#/state/presses';

type Props = Omit<ComponentProps<typeof AppLayout>, 'footerSection' | 'contentContainerStyle'> & {
  /** What the screen is for, below its title. */
  intro?: string;
  /** One below the other, at the foot of the screen. */
  buttonActions: ButtonAction[];
  /** A small text above the buttons. */
  footerNote?: ReactNode;
};

/** A registration screen: its title, the fields, which stay above the keyboard, and the buttons. `useSignupBack` gives it its way back. */
export const SignupLayout = ({intro, buttonActions, footerNote, children, ...layout}: Props) => (
  <AppLayout
    keyboardAwareScrollView
    {...layout}
    footerSection={
      <View style={atomicStyles.gap16}>
        {!!footerNote && (
          <View style={atomicStyles.px8}>
            <KvSize14Weight440 isParagraph textAlign="center" color={TypographyColors.weak}>
              {footerNote}
            </KvSize14Weight440>
          </View>
        )}
        <KvFooterButton alignment="column" buttonActions={buttonActions.map(keepingScreen)} />
      </View>
    }
  >
    {intro ? (
      <View style={[atomicStyles.px8, atomicStyles.pb24]}>
        <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
          {intro}
        </KvSize15Weight440>
      </View>
    ) : (
      <View style={atomicStyles.pt16} />
    )}
    {children}
  </AppLayout>
);

/** If a press gets no answer, the step stays below the error page. */
const keepingScreen = ({onPress, ...action}: ButtonAction): ButtonAction => ({
  ...action,
  onPress: () => void asPress(async () => onPress?.()),
});
