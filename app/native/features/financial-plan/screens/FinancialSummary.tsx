import {useEffect} from 'react';
import {ChevronLeft} from '#/components/icons/ChevronLeft';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {OverRiddenBackButton} from '#/components/primary/vantile/buttons/OverRiddenBackButton';
import {FUND_TYPES} from '#/domain/offeringConstants';
import {formActions} from '#/features/planner/formSlice';
import {useStackNavigation} from '#/state/hooks';
import {dispatch, useAppSelector} from '#/state/store';
import {hasPlan} from '../summary/figures';
import {PlanSummary} from '../summary/PlanSummary';

const headerOptions = {
  headerLeft: () => <OverRiddenBackButton icon={<ChevronLeft fill={baseColors.white} />} />,
};

/** The summary as a screen of its own, outside the tab. */
export function FinancialSummary() {
  const navigation = useStackNavigation();
  const isPlanned = useAppSelector(hasPlan);
  useEffect(() => {
    if (isPlanned) return;
    dispatch(formActions.invalidateStore());
    navigation.replace('plan_intro', {templateCode: FUND_TYPES.FINANCIAL_PLAN});
  }, [isPlanned, navigation]);
  return isPlanned ? <PlanSummary headerOptions={headerOptions} /> : null;
}
