import {Children, cloneElement, isValidElement, type ReactElement, type ReactNode} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import {SAccordionBody} from './SAccordionBody';
import {type HeaderProps, SAccordionHeader} from './SAccordionHeader';

export type ItemProps = {
  /** Whether it starts open; from then on the accordion decides. */
  isOpened?: boolean;
  /** Called when a press on the header opens it. */
  onAccordian?: () => void;
  /** Called on every press of the header. */
  onHeaderClick?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  /** An `SAccordionHeader` and an `SAccordionBody`. */
  children?: ReactNode;
};

export function SAccordionItem({
  isOpened = false,
  onAccordian,
  onHeaderClick,
  containerStyle,
  children,
}: ItemProps) {
  function press() {
    onHeaderClick?.();
    if (!isOpened) onAccordian?.();
  }
  return (
    <View style={containerStyle}>
      {Children.map(children, child => {
        if (!isValidElement(child)) return null;
        if (child.type === SAccordionHeader)
          return cloneElement(child as ReactElement<HeaderProps>, {isOpened, onClick: press});
        return child.type === SAccordionBody && isOpened ? child : null;
      })}
    </View>
  );
}
