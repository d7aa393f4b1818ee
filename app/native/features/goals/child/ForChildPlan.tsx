import {type ReactNode, useState} from 'react';
import {LeadHome} from '#/components/LeadHome';
import {BROOKLING} from '#/domain/offeringConstants';
import {type RootState, useAppSelector} from '#/state/store';
import {ForPlanning, type Subject} from '../components/ForPlanning';
import type {PlanningParams} from '../params';

type Props = {
  params: PlanningParams | undefined;
  /** What the screens before this one must have left. */
  needs?: (state: RootState) => boolean;
  children: (subject: Subject) => ReactNode;
};

/** A step of the child's plan. Opened by a link in the middle of the road, it leads home. */
export function ForChildPlan({params, needs = () => true, children}: Props) {
  // Asked once: the road's state is emptied as it ends, while this screen is still sliding away.
  const [isReady] = useState(useAppSelector(needs));
  if (!isReady || params?.templateCode !== BROOKLING) return <LeadHome />;
  return <ForPlanning params={params}>{children}</ForPlanning>;
}

/** For the next step. */
export const paramsOf = ({template, replanned}: Subject) => ({
  templateCode: template.code,
  isReplan: !!replanned,
  offeringCode: replanned?.code,
});
