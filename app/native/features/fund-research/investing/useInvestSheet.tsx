import {useState} from 'react';
import {screen} from '#/components/screen';
import {isOneTimeInstruction} from '#/features/funds/listing';
import type {FundRecord} from '#/features/funds/records';
import type {OfferingDetails} from '#/features/portfolio/wealth/plans';
import {useOnFocus} from '#/state/hooks';
import type {FundChoice} from './handOver';

// Home holds this hook, and shouldn't wait for a sheet that few open.
const InvestModal = screen(() => import('./InvestModal').then(m => m.InvestModal));

type Opening = {
  fund: FundRecord;
  /** "onetime" or "recurring". */
  type: string | undefined;
  initialValue?: number;
  diyPlanList?: readonly OfferingDetails[];
};

/** The one-fund sheet for its owner to draw, which begins afresh each time it is opened. */
export function useInvestSheet(onAddFund: (choice: FundChoice) => void, selectedOffering?: string) {
  const [shown, setShown] = useState<Opening & {turn: number}>();
  const [isOpen, setIsOpen] = useState(false);

  // Its factsheet closes when another screen comes in front, and isn't there on returning.
  useOnFocus(() => () => setIsOpen(false));

  function openInvestSheet(opening: Opening) {
    setShown(before => ({...opening, turn: (before?.turn ?? 0) + 1}));
    setIsOpen(true);
  }

  const isOneTime = isOneTimeInstruction(shown?.type);
  const investSheet = shown && (
    <InvestModal
      key={shown.turn}
      heading={isOneTime ? 'Invest in this Fund' : 'Committed monthly Investment'}
      open={isOpen}
      close={setIsOpen}
      fundData={shown.fund}
      optedLumpsum={isOneTime}
      initialValue={shown.initialValue}
      diyPlanList={shown.diyPlanList}
      selectedOffering={selectedOffering}
      onAddFund={onAddFund}
    />
  );
  return {openInvestSheet, investSheet};
}
