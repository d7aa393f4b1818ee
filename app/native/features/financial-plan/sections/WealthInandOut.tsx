import {useState} from 'react';
import {imageAssets} from '#/components/imageAssets';
import {withLoader} from '#/components/overlay/useLoader';
import {ZeroStateEntryCard} from '#/components/primary/vantile/cards/ZeroStateEntryCard';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {shortAmount} from '#/domain/amounts';
import {getStockProfiles} from '#/features/external-assets/externalInvestmentSlice';
import {stockProfileKey} from '#/features/external-assets/importing/broker';
import {getStoredAnswers} from '#/features/planner/plan/answers';
import {useStackNavigation} from '#/state/hooks';
import {dispatch, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {EditOtherWealth} from './EditOtherWealth';
import {EditorSheet} from './EditorSheet';
import {CapturedSection, PlanSection} from './PlanSection';
import {destinationOf, planWealth, productScreenOf, useWealthAggregation, type WealthRow} from './wealth';

type Props = {isCapture?: boolean; scrollToTop: () => void; navigateToInvest: () => void};

/** The wealth that the plan counts: what was declared in the questionnaire, and what the app knows itself. */
export function WealthInandOut({isCapture, scrollToTop, navigateToInvest}: Props) {
  const navigation = useStackNavigation();
  const answers = useAppSelector(getStoredAnswers) ?? {};
  const isOffTrack = useAppSelector(state => state.financialVideoPlans.requiredSIP !== 0);
  const memberId = useAppSelector(({user}) => user.activeMember?.id);
  const {rows, total} = planWealth(answers, useWealthAggregation());
  const [selectedKey, setSelectedKey] = useState<string>();
  const [isEditing, setIsEditing] = useState(false);
  const [isInviting, setIsInviting] = useState(false);
  const selected = rows.find(({key}) => key === selectedKey);

  const [addStocks] = useOnePress(async isCurrent => {
    await withLoader(dispatch(getStockProfiles(stockProfileKey())));
    if (isCurrent()) navigation.navigate('add_stocks', {type: 'stocks'});
  });

  function captureDetails(row: WealthRow) {
    const destination = destinationOf(row);
    setSelectedKey(row.key);
    if (destination === 'sheet') setIsEditing(true);
    else if (destination === 'invest') setIsInviting(true);
    else if (destination !== 'add')
      navigation.navigate('wealth_product_screen', productScreenOf(row, destination));
    else if (row.key === 'externalStock') addStocks();
    else if (row.key === 'externalFixedDeposits') navigation.navigate('fixed_deposit_form');
    else if (row.key === 'externalOtherProvidentFunds') navigation.navigate('select_govt_scheme');
    else navigation.navigate('real_estate', {memberId});
  }

  if (isCapture) return <CapturedSection title="Investments" rows={rows} />;
  return (
    <>
      <PlanSection
        id="accordion-wealth-section"
        title="Wealth"
        figure={shortAmount(total)}
        figureTestID="wealth-value"
        rows={rows.filter(({declaredAs, value}) => declaredAs || value)}
        onPress={captureDetails}
      />
      <EditorSheet
        title={selected?.label ?? ''}
        testID="edit-wealth-item"
        isOpen={isEditing}
        onClose={() => setIsEditing(false)}
      >
        {selected && (
          <EditOtherWealth
            key={selected.key}
            row={selected}
            onClose={() => setIsEditing(false)}
            scrollToTop={scrollToTop}
          />
        )}
      </EditorSheet>
      <KvBottomSheet label="No investments" open={isInviting} onDismiss={() => setIsInviting(false)}>
        <ZeroStateEntryCard
          illustration={imageAssets.kvInvestmentZeroState}
          imageStyle={{width: 120, height: 120}}
          title="No investments"
          description={
            isOffTrack
              ? 'Start investing to get your goals on track'
              : 'Start investing in the best funds selected by our proven scientific algorithm.'
          }
          ctaLabel="Start Investing"
          ctaNavigation={() => {
            setIsInviting(false);
            navigateToInvest();
          }}
        />
      </KvBottomSheet>
    </>
  );
}
