import {imageAssets} from '#/components/imageAssets';
import {ZeroStateEntryCard} from '#/components/primary/vantile/cards/ZeroStateEntryCard';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {getStoredAnswers} from '#/features/planner/plan/answers';
import {getSIPInKovantra} from '#/features/planner/plan/savings';
import {useAppSelector} from '#/state/store';
import {CASH_FLOWS} from './cashFlows';
import {EditCurrentSip} from './EditCurrentSip';
import {EditEMIs} from './EditEMIs';
import {EditIncome} from './EditIncome';
import {EditOtherWealth} from './EditOtherWealth';
import {EditorSheet} from './EditorSheet';
import {KovantraSips} from './KovantraSips';
import {planWealth, useWealthAggregation} from './wealth';

export const FIRST_INVESTMENT = 'first-investment';

type Props = {
  /** The key of the row that was pressed. */
  editor?: string;
  onClose: () => void;
  scrollToTop: () => void;
  navigateToInvest: () => void;
};

/** The sheets for changing the plan's figures. They are separate from the rows, which disappear while the plan is computed. */
export function PlanEditors({editor, onClose, scrollToTop, navigateToInvest}: Props) {
  const answers = useAppSelector(getStoredAnswers) ?? {};
  const ownSip = useAppSelector(getSIPInKovantra);
  const isOffTrack = useAppSelector(state => state.financialVideoPlans.requiredSIP !== 0);
  const {rows} = planWealth(answers, useWealthAggregation());
  const flow = CASH_FLOWS.find(({key}) => key === editor);
  const holding = rows.find(({key}) => key === editor);

  function onSaved() {
    onClose();
    scrollToTop();
  }

  return (
    <>
      <EditorSheet title={flow?.kind ?? ''} isOpen={!!flow} onClose={onClose}>
        {flow && <EditIncome key={flow.key} flow={flow} stored={answers[flow.key]} onSaved={onSaved} />}
      </EditorSheet>
      {editor === 'homeLoan' && <EditEMIs answers={answers} onClose={onClose} onSaved={onSaved} />}
      <EditorSheet
        title={holding?.label ?? ''}
        testID="edit-wealth-item"
        isOpen={!!holding}
        onClose={onClose}
      >
        {holding && (
          <EditOtherWealth key={holding.key} row={holding} onClose={onClose} scrollToTop={scrollToTop} />
        )}
      </EditorSheet>
      <KvBottomSheet label="No investments" open={editor === FIRST_INVESTMENT} onDismiss={onClose}>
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
            onClose();
            navigateToInvest();
          }}
        />
      </KvBottomSheet>
      <KvBottomSheet label="Current SIP in Kovantra" open={editor === 'kovantra-sip'} onDismiss={onClose}>
        <KovantraSips total={ownSip} onLeave={onClose} />
      </KvBottomSheet>
      <EditorSheet title="SIP" isOpen={editor === 'external-sip'} onClose={onClose}>
        <EditCurrentSip stored={answers.monthlySIP || 0} onSaved={onSaved} />
      </EditorSheet>
    </>
  );
}
