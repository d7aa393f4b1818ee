import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvSegmentControl} from '#/components/primary/vantile/choices/KvSegmentControl';
import {KvSize18Weight600} from '#/components/primary/vantile/typography';
import {DISTRIBUTION_PRODUCT_TAB} from '#/domain/numbers';
import {useWealthRows} from '#/features/portfolio/hooks';
import {InvestorLevelView} from '../components/InvestorLevelView';
import {ProductLevelView} from '../components/ProductLevelView';
import {WealthScreenEvents} from '../events';
import {trackLabel} from './goal';
import type {PlanWealth} from './usePlanWealth';

const TABS = ['Products', 'Investors'];

/** A plan's wealth by product. If several members hold it, it can also be shown by member. */
export function Distribution({wealth: {plan, codes, status, isGoalOffering}}: {wealth: PlanWealth}) {
  const {offeringCode: offering, offeringTemplate} = codes;
  const isShared = useWealthRows({offering, member_id: true}).length > 1;
  const [chosen, setChosen] = useState(DISTRIBUTION_PRODUCT_TAB);
  const tab = isShared ? chosen : DISTRIBUTION_PRODUCT_TAB;

  function choose(place: number) {
    setChosen(place);
    WealthScreenEvents.onClick.wealthClick('Change Wealth View Click', {
      goal_status: isGoalOffering ? trackLabel(status ?? {}) : undefined,
      plan_name: plan?.title,
      selected_view: TABS[place]?.toLowerCase(),
    });
  }
  return (
    <View style={[atomicStyles.gap12, atomicStyles.mt8]}>
      <View accessible role="heading" style={atomicStyles.px8}>
        <KvSize18Weight600>Distribution</KvSize18Weight600>
      </View>
      {isShared && (
        <KvSegmentControl
          testID={`plan-segement-control-${tab}`}
          tabs={TABS}
          currentIndex={tab}
          onChange={choose}
          marginVertical={4}
          segmentedControlBackgroundColor={baseColors.gray_300}
          activeSegmentBackgroundColor={baseColors.white}
        />
      )}
      {tab === DISTRIBUTION_PRODUCT_TAB ? (
        <ProductLevelView title="Product Distribution" filterBasedOn={{offering, product_group: true}} />
      ) : (
        <InvestorLevelView title="Investor Distribution" filterBasedOn={{offering, offeringTemplate}} />
      )}
    </View>
  );
}
