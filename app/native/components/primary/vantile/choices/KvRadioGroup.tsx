import type {ReactNode} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import {atomicStyles} from '../atomicStyles';
import {KvSize15Weight440, KvSize15Weight520, TypographyColors} from '../typography';
import {KvRadio, type RadioOption} from './KvRadio';

export type {RadioOption};

type Props<Option> = {
  options?: Option[];
  /** The option with this key is checked. */
  selectedOption?: {key?: string | number} | null;
  /** Gets the pressed option as it was given, the one that is checked already too. */
  onClickHandler: (option: Option) => void;
  isHorizontal?: boolean;
  headerText?: string;
  headerIcon?: ReactNode;
  headerStyle?: StyleProp<ViewStyle>;
  showBorder?: boolean;
};

export function KvRadioGroup<Option extends RadioOption>({
  options = [],
  selectedOption,
  onClickHandler,
  isHorizontal = false,
  headerText = '',
  headerIcon,
  headerStyle,
  showBorder = false,
}: Props<Option>) {
  return (
    <View role="radiogroup" aria-label={headerText || undefined}>
      <Caption icon={headerIcon} text={headerText} style={headerStyle} />
      <View style={isHorizontal ? atomicStyles.flexRow : atomicStyles.justifyContentCenter}>
        {options.map((option, index) => (
          <View
            key={option.key}
            style={isHorizontal && [atomicStyles.flexOne, index === 0 && atomicStyles.mr8]}
          >
            <Caption icon={option.prefixIcon} text={option.prefix} style={headerStyle} />
            <KvRadio
              item={option}
              isChecked={option.key === selectedOption?.key}
              onClickHandler={onClickHandler}
              isHorizontal={isHorizontal}
              showBorder={showBorder}
            />
            <Caption icon={option.postfixIcon} text={option.postfix} style={headerStyle} isNote />
          </View>
        ))}
      </View>
    </View>
  );
}

type CaptionProps = {icon?: ReactNode; text?: string; style?: StyleProp<ViewStyle>; isNote?: boolean};

function Caption({icon, text, style, isNote = false}: CaptionProps) {
  return (
    <View style={atomicStyles.flexRowVerticalCenter}>
      {icon ? <View style={[atomicStyles.mb16, atomicStyles.ml8]}>{icon}</View> : null}
      {text ? (
        <View
          style={[
            atomicStyles.pt2,
            isNote ? atomicStyles.mb32 : atomicStyles.mb16,
            atomicStyles.ml8,
            atomicStyles.flexShrinkOne,
            style,
          ]}
        >
          {isNote ? (
            <KvSize15Weight440 color={TypographyColors.weak}>{text}</KvSize15Weight440>
          ) : (
            <KvSize15Weight520 color={TypographyColors.base}>{text}</KvSize15Weight520>
          )}
        </View>
      ) : null}
    </View>
  );
}
