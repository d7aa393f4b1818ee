/*
 * Draws a checklist, either with a card for each row or as one joined card. `ExploreCheckList`
 * works out corners and dividing lines from a row's place and hands them to `Row` as a style.
 * `Row` decides from the flags of its record what it shows and whether it can be pressed. Neither
 * keeps any state, so a change shows only when the caller passes a new list.
 */
import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {ErrorSolid} from '#/components/icons/ErrorSolid';
import {GreenTick} from '#/components/icons/GreenTick';
import {SIPChecklistIcon} from '#/components/icons/SIPChecklistIcon';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {SHRINKED_CHECKLIST_COUNT} from '#/domain/numbers';
import {VectorPicture} from '#/platform/vectorPicture';

type CheckListRow = {
  id?: string;
  title?: string;
  description?: string;
  /** The address of a drawing. */
  icon?: string | null;
  /** An icon of the app's own, in place of the drawing. */
  ownIcon?: ReactNode;
  /**
   * Hides the title, leaving the description, and disables the row unless `isClickable` and
   * `onClick` are both set.
   */
  isCompleted?: boolean;
  /**
   * Leaving this out differs from false: the drawing at `icon` appears only for false, and
   * otherwise the app's own icon does. True also marks an unfinished row as urgent if indicators
   * are shown.
   */
  onPriority?: boolean;
  /** Can be opened even when it is done. */
  isClickable?: boolean;
  onClick?: () => void;
};

type Props = {
  checkList: readonly CheckListRow[];
  /** Draws one card of a few rows, in place of a card for each. */
  isShrinked?: boolean;
  /** Marks what is done, and what is urgent. */
  showIndicator?: boolean;
};

export const ExploreCheckList = ({checkList, isShrinked = false, showIndicator = false}: Props) => {
  // Only places the rounded end; it doesn't shorten the list. A caller who wants one card should
  // pass no more rows than the count, or the rest would follow below the rounded corners. With two
  // rows and a count of 3, the last place is 1.
  const last = Math.min(checkList.length, SHRINKED_CHECKLIST_COUNT) - 1;
  return (
    <View style={!isShrinked && atomicStyles.gap12}>
      {checkList.map((row, place) => (
        <Row
          key={row.id ?? `${place} ${row.title}`}
          row={row}
          showIndicator={showIndicator}
          style={[
            styles.row,
            (!isShrinked || place === 0) && styles.top,
            (!isShrinked || place === last) && styles.bottom,
            isShrinked && place !== last && atomicStyles.borderBottomGray200,
          ]}
        />
      ))}
    </View>
  );
};

type RowProps = {row: CheckListRow; showIndicator: boolean; style: StyleProp<ViewStyle>};

function Row({row, showIndicator, style}: RowProps) {
  const {id, title, description, icon, ownIcon, isCompleted, onPriority, isClickable, onClick} = row;
  // A row with the id `kyc` has `kyc-checklist-proceed` on its arrow; without an id there are no
  // test ids.
  const testID = (part: string) => id && `${id}-checklist-${part}`;
  return (
    <KvPressable
      role={onClick && 'button'}
      testID={id}
      disabled={isCompleted && !(isClickable && onClick)}
      onPress={onClick}
      style={style}
    >
      <View style={styles.icon}>
        {icon && onPriority === false ? (
          <VectorPicture uri={icon} size={22} />
        ) : (
          (ownIcon ?? <SIPChecklistIcon />)
        )}
        {showIndicator && (
          <View testID={testID(isCompleted ? 'completed' : 'incomplete')} style={styles.indicator}>
            {isCompleted ? <GreenTick /> : onPriority && <ErrorSolid />}
          </View>
        )}
      </View>
      <View style={[atomicStyles.flexOne, atomicStyles.gap4]}>
        {!isCompleted && <KvSize16Weight520 isParagraph>{title}</KvSize16Weight520>}
        <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
          {description}
        </KvSize15Weight440>
      </View>
      {(isClickable || (onClick && !isCompleted)) && (
        <View testID={testID('proceed')}>
          <ChevronRight />
        </View>
      )}
    </KvPressable>
  );
}

/**
 * Shared by top and bottom, so a row that has both styles is a card with four equal corners.
 */
const RADIUS = 14;
const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16, backgroundColor: baseColors.white},
  top: {borderTopLeftRadius: RADIUS, borderTopRightRadius: RADIUS},
  bottom: {borderBottomLeftRadius: RADIUS, borderBottomRightRadius: RADIUS},
  icon: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: baseColors.gray_100,
  },
  indicator: {position: 'absolute', right: -3, bottom: -3},
});
