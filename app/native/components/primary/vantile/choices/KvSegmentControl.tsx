import {useEffect, useState} from 'react';
import {Animated, StyleSheet, View} from 'react-native';
import {NUMBER_20} from '#/domain/numbers';
import {useColumnSize} from '#/platform/column';
import {nativeDriver} from '#/platform/nativeDriver';
import {atomicStyles} from '../atomicStyles';
import {baseColors} from '../baseColors';
import {KvPressable} from '../buttons/KvPressable';
import {KvSize16Weight520, TypographyColors} from '../typography';

type Props = {
  tabs?: readonly string[];
  onChange?: (index: number) => void;
  /** Below 0, none is chosen. */
  currentIndex?: number;
  segmentedControlBackgroundColor?: string;
  activeSegmentBackgroundColor?: string;
  /** The colour of the selected tab's label. */
  textColor?: string;
  /** How much narrower than the screen the control is. */
  containerWidth?: number;
  /** Each tab has it, with its position after a dash. */
  testID?: string;
  /** A count beside a tab's label, by position; an empty text for none. */
  badges?: readonly string[];
  marginVertical?: number;
};

const INSET = 2;

/** One of a few views, side by side. The parent keeps the choice. */
export function KvSegmentControl({
  tabs = [],
  onChange,
  currentIndex = 0,
  segmentedControlBackgroundColor,
  activeSegmentBackgroundColor,
  textColor = TypographyColors.gain,
  containerWidth = 25,
  testID = 'TAB-ITEM',
  badges = [],
  marginVertical = NUMBER_20,
}: Props) {
  const width = useColumnSize().width - containerWidth;
  const segment = tabs.length ? (width - 2 * INSET) / tabs.length : 0;
  const [offset] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const move = Animated.spring(offset, {
      toValue: Math.max(currentIndex, 0) * segment,
      stiffness: 180,
      damping: 20,
      mass: 1,
      useNativeDriver: nativeDriver,
    });
    move.start();
    return () => move.stop();
  }, [offset, currentIndex, segment]);

  return (
    <View
      role="tablist"
      style={[styles.track, {width, marginVertical, backgroundColor: segmentedControlBackgroundColor}]}
    >
      {currentIndex >= 0 && (
        <Animated.View
          style={[
            styles.indicator,
            {
              width: segment,
              backgroundColor: activeSegmentBackgroundColor,
              transform: [{translateX: offset}],
            },
          ]}
        />
      )}
      {tabs.map((tab, index) => {
        const isSelected = index === currentIndex;
        return (
          <KvPressable
            key={tab}
            role="tab"
            aria-selected={isSelected}
            testID={`${testID}-${index}`}
            style={styles.tab}
            onPress={() => onChange?.(index)}
          >
            <KvSize16Weight520
              keepsSize
              textAlign="center"
              color={isSelected ? textColor : TypographyColors.weak}
            >
              {tab}
            </KvSize16Weight520>
            {!!badges[index] && (
              <View style={[styles.badge, isSelected ? atomicStyles.bgGray100 : styles.idleBadge]}>
                <KvSize16Weight520
                  keepsSize
                  textAlign="center"
                  color={isSelected ? TypographyColors.weak : TypographyColors.white}
                >
                  {badges[index]}
                </KvSize16Weight520>
              </View>
            )}
          </KvPressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  track: {flexDirection: 'row', alignItems: 'center', borderRadius: 8},
  indicator: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    margin: INSET,
    borderRadius: 8,
    shadowColor: '#000',
    shadowOffset: {width: 0, height: 2},
    shadowOpacity: 0.23,
    shadowRadius: 2.62,
    elevation: 4,
  },
  tab: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 5,
    // The press area is higher than the track.
    paddingVertical: 14,
    marginVertical: -4,
    elevation: 9,
  },
  badge: {
    minWidth: 25,
    height: 20,
    marginLeft: 6,
    paddingVertical: 3,
    paddingHorizontal: 5,
    borderRadius: 16,
    justifyContent: 'center',
  },
  idleBadge: {backgroundColor: baseColors.gray_500},
});
