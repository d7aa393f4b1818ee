import {useState} from 'react';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {numberIn, shortAmount} from '#/domain/amounts';
import {getSIPInKovantra} from '#/features/planner/plan/savings';
import type {Answer} from '#/features/planner/records';
import {useAppSelector} from '#/state/store';
import {financialPlanEvents} from '../events';
import {EditCurrentSip} from './EditCurrentSip';
import {EditorSheet} from './EditorSheet';
import {KovantraSips} from './KovantraSips';
import {CapturedSection, PlanSection} from './PlanSection';

type Props = {
  /** What goes into SIPs elsewhere. */
  currentSIP?: Answer;
  scrollToTop: () => void;
  isCapture?: boolean;
};

export function CurrentSipSection({currentSIP, scrollToTop, isCapture}: Props) {
  const ownSip = useAppSelector(getSIPInKovantra);
  const [opened, setOpened] = useState<string>();
  const rows = [
    {key: 'kovantra-sip', label: 'Kovantra', value: ownSip},
    {key: 'external-sip', label: 'External', value: numberIn(currentSIP)},
  ];
  if (isCapture) return <CapturedSection title="Current Sip" rows={rows} />;

  const close = (key: string) => () => setOpened(open => (open === key ? undefined : open));
  return (
    <>
      <PlanSection
        id="accordion-current-sip-section"
        title="Current Sip"
        figure={shortAmount(ownSip + numberIn(currentSIP))}
        figureTestID="current-sip-value"
        rows={rows}
        onPress={({key}) => {
          financialPlanEvents.onLoad.financialPlanCashFlowsPV({fp_cashflow_context: 'Current SIP'});
          setOpened(key);
        }}
      />
      <KvBottomSheet
        label="Current SIP in Kovantra"
        open={opened === 'kovantra-sip'}
        onDismiss={close('kovantra-sip')}
      >
        <KovantraSips total={ownSip} onLeave={close('kovantra-sip')} />
      </KvBottomSheet>
      <EditorSheet title="SIP" isOpen={opened === 'external-sip'} onClose={close('external-sip')}>
        <EditCurrentSip
          stored={currentSIP}
          onSaved={() => {
            setOpened(undefined);
            scrollToTop();
          }}
        />
      </EditorSheet>
    </>
  );
}
