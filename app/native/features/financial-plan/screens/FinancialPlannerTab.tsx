import {useDeferredValue, useEffect} from 'react';
import {Loader} from '#/components/overlay/Loader';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {useFirstPaint} from '#/components/useFirstPaint';
import {FUND_TYPES} from '#/domain/offeringConstants';
import {PlanIntro} from '#/features/offerings/intro/PlanIntro';
import {plannerHeaderButtons} from '#/features/offerings/intro/plannerHeaderButtons';
import {isSet} from '#/state/linkTexts';
import type {ScreenProps} from '#/state/routes';
import {useAppSelector} from '#/state/store';
import {hasPlan} from '../summary/figures';
import {PlanSummary} from '../summary/PlanSummary';

const headerOptions = plannerHeaderButtons(baseColors.white);

/** The plan's summary, or an introduction for somebody without a plan. */
export function FinancialPlannerTab({navigation, route: {params}}: ScreenProps<'financial_planner_tab'>) {
  const isPlanned = useAppSelector(hasPlan);
  // Deferred, so that drawing the long page doesn't block the app.
  const hasPainted = useDeferredValue(useFirstPaint());
  const isWealthUpdated = isSet(params?.isWealthUpdated);

  // Reset on leaving, so that the next added holding is noticed again.
  useEffect(() => {
    if (isWealthUpdated)
      return navigation.addListener('blur', () => navigation.setParams({isWealthUpdated: false}));
  }, [isWealthUpdated, navigation]);

  if (!hasPainted) return <Loader isLoaderShown />;
  if (!isPlanned) return <PlanIntro templateCode={FUND_TYPES.FINANCIAL_PLAN} />;
  return (
    <PlanSummary
      headerOptions={headerOptions}
      isNewUser={isSet(params?.isNewUser)}
      isWealthUpdated={isWealthUpdated}
      isFpCreatedViaContextual={isSet(params?.isFpCreatedViaContextual)}
    />
  );
}
