import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {currentAssumptions} from '#/features/planner/liveRates';
import {SummaryViewCard} from '#/features/portfolio/components/SummaryViewCard';

export const Assumptions = () => (
  <View style={[a.borderGray200, a.cardRadius, a.my8]}>
    <SummaryViewCard
      sectionHeading="Assumptions considered"
      combinedListing={currentAssumptions()}
      showPercentage
      isFinPlanReturn
      hideDot
      hideAllocationBar
    />
  </View>
);
