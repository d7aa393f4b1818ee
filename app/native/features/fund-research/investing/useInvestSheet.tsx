import {useState} from 'react';
import {screen} from '#/components/screen';
import {isOneTimeInstruction} from '#/features/funds/listing';
import type {FundRecord} from '#/features/funds/records';
import type {OfferingDetails} from '#/features/portfolio/wealth/plans';
import {useOnFocus} from '#/state/hooks';
import type {FundChoice} from './handOver';

// Loaded only when needed: home uses this hook, but few people open the sheet.
const InvestModal = screen(() => import('./InvestModal').then(m => m.InvestModal));

type Opening = {
  fund: FundRecord;
  /** "onetime" or "recurring". */
  type: string | undefined;
  initialValue?: number;
  diyPlanList?: readonly OfferingDetails[];
};

/** Returns a sheet for investing in one fund, which the caller must draw. It is created anew each time it opens. */
export function useInvestSheet(onAddFund: (choice: FundChoice) => void, selectedOffering?: string) {
  const [shown, setShown] = useState<Opening & {turn: number}>();
  const [isOpen, setIsOpen] = useState(false);

  // The factsheet below closes when another screen opens, so close the sheet too.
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
