import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {TypographyColors} from '#/components/primary/vantile/typography';
import type {PlanHighlights as Highlights} from '#/features/planner/content/intros';
import {HISTORICAL_GROWTH} from '#/features/planner/goalConstants';
import {GreyList} from '../strategies/GreyList';

export const PlanHighlights = ({planHighlights}: {planHighlights?: Highlights}) =>
  planHighlights && (
    <View style={a.px20}>
      <GreyList
        rows={Object.values(planHighlights).map(({title, value}) => ({
          name: title,
          value,
          valueColor: title.includes(HISTORICAL_GROWTH) ? TypographyColors.gain : TypographyColors.weak,
        }))}
      />
    </View>
  );
