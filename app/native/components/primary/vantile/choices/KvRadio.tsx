import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {atomicStyles} from '../atomicStyles';
import {KvPressable} from '../buttons/KvPressable';
import type {Drawn} from '../drawn';
import {KvSize15Weight440, TypographyColors} from '../typography';
import {RadioMark} from './RadioMark';

/** A text, something drawn, or a function that draws it. */
type RadioContent = string | Drawn | (() => Drawn);

export type RadioOption = {
  key: string | number;
  label?: RadioContent;
  subLabel?: RadioContent;
  /** Stands below the texts and outside the press area, which a screen reader takes as one element. */
  control?: ReactNode;
  disabled?: boolean;
  /** A line under the label. */
  isDivider?: boolean;
  /** Takes the key's place in the row's test id. */
  testID?: string;
  /** A caption above the row. */
  prefix?: string;
  prefixIcon?: ReactNode;
  /** A note under the row. */
  postfix?: string;
  postfixIcon?: ReactNode;
};

type Props<Option> = {
  item: Option;
  isChecked: boolean;
  onClickHandler: (option: Option) => void;
  isHorizontal?: boolean;
  showBorder?: boolean;
};

export function KvRadio<Option extends RadioOption>({
  item,
  isChecked,
  onClickHandler,
  isHorizontal = false,
  showBorder = false,
}: Props<Option>) {
  const {disabled: isDisabled = false} = item;
  const color = textColor(isChecked, isDisabled);
  const frame = [
    isHorizontal ? [atomicStyles.flexOne, atomicStyles.justifyContentCenter] : atomicStyles.mb12,
    atomicStyles.cardRadius,
    isDisabled ? atomicStyles.bgGray300 : atomicStyles.bgWhite,
    showBorder && atomicStyles.borderGray200,
  ];
  const row = (
    <KvPressable
      role="radio"
      aria-checked={isChecked}
      disabled={isDisabled}
      testID={`radio-grp-btn radio-${item.testID ?? item.key} ${isChecked ? 'radio-grp-btn--active' : ''}`}
      onPress={() => onClickHandler(item)}
      style={isHorizontal && atomicStyles.flexOne}
    >
      <View style={[!item.control && frame, atomicStyles.py14, atomicStyles.px16]}>
        <View style={styles.line}>
          <View style={atomicStyles.flexOne}>
            <Content color={color} isParagraph keepsSize={isHorizontal}>
              {item.label}
            </Content>
          </View>
          <RadioMark look="row" isChecked={isChecked} isDisabled={isDisabled} />
        </View>
        {item.isDivider && <View style={[atomicStyles.divider, atomicStyles.mt12]} />}
        {item.subLabel ? (
          <View style={atomicStyles.mt12}>
            <Content color={color}>{item.subLabel}</Content>
          </View>
        ) : null}
      </View>
    </KvPressable>
  );
  if (!item.control) return row;
  return (
    <View style={frame}>
      {row}
      {item.control}
    </View>
  );
}

function Content({
  children,
  color,
  isParagraph = false,
  keepsSize,
}: {
  children: RadioContent;
  color: string;
  isParagraph?: boolean;
  keepsSize?: boolean;
}) {
  if (typeof children === 'function') return children();
  if (typeof children !== 'string') return children;
  return (
    <KvSize15Weight440 color={color} isParagraph={isParagraph} keepsSize={keepsSize}>
      {children}
    </KvSize15Weight440>
  );
}

function textColor(isChecked: boolean, isDisabled: boolean) {
  if (isDisabled) return TypographyColors.weak;
  return isChecked ? TypographyColors.high_contrast : TypographyColors.low_contrast;
}

const styles = StyleSheet.create({
  line: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12},
});
