import type {ReactNode} from 'react';
import {View} from 'react-native';
import {INDEX_INITIAL_VALUE, NUMBER_1, NUMBER_4} from '#/domain/numbers';
import {atomicStyles} from '../atomicStyles';
import {KvPressable} from '../buttons/KvPressable';
import {KvSize14Weight440, KvSize15Weight440, KvSize16Weight520, TypographyColors} from '../typography';
import {getRadiusBottom, getRadiusTop, stackCardStyles} from './stackCardStyles';

export type StackCardItem = {
  /** Texts get their style here; anything else is drawn as it is. */
  text?: ReactNode;
  description?: ReactNode;
  value?: ReactNode;
  startIcon?: ReactNode;
  endIcon?: ReactNode;
  /** A note at the foot of the card. */
  subLabel?: string;
  /** Greyed out, and deaf to presses. */
  isCardDisabled?: boolean;
};

type Props = {
  item: StackCardItem;
  onClick?: () => void;
  /** How many cards the stack has, and where this one stands in it. */
  listLength?: number;
  id?: number;
  testID?: string;
  isDisabled?: boolean;
  titleColor?: string;
  /** The value takes only its own width. */
  isSummaryCard?: boolean;
  descriptionGapAbove?: number;
};

/** A row of a menu or of a short list. */
export function BaseStackCard({
  item: {text, description, value, startIcon, endIcon, subLabel, isCardDisabled = false},
  onClick,
  listLength = NUMBER_1,
  id = INDEX_INITIAL_VALUE,
  testID = 'STACK-CARD-0',
  isDisabled = false,
  titleColor = isDisabled ? TypographyColors.weak : TypographyColors.high_contrast,
  isSummaryCard = false,
  descriptionGapAbove = NUMBER_4,
}: Props) {
  const isOff = isDisabled || isCardDisabled;
  return (
    <KvPressable
      role={onClick && 'button'}
      tabIndex={onClick && !isOff ? 0 : -1}
      aria-disabled={isOff || undefined}
      testID={testID}
      onPress={() => {
        if (!isOff) onClick?.();
      }}
      style={[
        isCardDisabled ? stackCardStyles.containerStyleDisabled : stackCardStyles.containerStyle,
        getRadiusTop(id),
        getRadiusBottom(listLength, id),
        atomicStyles.px16,
        atomicStyles.py14,
      ]}
    >
      <View style={[atomicStyles.flexRowVerticalCenter, atomicStyles.justifyContentCenter]}>
        {startIcon ? <View style={atomicStyles.mr10}>{startIcon}</View> : null}
        <View style={[atomicStyles.flexOne, atomicStyles.mr10]}>
          {typeof text === 'string' ? (
            <KvSize16Weight520 color={titleColor} truncate={1} isParagraph>
              {text}
            </KvSize16Weight520>
          ) : (
            text
          )}
          {description ? (
            <View style={{marginTop: descriptionGapAbove}}>
              {typeof description === 'string' ? (
                <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
                  {description}
                </KvSize15Weight440>
              ) : (
                description
              )}
            </View>
          ) : null}
        </View>
        {value ? (
          <View style={[!isSummaryCard && atomicStyles.flexOne, atomicStyles.mr10]}>
            <KvSize16Weight520 color={TypographyColors.weak} textAlign="right" truncate={1}>
              {value}
            </KvSize16Weight520>
          </View>
        ) : null}
        {endIcon ? <View style={stackCardStyles.baseCardChevronAlignment}>{endIcon}</View> : null}
      </View>
      {subLabel ? (
        <>
          <View
            style={[
              isCardDisabled ? atomicStyles.dividerDisabled : atomicStyles.dividerGray100,
              atomicStyles.mt10,
              atomicStyles.mb12,
            ]}
          />
          <KvSize14Weight440 color={TypographyColors.weak} isParagraph>
            {subLabel}
          </KvSize14Weight440>
        </>
      ) : null}
    </KvPressable>
  );
}
