import {type ReactNode, useState} from 'react';
import {type StyleProp, StyleSheet, Switch, View, type ViewStyle} from 'react-native';
import {deviceOS} from '#/platform/os';
import {atomicStyles} from '../atomicStyles';
import {SWITCH_ANDROID_PADDING, SWITCH_IOS_PADDING} from '../constants';
import {KvSize15Weight440, KvSize16Weight460, TypographyColors} from '../typography';
import {switchColors, switchMargin} from './switchColors';

type Props = {
  label?: ReactNode;
  /** Called with the new state, after the switch has moved. */
  onToggle: (isOn: boolean) => void;
  /** The switch follows it whenever it changes, and otherwise stays where the user left it. */
  enabled?: boolean;
  /** Corners and margins, in place of round corners all around. */
  cardStyles?: StyleProp<ViewStyle>;
  isDisabled?: boolean;
  testID?: string;
  icon?: ReactNode;
  description?: string;
  /** Puts the label and a second icon in one row. */
  secondaryIconEnabled?: boolean;
  secondaryIconDetails?: () => ReactNode;
};

export function SwitchCard({
  label,
  onToggle,
  enabled = false,
  cardStyles = atomicStyles.br13,
  isDisabled = false,
  testID = 'switch-0',
  icon,
  description,
  secondaryIconEnabled = false,
  secondaryIconDetails,
}: Props) {
  const [given, setGiven] = useState(enabled);
  const [isOn, setIsOn] = useState(enabled);
  if (given !== enabled) {
    setGiven(enabled);
    setIsOn(enabled);
  }
  function toggle() {
    setIsOn(!isOn);
    onToggle(!isOn);
  }
  const isIOS = deviceOS() === 'ios';
  const switchPadding = isIOS ? SWITCH_IOS_PADDING : SWITCH_ANDROID_PADDING;
  return (
    <View style={[styles.card, {paddingRight: switchPadding}, cardStyles]}>
      {icon}
      <View style={[atomicStyles.flexOne, atomicStyles.py12, !!icon && atomicStyles.pl8]}>
        <View style={secondaryIconEnabled && [atomicStyles.flexRowVerticalCenter, atomicStyles.gap6]}>
          <KvSize16Weight460 color={TypographyColors.bold} isParagraph>
            {label}
          </KvSize16Weight460>
          {secondaryIconDetails?.()}
        </View>
        {description ? (
          <View style={atomicStyles.mt8}>
            <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
              {description}
            </KvSize15Weight440>
          </View>
        ) : null}
      </View>
      <View {...switchMargin} style={[styles.switch, {paddingVertical: switchPadding}]}>
        <Switch
          {...switchColors}
          testID={testID}
          aria-label={typeof label === 'string' ? label : undefined}
          value={isOn}
          onValueChange={toggle}
          disabled={isDisabled}
          // With colours of our own only iOS dims it.
          style={isDisabled && !isIOS && {opacity: 0.5}}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {...atomicStyles.flexRowVerticalCenter, ...atomicStyles.bgWhite, ...atomicStyles.pl16},
  switch: {alignSelf: 'stretch', justifyContent: 'center', paddingLeft: 9},
});
