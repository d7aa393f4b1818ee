import {numberIn, shortAmount} from '#/domain/amounts';
import {getSIPInKovantra} from '#/features/planner/plan/savings';
import type {Answer} from '#/features/planner/records';
import {useAppSelector} from '#/state/store';
import {financialPlanEvents} from '../events';
import {CapturedSection, PlanSection} from './PlanSection';

type Props = {
  /** The amount of SIPs with other providers. */
  currentSIP?: Answer;
  isCapture?: boolean;
  openEditor: (key: string) => void;
};

export function CurrentSipSection({currentSIP, isCapture, openEditor}: Props) {
  const ownSip = useAppSelector(getSIPInKovantra);
  const rows = [
    {key: 'kovantra-sip', label: 'Kovantra', value: ownSip},
    {key: 'external-sip', label: 'External', value: numberIn(currentSIP)},
  ];
  if (isCapture) return <CapturedSection title="Current Sip" rows={rows} />;
  return (
    <PlanSection
      id="accordion-current-sip-section"
      title="Current Sip"
      figure={shortAmount(ownSip + numberIn(currentSIP))}
      figureTestID="current-sip-value"
      rows={rows}
      onPress={({key}) => {
        financialPlanEvents.onLoad.financialPlanCashFlowsPV({fp_cashflow_context: 'Current SIP'});
        openEditor(key);
      }}
    />
  );
}
