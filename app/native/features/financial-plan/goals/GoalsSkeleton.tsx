import type {ComponentProps} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {Skeleton} from '#/components/Skeleton';
import {goalStyles} from './GoalsCard';

export const GoalsSkeleton = () => (
  <View testID="goals-skeleton">
    <View style={[goalStyles.row, a.pl8]}>
      <Bar width={120} height={24} />
      <View style={goalStyles.pill}>
        <Bar width={40} height={12} />
      </View>
    </View>
    <GoalCardSkeleton />
    <GoalCardSkeleton />
  </View>
);

const GoalCardSkeleton = () => (
  <View style={[goalStyles.card, a.mt20]}>
    <View style={[a.flexRowVerticalCenter, a.gap8]}>
      <Bar width={26} height={26} radius={13} />
      <Bar width={40} height={14} />
      <View style={a.flexOne} />
      <Bar width={24} height={14} />
      <Bar width={70} height={22} radius={11} />
    </View>
    <View style={goalStyles.row}>
      <View style={a.flexOne}>
        <Bar width="80%" height={20} />
      </View>
      <Bar width={64} height={20} />
    </View>
  </View>
);

/** A darker bar with a lighter one that pulses above it. */
const Bar = ({width, height, radius = 6}: ComponentProps<typeof Skeleton>) => (
  <View style={{width, borderRadius: radius, backgroundColor: '#2A2A2A'}}>
    <Skeleton height={height} radius={radius} color="#3A3A3A" />
  </View>
);
