import {Fragment, type ReactNode} from 'react';
import {FailedLoad} from '#/components/FailedLoad';
import {GoHome} from '#/components/GoHome';
import {useLoader} from '#/components/overlay/useLoader';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {usePlan} from '#/features/portfolio/hooks';
import type {OfferingTemplate} from '#/features/portfolio/user/userRecords';
import type {PlanTrack} from '#/features/portfolio/wealth/wealthApi';
import {getIsProjectGenesis} from '#/services/experiments';
import {isSet} from '#/state/linkTexts';
import {useRead} from '#/state/store';
import {useOpening} from '../hooks/useOpening';
import type {PlanningParams} from '../params';
import {loadTrackStatus} from '../planning';

/** An existing plan that is being changed, with its current status. */
export type Replanned = {code: string; status: Partial<PlanTrack>};
export type Subject = {template: OfferingTemplate; replanned?: Replanned};

type Props = {params: PlanningParams | undefined; children: (subject: Subject) => ReactNode};

/**
 * Finds the template that the route names, and the existing plan if one is being changed. If something is
 * missing, it leads home. So it does for a new plan if the investor isn't offered any, as they couldn't find
 * it again.
 */
export function ForPlanning({params: {templateCode, isReplan, offeringCode} = {}, children}: Props) {
  const template = usePlan(templateCode)?.template;
  const plan = usePlan(offeringCode);
  const isOffered = !useRead(getIsProjectGenesis);
  if (!template || template.code !== templateCode) return <GoHome />;
  if (!isSet(isReplan))
    return isOffered ? <Fragment key={template.code}>{children({template})}</Fragment> : <GoHome />;
  if (plan?.template_code !== template.code || plan.code === template.code) return <GoHome />;
  return (
    <WithStatus key={plan.code} code={plan.code} title={plan.title}>
      {replanned => children({template, replanned})}
    </WithStatus>
  );
}

type StatusProps = {code: string; title: string; children: (plan: Replanned) => ReactNode};

function WithStatus({code, title, children}: StatusProps) {
  const {result: status, isLoading, retry} = useOpening(() => loadTrackStatus(code));
  if (status) return children({code, status});
  return (
    <AppLayout title={title}>
      {isLoading ? <Waiting /> : <FailedLoad what="your plan" onRetry={retry} />}
    </AppLayout>
  );
}

function Waiting() {
  useLoader(true);
  return null;
}
