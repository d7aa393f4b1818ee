import {useAppSelector} from '#/state/store';
import {Advice, AdviceSheet} from './AdviceSheet';
import {TaxDoughnut, TaxLegend, ZeroTaxPicture} from './TaxBreakdown';
import {type Costs, costsOf} from './taxCheck';

type Props = {showNoTaxModal: boolean; setShowNoTaxModal: (isShown: false) => void};

/** What a withdrawal costs that can't be made any cheaper. */
export function TaxOptimisedWithdrawalChart({showNoTaxModal, setShowNoTaxModal}: Props) {
  const costs = costsOf(useAppSelector(({withdrawMf}) => withdrawMf.recommendedWithdrawJson));
  return (
    <AdviceSheet
      open={showNoTaxModal}
      onDismiss={() => setShowNoTaxModal(false)}
      subject="Tax optimised withdrawal"
      headline="No tax to optimise"
      caption="on the current withdrawal"
    >
      {costs.total > 0 ? <TaxDoughnut costs={costs} /> : <ZeroTaxPicture />}
      <TaxLegend costs={costs} />
      <Advice title="This is a tax optimised withdrawal" text={reasonFor(costs)} />
    </AdviceSheet>
  );
}

function reasonFor({isKnown, longTermTax, shortTermTax, exitLoad}: Costs) {
  if (!isKnown || shortTermTax || exitLoad)
    return 'Your current withdrawal has reached maximum possible tax optimization';
  return longTermTax
    ? 'Your current withdrawal only consists of long term gains'
    : 'Your current withdrawal has no taxes or exit loads';
}
