import type {ReactNode} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvSize18Weight600} from '#/components/primary/vantile/typography';

export type WidgetProps = {
  /**
   * With "advisory", the tab's value, a widget keeps a distance to the one above. Elsewhere
   * `additionalStyles` sets its position.
   */
  variant?: string;
  additionalStyles?: StyleProp<ViewStyle>;
};

type Props = WidgetProps & {
  testID?: string;
  title?: string;
  /** Shown on the right of the title. */
  aside?: ReactNode;
  tabStyle?: StyleProp<ViewStyle>;
  /** Uses `additionalStyles` on the tab too. */
  isAlwaysStyled?: boolean;
  children: ReactNode;
};

export function WidgetFrame({
  variant = 'advisory',
  additionalStyles,
  testID,
  title,
  aside,
  tabStyle,
  isAlwaysStyled,
  children,
}: Props) {
  const isOnTab = variant === 'advisory';
  return (
    <View
      testID={testID}
      style={[isOnTab && (tabStyle ?? a.pt40), (!isOnTab || isAlwaysStyled) && additionalStyles]}
    >
      {!!title && (
        <View style={[a.flexRowVerticalCenter, a.gap16, a.mx8, a.mb16]}>
          <View accessible role="heading" style={a.flexOne}>
            <KvSize18Weight600 isParagraph>{title}</KvSize18Weight600>
          </View>
          {aside}
        </View>
      )}
      {children}
    </View>
  );
}

export const WHITE_CARD = [a.bgWhite, a.cardRadius, a.overflowHidden];
