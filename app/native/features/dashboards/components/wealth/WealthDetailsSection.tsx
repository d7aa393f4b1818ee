/*
 * Shows the family's wealth in a card that switches between plans, products and investors. The
 * list of views is built anew on each render from what the family holds, and the chosen position
 * is checked against it before a view is picked, so the card follows the store while it is open.
 * Below it, assisted investors can get the asset allocation, and others get a card that leads to
 * adding external investments.
 */
import {useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {Card} from '#/components/primary/vantile/cards/Card';
import {KvSegmentControl} from '#/components/primary/vantile/choices/KvSegmentControl';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {FAMILY_WEALTH_TABS, TRACK} from '#/domain/accountConstants';
import {useWealthStatus} from '#/features/portfolio/hooks';
import {InvestorLevelView} from '#/features/wealth/components/InvestorLevelView';
import {ProductLevelView} from '#/features/wealth/components/ProductLevelView';
import {WealthScreenEvents} from '#/features/wealth/events';
import {type WealthState, WealthStates} from '#/features/wealth/wealthStates';
import {PlotlineWidget} from '#/services/analytics/widgets';
import {useIsAssisted} from '#/services/experiments';
import {useAppSelector} from '#/state/store';
import {SectionHeading} from '../SectionHeading';
import {AssetAllocationSection} from './AssetAllocationSection';
import {PlanLevelView} from './PlanLevelView';

type Props = {
  /** The family's total. */
  currentValue: number;
  /**
   * An unknown count becomes 2 and so passes the test for the investors view; a known count of 0
   * or 1 leaves that view out.
   */
  investorCount?: number;
  /**
   * The zero state hides the switch, but the first available view is still drawn.
   */
  wealthState: WealthState;
};

/**
 * These values are compared to pick the view, shown as the tabs' captions and, in lower case, sent
 * with the click event.
 */
const {PLANS, PRODUCTS, INVESTORS} = FAMILY_WEALTH_TABS;

/** The family's wealth by plan, product or investor, with a button for adding what is held elsewhere. */
export function WealthDetailsSection({currentValue, investorCount = 2, wealthState}: Props) {
  const navigation = useNavigation();
  // A position in `views`, not a name: Investors is 2 when there are products and 1 when there are
  // none.
  const [selected, setSelected] = useState(0);
  const [, hasPlans, hasProducts] = useWealthStatus();
  const isAssisted = useIsAssisted();
  // The selector returns a boolean, so a change in the labels redraws the section only when they
  // go from none to some or back.
  const hasLabels = useAppSelector(state => Object.keys(state.uds.generalLabels).length > 0);

  // The order here is the order of the tabs. With plans, no products and three investors the list
  // is [PLANS, INVESTORS]. The filter drops exactly `false`, so the conditions must be booleans:
  // an undefined one would stay in the list as a view.
  const views = [hasPlans && PLANS, hasProducts && PRODUCTS, investorCount > 1 && INVESTORS].filter(
    view => view !== false,
  );
  // There may be fewer views now than when one was chosen.
  const index = selected < views.length ? selected : 0;
  // Undefined if the list is empty; none of the comparisons below then matches, and the card has
  // no content.
  const view = views[index];

  function change(next: number) {
    setSelected(next);
    // The name is looked up with `next`, because `index` and `view` still belong to the render
    // before the click.
    WealthScreenEvents.onClick.wealthClick('Change Wealth View Click', {
      selected_view: views[next]?.toLowerCase(),
    });
  }

  // The allocation needs an assisted investor, loaded labels and a total other than 0. If the
  // labels or the total are lacking, an assisted investor sees neither it nor the Track card.
  return (
    <View style={{gap: 32}}>
      <PlotlineWidget id="wealth_tab_widget_1" />
      <View>
        <SectionHeading>Family Wealth</SectionHeading>
        <View style={[atomicStyles.bgWhite, atomicStyles.cardRadius, atomicStyles.overflowHidden]}>
          {wealthState !== WealthStates.zeroState && views.length > 1 && (
            <View style={styles.views}>
              <KvSegmentControl
                tabs={views}
                currentIndex={index}
                onChange={change}
                containerWidth={56}
                marginVertical={0}
                segmentedControlBackgroundColor={baseColors.gray_50}
                activeSegmentBackgroundColor={baseColors.white}
                textColor={TypographyColors.primary}
              />
            </View>
          )}
          {view === PLANS && <PlanLevelView wealthState={wealthState} />}
          {view === PRODUCTS && <ProductLevelView filterBasedOn={{product_group: true}} />}
          {view === INVESTORS && <InvestorLevelView />}
        </View>
      </View>
      <PlotlineWidget id="wealth_tab_widget_2" />
      {isAssisted && hasLabels && currentValue !== 0 && (
        <AssetAllocationSection wealthState={wealthState} currentValue={currentValue} />
      )}
      {!isAssisted && (
        <View>
          <SectionHeading>Track</SectionHeading>
          <Card
            isActionable
            testID="card-track"
            onPress={() =>
              navigation.navigate('select_product_account', {
                flow: TRACK,
                nextStep: 'member_screen',
                title: 'Track',
              })
            }
          >
            <View style={atomicStyles.gap8}>
              <KvSize16Weight520>Add your external investments</KvSize16Weight520>
              <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
                Effortlessly track your investments, tag them to your goals and gain valuable insights on your
                overall portfolio.
              </KvSize15Weight440>
            </View>
          </Card>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  views: {alignItems: 'center', paddingTop: 16, paddingBottom: 4},
});
