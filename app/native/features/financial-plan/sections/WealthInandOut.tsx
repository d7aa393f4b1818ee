import {withLoader} from '#/components/overlay/useLoader';
import {shortAmount} from '#/domain/amounts';
import {getStockProfiles} from '#/features/external-assets/externalInvestmentSlice';
import {stockProfileKey} from '#/features/external-assets/importing/broker';
import {getStoredAnswers} from '#/features/planner/plan/answers';
import {useStackNavigation} from '#/state/hooks';
import {dispatch, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {FIRST_INVESTMENT} from './PlanEditors';
import {CapturedSection, PlanSection} from './PlanSection';
import {destinationOf, planWealth, productScreenOf, useWealthAggregation, type WealthRow} from './wealth';

type Props = {isCapture?: boolean; openEditor: (key: string) => void};

/** The wealth that the plan counts: what was entered in the questionnaire, and what the app tracks. */
export function WealthInandOut({isCapture, openEditor}: Props) {
  const navigation = useStackNavigation();
  const answers = useAppSelector(getStoredAnswers) ?? {};
  const memberId = useAppSelector(({user}) => user.activeMember?.id);
  const {rows, total} = planWealth(answers, useWealthAggregation());

  const [addStocks] = useOnePress(async isCurrent => {
    await withLoader(dispatch(getStockProfiles(stockProfileKey())));
    if (isCurrent()) navigation.navigate('add_stocks', {type: 'stocks'});
  });

  function captureDetails(row: WealthRow) {
    const destination = destinationOf(row);
    if (destination === 'sheet') openEditor(row.key);
    else if (destination === 'invest') openEditor(FIRST_INVESTMENT);
    else if (destination !== 'add')
      navigation.navigate('wealth_product_screen', productScreenOf(row, destination));
    else if (row.key === 'externalStock') addStocks();
    else if (row.key === 'externalFixedDeposits') navigation.navigate('fixed_deposit_form');
    else if (row.key === 'externalOtherProvidentFunds') navigation.navigate('select_govt_scheme');
    else navigation.navigate('real_estate', {memberId});
  }

  if (isCapture) return <CapturedSection title="Investments" rows={rows} />;
  return (
    <PlanSection
      id="accordion-wealth-section"
      title="Wealth"
      figure={shortAmount(total)}
      figureTestID="wealth-value"
      rows={rows.filter(({declaredAs, value}) => declaredAs || value)}
      onPress={captureDetails}
    />
  );
}
