import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {atomicStyles} from '../atomicStyles';
import {baseColors} from '../baseColors';
import {BORDER_WIDTH, TIMELINE_SPACE_BETWEEN_DEFAULT} from '../constants';

type TimelineEntry = {
  icon?: ReactNode;
  iconBackground?: string;
  content?: ReactNode;
};

type Props = {
  timelineContent?: readonly TimelineEntry[];
  spaceBetweenContent?: number;
  /** The width of the line between the icons; 0 shows none. */
  borderWidth?: number;
};

/** Contents one below the other, each beside an icon, with a line from icon to icon. */
export function KvTimeline({
  timelineContent = [],
  spaceBetweenContent = TIMELINE_SPACE_BETWEEN_DEFAULT,
  borderWidth = BORDER_WIDTH,
}: Props) {
  return (
    <View>
      {timelineContent.map(({icon, iconBackground, content}, place) => {
        const isLast = place === timelineContent.length - 1;
        return (
          <View key={place}>
            <View style={atomicStyles.flexRow}>
              <View>
                <View style={[styles.disc, {backgroundColor: iconBackground}]}>{icon}</View>
                {!isLast && <View style={[styles.line, atomicStyles.flexGrowOne, {borderWidth}]} />}
              </View>
              <View style={[atomicStyles.ml16, atomicStyles.flexShrinkOne]}>{content}</View>
            </View>
            {!isLast && <View style={[styles.line, {borderWidth, height: spaceBetweenContent}]} />}
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  disc: {width: 44, height: 44, borderRadius: 100, alignItems: 'center', justifyContent: 'center'},
  line: {width: 1, left: 20, borderStyle: 'solid', borderColor: baseColors.gray_300},
});
