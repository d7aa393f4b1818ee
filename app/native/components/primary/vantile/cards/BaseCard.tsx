import {type ComponentProps, type ReactNode, useEffect, useId, useRef, useState} from 'react';
import {StyleSheet, View, type ViewProps, type ViewStyle} from 'react-native';
import type {SwipeableMethods} from 'react-native-gesture-handler/ReanimatedSwipeable';
import {Delete} from '#/components/icons/Delete';
import {screen} from '#/components/screen';
import {atomicStyles} from '../atomicStyles';
import {baseColors} from '../baseColors';
import {KvPressable} from '../buttons/KvPressable';
import type {Drawn} from '../drawn';
import {baseCardStyles} from './baseCardStyles';
import {Nudge} from './Nudge';

/** Closes an open row. `current` gives the handle itself, for callers that treat it as a ref. */
export class SwipeHandle {
  constructor(readonly close: () => void) {}
  get current() {
    return this;
  }
}

type Corner = `border${'Top' | 'Bottom'}${'Left' | 'Right'}Radius` | 'borderRadius';
type Corners = {[Name in Corner]?: number};
/** Only the browser's views know keys. */
type KeyPress = {key: string; repeat: boolean; target: {tagName: string}};
type Actions = Pick<ViewProps, 'accessibilityActions' | 'onAccessibilityAction'> | false;

export type BaseCardProps = {
  /** Handed to `onCardPress`. */
  id?: string | number;
  logo?: Drawn;
  roundLogo?: boolean;
  hideBorderLogo?: boolean;
  primaryText?: Drawn;
  secondaryText?: Drawn;
  noMaringForSecondaryText?: boolean;
  shouldCenterAlignText?: boolean;
  /** The right column: a label above, a field in the middle, a value below. */
  label?: Drawn;
  textInput?: Drawn;
  value?: Drawn;
  /** A control at the end of the row: one among the labels would be out of VoiceOver's reach. */
  accessory?: Drawn;
  /** Stands under a line. */
  bottomInfo?: Drawn;
  /** Takes the place of the card's own round corners. */
  customBorder?: Corners;
  isLightBackground?: boolean;
  isDarkGrayBackground?: boolean;
  /** A drag to the left uncovers the delete panel. */
  isSwipeEnabled?: boolean;
  /** The card itself can't be pressed or swiped; its logo and its first line can. */
  disabled?: boolean;
  /** Moves the card aside and back when its screen comes into focus. */
  showAnimation?: boolean;
  onCardPress?: (id?: string | number) => void;
  /** Called when the panel is open, or by the key or a screen reader: the caller removes the card or closes it. */
  onCardRightSwipe?: (handle: SwipeHandle) => void;
  onLogoClick?: (() => void) | null;
  onPrimaryClick?: (() => void) | null;
  testID?: string;
};

/** A fund, a holding or another entry of a list. */
export function BaseCard(props: BaseCardProps) {
  const {id, isSwipeEnabled = false, disabled = false, showAnimation = false, onCardPress} = props;
  const corners =
    props.customBorder && Object.keys(props.customBorder).length > 0
      ? props.customBorder
      : atomicStyles.cardRadius;
  const canSwipe = isSwipeEnabled && !disabled;
  const row = useRef<SwipeableMethods>(null);
  // A browser ends a drag of the mouse with a click.
  const isDragged = useRef(false);
  const name = useId();
  const remove = () => props.onCardRightSwipe?.(new SwipeHandle(() => row.current?.close()));
  const keys = canSwipe && {
    'aria-labelledby': onCardPress ? undefined : name,
    'aria-keyshortcuts': 'Delete',
    // In a field the key deletes a character.
    onKeyDown: ({key, repeat, target}: KeyPress) => {
      if (key === 'Delete' && !repeat && target.tagName !== 'INPUT') remove();
    },
  };
  const deletion = canSwipe && {
    accessibilityActions: [{name: 'delete', label: 'Delete'}],
    onAccessibilityAction: remove,
  };
  const opening = !!onCardPress &&
    !disabled && {
      accessibilityActions: [{name: 'activate', label: 'Open'}],
      onAccessibilityAction: () => onCardPress(id),
    };
  const holdsControls = !!(props.textInput || props.accessory || props.onLogoClick || props.onPrimaryClick);
  const body = (
    <Body
      {...props}
      name={name}
      corners={corners}
      nameActions={holdsControls && (canSwipe ? deletion : opening)}
    />
  );
  const content = (
    <KvPressable
      {...keys}
      {...(!holdsControls && deletion)}
      turnsOffPressOpactity
      // iOS reads a pressable as one element, and would hide the controls in it. The fund's name then offers to delete or open it.
      accessible={(!!onCardPress || canSwipe) && !holdsControls}
      role={onCardPress ? 'button' : canSwipe ? 'group' : undefined}
      tabIndex={canSwipe || (onCardPress && !disabled) ? 0 : -1}
      aria-disabled={disabled || undefined}
      testID={props.testID ?? ''}
      onPress={() => {
        if (!disabled && !isDragged.current) onCardPress?.(id);
      }}
      style={atomicStyles.flexRow}
    >
      <View style={atomicStyles.fullWidth}>
        {showAnimation ? (
          <Nudge behind={isSwipeEnabled && <DeletePanel corners={corners} />}>{body}</Nudge>
        ) : (
          body
        )}
      </View>
    </KvPressable>
  );
  if (!canSwipe) return content;
  return (
    <Swipeable
      row={row}
      panel={<DeletePanel corners={corners} />}
      onDrag={isUnderWay => {
        isDragged.current = isUnderWay;
      }}
      onOpen={remove}
    >
      {content}
    </Swipeable>
  );
}

const SwipeRow = screen(() => import('./SwipeRow').then(module => module.SwipeRow));

let canDrag = false;

/** The first cards show at once, and can be dragged when the gesture library is there. */
function Swipeable(props: ComponentProps<typeof SwipeRow>) {
  const [isReady, setIsReady] = useState(canDrag);
  useEffect(() => {
    if (canDrag) return;
    SwipeRow.warm().then(() => {
      canDrag = true;
      setIsReady(true);
    });
  }, []);
  return isReady ? <SwipeRow {...props} /> : props.children;
}

const DeletePanel = ({corners}: {corners: Corners}) => (
  <View style={[baseCardStyles.deleteTextWrapper, corners, styles.panel]}>
    <Delete stroke={baseColors.white} />
  </View>
);

function Body({
  id,
  logo,
  roundLogo = false,
  hideBorderLogo = false,
  primaryText,
  secondaryText,
  noMaringForSecondaryText = false,
  shouldCenterAlignText = false,
  label,
  textInput,
  value,
  accessory,
  bottomInfo,
  isLightBackground = false,
  isDarkGrayBackground = false,
  onLogoClick,
  onPrimaryClick,
  name,
  nameActions,
  corners,
}: BaseCardProps & {name: string; nameActions: Actions; corners: Corners}) {
  const isTinted = isLightBackground || isDarkGrayBackground;
  return (
    <View
      style={[
        baseCardStyles.dimensions,
        atomicStyles.px12,
        atomicStyles.py10,
        isDarkGrayBackground && atomicStyles.bgGray100,
        isLightBackground && atomicStyles.bgGray50,
        corners,
      ]}
    >
      <View style={atomicStyles.flexRow}>
        {logo ? (
          <MaybePressable
            onPress={onLogoClick}
            isRepeated
            testID={`test-on-logo-click-${id}`}
            style={atomicStyles.mr10}
          >
            <View
              style={[
                baseCardStyles.imageStyle as ViewStyle,
                roundLogo ? atomicStyles.br100 : atomicStyles.br8,
                !hideBorderLogo && baseCardStyles.borderStyle,
                styles.logo,
              ]}
            >
              {logo}
            </View>
          </MaybePressable>
        ) : null}
        <View
          id={name}
          testID="base-card-primary-label"
          style={[atomicStyles.flexOne, shouldCenterAlignText && atomicStyles.alignSelfCenter]}
        >
          <MaybePressable
            onPress={onPrimaryClick}
            actions={nameActions}
            testID={`test-on-primary-click-${id}`}
          >
            {primaryText}
          </MaybePressable>
          {secondaryText ? (
            <View style={!noMaringForSecondaryText && atomicStyles.mt6}>{secondaryText}</View>
          ) : null}
        </View>
        {label || textInput || value ? (
          <View style={styles.rightColumn}>
            {label}
            {textInput ? (
              <View style={[atomicStyles.mt2, atomicStyles.alignItemsEnd]}>{textInput}</View>
            ) : null}
            {value ? (
              <View testID="base-card-value" style={[atomicStyles.mt6, atomicStyles.alignItemsEnd]}>
                {value}
              </View>
            ) : null}
          </View>
        ) : null}
        {accessory}
      </View>
      {bottomInfo && !(Array.isArray(bottomInfo) && bottomInfo.length === 0) ? (
        <View
          testID="base-card-additional-info"
          style={[
            isTinted ? baseCardStyles.bottomInfoWithLightBackground : baseCardStyles.bottomInfo,
            atomicStyles.mt10,
            atomicStyles.pt8,
          ]}
        >
          {bottomInfo}
        </View>
      ) : null}
    </View>
  );
}

/** A press area if there is something to call, otherwise a plain view. */
const MaybePressable = ({
  onPress,
  isRepeated = false,
  actions,
  testID,
  style,
  children,
}: {
  onPress?: (() => void) | null;
  /** Another control does the same, so keys and screen readers pass over this one. */
  isRepeated?: boolean;
  actions?: Actions;
  testID: string;
  style?: ViewStyle;
  children: ReactNode;
}) =>
  onPress ? (
    <KvPressable
      {...actions}
      {...(isRepeated ? {accessible: false, 'aria-hidden': true, tabIndex: -1} : {role: 'button'})}
      testID={testID}
      onPress={() => onPress()}
      style={style}
    >
      {children}
    </KvPressable>
  ) : (
    <View {...actions} accessible={!!actions} style={style}>
      {children}
    </View>
  );

const styles = StyleSheet.create({
  panel: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingHorizontal: 24,
    paddingVertical: 20,
  },
  logo: {alignItems: 'center', justifyContent: 'center'},
  rightColumn: {marginLeft: 16, alignItems: 'flex-end', alignSelf: 'flex-end', justifyContent: 'center'},
});
