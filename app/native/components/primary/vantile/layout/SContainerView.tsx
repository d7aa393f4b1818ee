import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '../atomicStyles';
import {useMarginTopStyle} from './useMarginTopStyle';
import {useScreenInsets} from './useScreenInsets';

type Props = {
  children?: ReactNode;
  /** Painted behind the notch and the home indicator too. */
  notchAreabackground?: string;
  /** Lets the content begin under the header. */
  noHeaderMargin?: boolean;
  testID?: string;
};

/** A screen's outermost container: clear of the header and of what the phone keeps for itself. */
export function SContainerView({children, notchAreabackground, noHeaderMargin = false, testID}: Props) {
  const belowHeader = useMarginTopStyle();
  const {top, bottom} = useScreenInsets();
  return (
    <View
      testID={testID}
      style={[
        atomicStyles.flexOne,
        {backgroundColor: notchAreabackground, paddingBottom: bottom},
        // Padding, so that the background goes on behind the transparent header.
        {paddingTop: noHeaderMargin ? top : belowHeader.marginTop},
      ]}
    >
      {children}
    </View>
  );
}
